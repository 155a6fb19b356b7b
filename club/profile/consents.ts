/** What a member lets the club do with their data: a page of the club's site, which the app's settings open. */
import { newslettersOf } from '../common/account'
import { memberWith } from '../common/identity_tokens'
import type { Titles } from '../common/in_language'
import { sitePage } from '../common/site'
import { signInOnSite } from '../common/site_sign_in'

/** The ids of those who want to hear of partners' offers. */
const wantOffers = new Set<string>()

const answerTo = (isAccepted: boolean): Titles =>
  isAccepted ? ['Aceite', 'Accepted', 'Aceptado'] : ['Recusado', 'Declined', 'Rechazado']

const signInToChoose: Titles = [
  'Para escolheres o que o clube pode fazer com os teus dados, entra com a tua conta do Quelmar.',
  'To choose what the club may do with your data, sign in with your Quelmar account.',
  'Para elegir qué puede hacer el club con tus datos, entra con tu cuenta del Quelmar.',
]

sitePage('/perfil', async request => {
  const form = request.method === 'POST' ? await request.formData() : new FormData()
  const member = memberWith(request.headers.get('Cookie') ?? '')
  if (!member) return signInOnSite(request, form, signInToChoose)

  const offers = form.get('offers')
  if (offers === 'yes') wantOffers.add(member.id)
  if (offers === 'no') wantOffers.delete(member.id)
  const isWanted = wantOffers.has(member.id)
  return {
    title: ['Os meus consentimentos', 'My privacy choices', 'Mis consentimientos'],
    text: [
      'Escolhe o que o clube pode fazer com os teus dados.',
      'Choose what the club may do with your data.',
      'Elige qué puede hacer el club con tus datos.',
    ],
    offers: [
      [
        ['Notícias do clube por email', 'News from the club by email', 'Noticias del club por email'],
        [
          'Escolhes na aplicação, em Newsletters',
          'You choose this in the app, under Newsletters',
          'Lo eliges en la app, en Boletines',
        ],
        answerTo(newslettersOf(member).length > 0),
      ],
      [
        ['Ofertas dos parceiros', 'Offers from partners', 'Ofertas de los comercios'],
        ['Descontos Zolten perto de ti', 'Zolten discounts near you', 'Descuentos Zolten cerca de ti'],
        answerTo(isWanted),
      ],
    ],
    inputs: [{ name: 'offers', value: isWanted ? 'no' : 'yes' }],
    button: isWanted
      ? ['Recusar as ofertas dos parceiros', 'Decline partners’ offers', 'Rechazar las ofertas de los comercios']
      : ['Aceitar as ofertas dos parceiros', 'Accept partners’ offers', 'Aceptar las ofertas de los comercios'],
  }
})
