/**
 * What members do with their baskets. Whoever asks is known by the authorization alone, and what things cost stands in
 * the catalogue; each answer is the whole basket.
 */
import { randomUUID } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'
import type { Attribute, Attributes, RecordOf, Shape } from '../../src/runtime/record'
import type { ServerAction } from '../../src/runtime/server_action'
import type { ApiV_Commerce_Basket_Add, ProductBasket } from '../../src/store/basket_records'
import { store } from '../../src/store/endpoints'
import { type Member, memberOf } from '../common/members'
import { answer } from '../server/answers'
import { mustWait, tried } from '../server/attempts'
import { type Basket, basketOf, basketToChange, empty, mostFor, type Refused, toldTo } from './basket'
import { articleOf, badges, type Product, printing } from './catalogue'
import { codeFor } from './codes'
import { deliveryTo } from './delivery'

type BasketAction<I extends Attributes> = ServerAction<
  I & { readonly Authorization: Attribute<string> },
  { readonly Response: Attribute<ProductBasket> }
>

/** Answers with the basket as it is after a change, which tells why it was not made, or '' if it was. */
function answerAfter<I extends Attributes>(
  action: BasketAction<I>,
  change: (basket: Basket, inputs: RecordOf<Shape<I>>, member: Member) => string | Refused,
  basketFor = basketToChange,
): void {
  answer(action, (inputs, { language }) => {
    const member = memberOf(inputs.Authorization)
    const refused = change(basketFor(member), inputs, member)
    return { Response: toldTo(member, language, typeof refused === 'string' ? { refusal: refused } : refused) }
  })
}

/** Thirteen letters and two figures are what a shirt has room for. */
const isPrintable = (print: string) => /^(?=.)(?:[\p{L}.'’ -]{1,13})? ?\d{0,2}$/u.test(print)

/** What is ordered with a shirt: its print, and badges of one group, each once. Nothing if it doesn't go together. */
function extrasOf({ bundledProducts }: ApiV_Commerce_Basket_Add): readonly Product[] | undefined {
  const ids = new Set(bundledProducts.map(({ productId }) => productId))
  const worn = badges.filter(({ product }) => ids.has(product.id))
  const extras = [...(ids.has(printing.id) ? [printing] : []), ...worn.map(({ product }) => product)]
  const goTogether = new Set(worn.map(({ group }) => group)).size <= 1
  return goTogether && extras.length === bundledProducts.length ? extras : undefined
}

function add(basket: Basket, asked: ApiV_Commerce_Basket_Add): string | Refused {
  const article = articleOf(asked.ProductId, asked.VariantId)
  const extras = extrasOf(asked)
  const print = asked.CustomData.Customization.trim()
  const isWhole = Number.isInteger(asked.Quantity) && asked.Quantity > 0
  if (!article || !isWhole || !extras) return 'article'
  if ((print || extras.length) && !article.product.isCustomizable) return 'article'
  if (print && !isPrintable(print)) return 'print'
  const same = basket.lines.find(
    line => line.variant === article.variant && line.print === print && isDeepStrictEqual(line.extras, extras),
  )
  const line = same ?? { ...article, print, extras, id: randomUUID(), quantity: 0 }
  const piecesLeft = mostFor(basket, line) - line.quantity
  if (asked.Quantity > piecesLeft) return { refusal: 'stock', piecesLeft }
  line.quantity += asked.Quantity
  if (!same) basket.lines.push(line)
  return ''
}

answer(store.ApiV_versionCommerceBasketGet, ({ Authorization }, { language }) => ({
  Response: toldTo(memberOf(Authorization), language),
}))

/** Products are added from the shelves: the member may not have seen the basket since others have bought something. */
answerAfter(
  store.ApiV_versionCommerceBasketAddPost,
  (basket, { Request }) => {
    const before = basket.lines.map(line => ({ ...line }))
    const refusal = Request.map(asked => add(basket, asked)).find(Boolean) ?? ''
    // All of it, or nothing.
    if (refusal) basket.lines = before
    return refusal
  },
  basketOf,
)

answerAfter(store.ApiV_versionCommerceBasketChangePost, (basket, { updateCartLine }) => {
  const { externalCartLineId, quantity } = updateCartLine
  const line = basket.lines.find(({ id }) => id === externalCartLineId)
  if (!line || quantity < 0) return 'line'
  // Who wants more than there are gets what there is.
  const most = mostFor(basket, line)
  line.quantity = Math.min(quantity, most)
  basket.lines = basket.lines.filter(({ quantity }) => quantity > 0)
  return quantity > most ? 'stock' : ''
})

answerAfter(store.ApiV_versionCommerceBasketRemovePost, (basket, { deleteCartLine }) => {
  const left = basket.lines.filter(({ id }) => id !== deleteCartLine.externalCartLineId)
  const isFound = left.length < basket.lines.length
  basket.lines = left
  return isFound ? '' : 'line'
})

answerAfter(store.ApiV_versionCommerceBasketClearPost, (_basket, _inputs, member) => {
  empty(member)
  return ''
})

for (const [type, addCode, removeCode] of [
  ['0', store.ApiV_versionCommerceBasketVoucherPost, store.ApiV_versionCommerceBasketRemoveVoucherPost],
  [
    '1',
    store.ApiV_versionCommerceBasketAddCommerceVoucherPost,
    store.ApiV_versionCommerceBasketRemoveCommerceVoucherPos,
  ],
] as const) {
  answerAfter(addCode, ({ codes }, { Request }, member) => {
    const who = `voucher ${member.id}`
    if (mustWait(who)) return 'wait'
    const code = codeFor(Request.Value, type, member.id)
    if (!tried(who, code !== undefined) || !code) return type === '0' ? 'voucher' : 'cheque'
    if (!codes.includes(code)) codes.push(code)
    return ''
  })
  answerAfter(removeCode, (basket, { Request }) => {
    basket.codes = basket.codes.filter(name => name !== Request.Value)
    return ''
  })
}

answerAfter(store.ApiV_versionCommerceBasketSetestimateGet, (basket, { countryCode }) => {
  if (!deliveryTo(countryCode, 0)) return 'country'
  basket.country = countryCode
  return ''
})
