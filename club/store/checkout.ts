/** Where the basket goes from the app: the page of the club's site on which it is paid. */
import { price } from '../../src/common/formats'
import { memberWith } from '../common/identity_tokens'
import { dayOf, sitePage } from '../common/site'
import { escaped } from '../server/pages'
import { basketOf, empty, toldTo } from './basket'
import { spend } from './codes'

let orders = 4200

sitePage('/loja/checkout/entrega', request => {
  const member = memberWith(request.headers.get('Cookie') ?? '')
  if (!member) return { title: 'Entrega', text: 'Entre na sua conta, na aplicação, para pagar o que tem no carrinho.' }
  const basket = basketOf(member)
  if (basket.lines.length === 0) return { title: 'Entrega', text: 'O seu carrinho está vazio.' }
  // Who has not said where to is sent it home.
  basket.country ||= member.countryCode
  const { lines, adjustments, estimatedShipping, totalAmount } = toldTo(member, 'pt-PT')
  if (request.method === 'POST') {
    for (const code of basket.codes) spend(code, member.id)
    empty(member)
    return {
      title: 'Obrigado!',
      text: `Recebemos a encomenda n.º ${++orders}, de ${price(totalAmount)}. Enviámos a confirmação para ${escaped(member.contactEmail)}.`,
    }
  }
  const { amount, estimatedDate, hasPreSaleValues, splitShippingEstimatedDate } = estimatedShipping
  const isSplit = hasPreSaleValues && new URL(request.url).searchParams.has('dividir')
  const arrival = isSplit || !hasPreSaleValues ? estimatedDate : splitShippingEstimatedDate
  return {
    title: 'Entrega',
    text: `${escaped(member.firstName)}, a sua encomenda chega até ${dayOf(arrival)}${isSplit ? `, o resto até ${dayOf(splitShippingEstimatedDate)}` : ''}.`,
    offers: [
      ...lines.map(
        ({ title, quantity, customData, totalPrice }) =>
          [
            `${quantity} × ${title}`,
            escaped([customData.Size, customData.Costumization].filter(Boolean).join(', ')),
            price(totalPrice),
          ] as const,
      ),
      ...adjustments.map(({ description, amount }) => [description, '', `– ${amount}`] as const),
      ['Portes de envio', '', price(amount)],
      ['Total', '', price(totalAmount)],
    ],
    button: `Pagar ${price(totalAmount)}`,
  }
})
