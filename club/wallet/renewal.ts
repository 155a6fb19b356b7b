/** The page of the club's site on which members renew their season passes. */
import { price } from '../../src/common/formats'
import { memberWith } from '../common/identity_tokens'
import type { Titles } from '../common/in_language'
import { dayOf, sitePage } from '../common/site'
import { signInOnSite } from '../common/site_sign_in'
import { passesToRenew } from './passes'

/** In euros, for a season. */
const fee = 235

const seatsAreKeptUntil = new Date(Date.now() + 21 * 86_400_000)

const title: Titles = ['Renovar o Vantix', 'Renew your Vantix', 'Renovar el Vantix']

const renewed: Titles = [
  'O teu Vantix está renovado para a próxima época.',
  'Your Vantix is renewed for next season.',
  'Tu Vantix está renovado para la próxima temporada.',
]

const nothingToRenew: Titles = [
  'Não tens nenhum Vantix por renovar.',
  'You have no Vantix left to renew.',
  'No tienes ningún Vantix por renovar.',
]

const signInToRenew: Titles = [
  'Para renovar o teu Vantix, entra com a tua conta do Quelmar.',
  'To renew your Vantix, sign in with your Quelmar account.',
  'Para renovar tu Vantix, entra con tu cuenta del Quelmar.',
]

sitePage('/loja/bilhetes/vantix/comprar-vantix', async (request, language) => {
  const form = request.method === 'POST' ? await request.formData() : new FormData()
  const member = memberWith(request.headers.get('Cookie') ?? '')
  if (!member) return signInOnSite(request, form, signInToRenew)

  if (form.has('pay')) for (const pass of passesToRenew(member)) pass.inRenovation = false
  const passes = passesToRenew(member)
  if (passes.length === 0) return { title, text: form.has('pay') ? renewed : nothingToRenew }
  const until = dayOf(seatsAreKeptUntil, language)
  const total = price(passes.length * fee)
  return {
    title,
    text: [
      `O teu lugar fica reservado até ${until}.`,
      `We’ll keep your seat for you until ${until}.`,
      `Te guardamos el asiento hasta el ${until}.`,
    ],
    offers: passes.map(({ seat: { Stand, Sector, Row, Place } }) => [
      `Bancada ${Stand}`,
      [
        `Sector ${Sector}, fila ${Row}, lugar ${Place}`,
        `Block ${Sector}, row ${Row}, seat ${Place}`,
        `Sector ${Sector}, fila ${Row}, asiento ${Place}`,
      ],
      price(fee),
    ]),
    inputs: [{ name: 'pay', value: 'yes' }],
    button: [`Pagar ${total}`, `Pay ${total}`, `Pagar ${total}`],
  }
})
