/** Where the basket goes from the app: the page of the club's site on which it is paid. */
import { createHash, randomUUID } from 'node:crypto'
import { price } from '../../src/common/formats'
import { type ProductBasket, particularsOf } from '../../src/store/basket_records'
import { memberWith } from '../common/identity_tokens'
import { inLanguage, localeOf, type Titles } from '../common/in_language'
import type { Member } from '../common/members'
import { countryIn } from '../common/places'
import { dayOf, sitePage } from '../common/site'
import { signInOnSite } from '../common/site_sign_in'
import { escaped } from '../server/pages'
import { basketOf, order, soldMeanwhile, toldTo } from './basket'

interface Order {
  readonly memberId: string
  readonly number: number
  readonly total: string
  readonly takenOn: Date
}

/** By the mark of the page that they were paid on: a page that is sent twice orders once. */
const orders = new Map<string, Order>()
const firstNumber = 4201

const hour = 3_600_000

/** Its lines are told in the language of the page. */
const billOf = ({ lines, adjustments, estimatedShipping, totalAmount }: ProductBasket, language: string) => [
  ...lines.map(
    line => [`${line.quantity} × ${line.title}`, escaped(particularsOf(line)), price(line.totalPrice)] as const,
  ),
  ...adjustments.map(({ description, amount }) => [description, '', `– ${amount}`] as const),
  [
    ['Portes de envio', 'Delivery', 'Gastos de envío'],
    countryIn(estimatedShipping.countryCode, language),
    price(estimatedShipping.amount),
  ] as const,
  ['Total', '', price(totalAmount)] as const,
]

const thanks = ({ contactEmail }: Member, { number, total }: Order) =>
  ({
    title: ['Obrigado!', 'Thank you!', '¡Gracias!'],
    text: [
      `Recebemos a encomenda n.º ${number}, de ${total}. Enviámos a confirmação para ${escaped(contactEmail)}.`,
      `We’ve received your order no. ${number}, for ${total}. We’ve sent a confirmation to ${escaped(contactEmail)}.`,
      `Hemos recibido tu pedido n.º ${number}, de ${total}. Hemos enviado la confirmación a ${escaped(contactEmail)}.`,
    ],
  }) as const

const orderNumber = ({ number }: Order): Titles => [
  `Encomenda n.º ${number}`,
  `Order no. ${number}`,
  `Pedido n.º ${number}`,
]

/** For whoever does not know what became of a payment. */
function told({ number, total, takenOn }: Order, language: string): Titles {
  const moment = takenOn.toLocaleString(localeOf(language), {
    day: 'numeric',
    month: 'long',
    hour: '2-digit',
    minute: '2-digit',
  })
  return [
    `Recebemos a encomenda n.º ${number}, de ${total}, a ${moment}. Não há mais nada por pagar.`,
    `We received your order no. ${number}, for ${total}, on ${moment}. There is nothing left to pay.`,
    `Recibimos tu pedido n.º ${number}, de ${total}, el ${moment}. No queda nada por pagar.`,
  ]
}

const basketIsEmpty: Titles = ['O teu carrinho está vazio', 'Your basket is empty', 'Tu cesta está vacía']

const signInToPay: Titles = [
  'Para pagar o que tens no carrinho, entra com a tua conta do Quelmar.',
  'To pay for what is in your basket, sign in with your Quelmar account.',
  'Para pagar lo que tienes en la cesta, entra con tu cuenta del Quelmar.',
]

/** Until when a basket arrives that is sent at once, or in two parts. */
function arrival(name: string, first: string, last: string | undefined): Titles {
  const rest = (word: string) => (last ? `${word} ${last}` : '')
  return [
    `${name}, a tua encomenda chega até ${first}${rest(', o resto até')}.`,
    `${name}, your order arrives by ${first}${rest(', the rest by')}.`,
    `${name}, tu pedido llega como muy tarde el ${first}${rest(', y el resto, el')}.`,
  ]
}

/** What a person should know before paying: nothing has been paid yet, or something just now. */
const notices = {
  changed: [
    'A conta mudou entretanto. Ainda não pagaste nada: vê se está tudo certo.',
    'The bill has changed in the meantime. You haven’t paid anything yet: check that all is right.',
    'La cuenta ha cambiado mientras tanto. Aún no has pagado nada: comprueba que todo esté bien.',
  ],
  nothingPaid: ['Ainda não pagaste nada.', 'You haven’t paid anything yet.', 'Aún no has pagado nada.'],
  another: ({ number, total }: Order): Titles => [
    `Já temos a tua encomenda n.º ${number}, de ${total}. Esta é outra.`,
    `We already have your order no. ${number}, for ${total}. This is another one.`,
    `Ya tenemos tu pedido n.º ${number}, de ${total}. Este es otro.`,
  ],
} as const

sitePage('/loja/checkout/entrega', async (request, language) => {
  const form = request.method === 'POST' ? await request.formData() : new FormData()
  const member = memberWith(request.headers.get('Cookie') ?? '')
  if (!member) return signInOnSite(request, form, signInToPay)

  const payment = String(form.get('payment') ?? '')
  const paid = orders.get(payment)
  if (paid?.memberId === member.id) return thanks(member, paid)
  const last = [...orders.values()].findLast(({ memberId }) => memberId === member.id)
  const sold = soldMeanwhile(member, language)
  if (basketOf(member).lines.length === 0) {
    // Who was about to pay for what others have bought does not ask for an order made before.
    if (sold) return { title: basketIsEmpty, notice: sold, text: notices.nothingPaid }
    if (last) return { title: payment ? basketIsEmpty : orderNumber(last), text: told(last, language) }
    return {
      title: basketIsEmpty,
      text: ['Não há nada por pagar.', 'There is nothing to pay.', 'No hay nada que pagar.'],
    }
  }

  const basket = toldTo(member, language)
  const bill = billOf(basket, language)
  const seal = createHash('sha256').update(JSON.stringify(bill)).digest('base64url')
  const total = price(basket.totalAmount)
  // A page that another member has paid on may still be open on the phone that they share.
  if (payment && !paid && form.get('bill') === seal) {
    const taken = { memberId: member.id, number: firstNumber + orders.size, total, takenOn: new Date() }
    orders.set(payment, taken)
    order(member)
    return thanks(member, taken)
  }

  const { estimatedDate, hasPreSaleValues, splitShippingEstimatedDate } = basket.estimatedShipping
  const isSplit = hasPreSaleValues && new URL(request.url).searchParams.has('dividir')
  const first = isSplit || !hasPreSaleValues ? estimatedDate : splitShippingEstimatedDate
  const isNew = last && Date.now() - last.takenOn.getTime() < hour
  return {
    title: ['Entrega', 'Delivery', 'Entrega'],
    notice: [sold, inLanguage(payment ? notices.changed : isNew ? notices.another(last) : '', language)]
      .join(' ')
      .trim(),
    text: arrival(
      escaped(member.firstName),
      dayOf(first, language),
      isSplit ? dayOf(splitShippingEstimatedDate, language) : undefined,
    ),
    offers: bill,
    inputs: [
      { name: 'payment', value: randomUUID() },
      { name: 'bill', value: seal },
    ],
    button: [`Pagar ${total}`, `Pay ${total}`, `Pagar ${total}`],
  }
})
