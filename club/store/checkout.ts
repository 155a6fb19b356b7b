/** Where the basket goes from the app: the page of the club's site on which it is paid. */
import { createHash, randomUUID } from 'node:crypto'
import { countryName } from '../../src/common/account/country_names'
import { price } from '../../src/common/formats'
import { type ProductBasket, particularsOf } from '../../src/store/basket_records'
import { recognise } from '../common/identity'
import { memberWith, stayOnSite } from '../common/identity_tokens'
import type { Member } from '../common/members'
import { dayOf, sitePage } from '../common/site'
import { escaped } from '../server/pages'
import { basketOf, order, toldTo } from './basket'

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

const billOf = ({ lines, adjustments, estimatedShipping, totalAmount }: ProductBasket) => [
  ...lines.map(
    line => [`${line.quantity} × ${line.title}`, escaped(particularsOf(line)), price(line.totalPrice)] as const,
  ),
  ...adjustments.map(({ description, amount }) => [description, '', `– ${amount}`] as const),
  [
    'Portes de envio',
    countryName(estimatedShipping.countryCode, '', 'pt-PT'),
    price(estimatedShipping.amount),
  ] as const,
  ['Total', '', price(totalAmount)] as const,
]

const thanks = ({ contactEmail }: Member, { number, total }: Order) => ({
  title: 'Obrigado!',
  text: `Recebemos a encomenda n.º ${number}, de ${total}. Enviámos a confirmação para ${escaped(contactEmail)}.`,
})

const moment = new Intl.DateTimeFormat('pt-PT', { day: 'numeric', month: 'long', hour: '2-digit', minute: '2-digit' })

/** For whoever does not know what became of a payment. */
const told = ({ number, total, takenOn }: Order) =>
  `Recebemos a encomenda n.º ${number}, de ${total}, a ${moment.format(takenOn)}. Não há mais nada por pagar.`

/** For a browser that has forgotten who is signed in. */
function signIn(request: Request, typed: FormData) {
  const email = String(typed.get('email') ?? '')
  const { member, wrong } = email ? recognise(email, String(typed.get('password') ?? '')) : {}
  if (member) {
    return new Response(null, { status: 303, headers: { Location: request.url, 'Set-Cookie': stayOnSite(member) } })
  }
  return {
    title: 'Entrar',
    notice: wrong?.[0],
    text: 'Para pagar o que tens no carrinho, entra com a tua conta do Quelmar.',
    inputs: [
      { name: 'email', label: 'Email', type: 'email', value: email, autocomplete: 'username' },
      { name: 'password', label: 'Palavra-passe', type: 'password', autocomplete: 'current-password' },
    ],
    button: 'Entrar',
  } as const
}

sitePage('/loja/checkout/entrega', async request => {
  const form = request.method === 'POST' ? await request.formData() : new FormData()
  const member = memberWith(request.headers.get('Cookie') ?? '')
  if (!member) return signIn(request, form)

  const payment = String(form.get('payment') ?? '')
  const paid = orders.get(payment)
  if (paid?.memberId === member.id) return thanks(member, paid)
  const last = [...orders.values()].findLast(({ memberId }) => memberId === member.id)
  if (basketOf(member).lines.length === 0) {
    return { title: 'O teu carrinho está vazio', text: last ? told(last) : 'Não há nada por pagar.' }
  }

  const basket = toldTo(member, 'pt-PT')
  const bill = billOf(basket)
  const seal = createHash('sha256').update(JSON.stringify(bill)).digest('base64url')
  const total = price(basket.totalAmount)
  if (payment && form.get('bill') === seal) {
    const taken = { memberId: member.id, number: firstNumber + orders.size, total, takenOn: new Date() }
    orders.set(payment, taken)
    order(member)
    return thanks(member, taken)
  }

  const { estimatedDate, hasPreSaleValues, splitShippingEstimatedDate } = basket.estimatedShipping
  const isSplit = hasPreSaleValues && new URL(request.url).searchParams.has('dividir')
  const arrival = isSplit || !hasPreSaleValues ? estimatedDate : splitShippingEstimatedDate
  const isNew = last && Date.now() - last.takenOn.getTime() < hour
  return {
    title: 'Entrega',
    notice: payment
      ? 'A conta mudou entretanto. Ainda não pagaste nada: vê se está tudo certo.'
      : isNew && `Já temos a tua encomenda n.º ${last.number}, de ${last.total}. Esta é outra.`,
    text: `${escaped(member.firstName)}, a tua encomenda chega até ${dayOf(arrival)}${isSplit ? `, o resto até ${dayOf(splitShippingEstimatedDate)}` : ''}.`,
    offers: bill,
    inputs: [
      { name: 'payment', value: randomUUID() },
      { name: 'bill', value: seal },
    ],
    button: `Pagar ${total}`,
  }
})
