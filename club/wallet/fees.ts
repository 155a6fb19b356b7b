/** The page of the club's site on which members pay their fees. */
import { price, spaced } from '../../src/common/formats'
import { memberWith } from '../common/identity_tokens'
import type { Titles } from '../common/in_language'
import { sitePage } from '../common/site'
import { signInOnSite } from '../common/site_sign_in'
import { monthsOwed, payQuotas } from './cards'

/** In euros, for a month. */
const fee = 12

const title: Titles = ['Quotas', 'Membership fees', 'Cuotas']

const signInToPay: Titles = [
  'Para pagar as quotas, entra com a tua conta do Quelmar.',
  'To pay your fees, sign in with your Quelmar account.',
  'Para pagar las cuotas, entra con tu cuenta del Quelmar.',
]

sitePage('/loja/socios/quotas/dados-socio', async request => {
  const form = request.method === 'POST' ? await request.formData() : new FormData()
  const member = memberWith(request.headers.get('Cookie') ?? '')
  if (!member) return signInOnSite(request, form, signInToPay)

  const { memberNumber } = member
  if (form.has('pay')) payQuotas(memberNumber)
  const months = monthsOwed(memberNumber)
  if (months === 0) {
    return {
      title,
      text: ['Não tens quotas por pagar.', 'You have no fees left to pay.', 'No tienes cuotas pendientes.'],
    }
  }
  const total = price(months * fee)
  const number = spaced(memberNumber)
  return {
    title,
    text: [`Sócio n.º ${number}`, `Member no. ${number}`, `Socio n.º ${number}`],
    offers: [
      [
        [`${months} meses em atraso`, `${months} months overdue`, `${months} meses atrasados`],
        [`${price(fee)} por mês`, `${price(fee)} a month`, `${price(fee)} al mes`],
        total,
      ],
    ],
    inputs: [{ name: 'pay', value: 'yes' }],
    button: [`Pagar ${total}`, `Pay ${total}`, `Pagar ${total}`],
  }
})
