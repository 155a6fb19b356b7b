/** The members' baskets. Whoever asks is known by the authorization alone, and what things cost stands in the catalogue. */
import { randomUUID } from 'node:crypto'
import { nullDate } from '../../src/runtime/dates'
import { blank, type RecordOf } from '../../src/runtime/record'
import {
  type ApiV_Commerce_Basket_Add,
  Commerce_Estimated,
  CustomDatum,
  type ProductBasket,
  ProductBasket_Line,
} from '../../src/store/basket_records'
import { store } from '../../src/store/endpoints'
import { inLanguage } from '../common/in_language'
import { type Member, memberOf, provenMembers } from '../common/members'
import { answer } from '../server/answers'
import { articleOf, type Product, priceOf, type Variant } from './catalogue'
import { type Code, codeFor } from './codes'

import { afterWorkingDays, deliveryTo } from './delivery'
import { smallPicture } from './pictures'

interface Line {
  readonly id: string
  readonly product: Product
  readonly variant: Variant
  /** What is printed on the shirt, and the badges on it. */
  readonly print: string
  readonly extras: readonly Product[]
  quantity: number
}

interface Basket {
  lines: Line[]
  codes: Code[]
  /** Where it is to be sent, once the member has said so. */
  country: string
}

const baskets = new Map<string, Basket>()

export function basketOf({ id }: Member): Basket {
  const basket = baskets.get(id) ?? { lines: [], codes: [], country: '' }
  baskets.set(id, basket)
  return basket
}

const inCents = (amount: number) => Math.round(amount * 100) / 100
const sum = (amounts: readonly number[]) => inCents(amounts.reduce((total, amount) => total + amount, 0))
const inEuros = (amount: number) => `${amount.toFixed(2).replace('.', ',')} €`

const isToCome = ({ availableOn }: Product) => availableOn !== undefined && availableOn > new Date()

function estimate({ lines, country }: Basket, goods: number): RecordOf<typeof Commerce_Estimated> {
  const delivery = deliveryTo(country, goods)
  if (!delivery || lines.length === 0) return blank(Commerce_Estimated, { countryCode: country })
  const toCome = lines.flatMap(({ product }) => (isToCome(product) && product.availableOn) || [])
  const last = new Date(Math.max(Date.now(), ...toCome.map(Number)))
  return {
    countryCode: country,
    amount: delivery.price,
    estimatedDate: afterWorkingDays(delivery.days, toCome.length === lines.length ? last : new Date()),
    hasPreSaleValues: toCome.length > 0,
    splitShippingEstimatedDate: toCome.length > 0 ? afterWorkingDays(delivery.days, last) : nullDate,
  }
}

/** The basket with all that follows from it. `refusal` tells why it is not as it was asked for. */
export function answered(member: Member, refusal = ''): RecordOf<typeof ProductBasket> {
  const basket = basketOf(member)
  const { lines, codes } = basket
  const isMember = member.memberNumber !== '' || provenMembers.has(member.id)
  const pieceOf = ({ product, extras }: Line, forMembers: boolean) =>
    sum([product, ...extras].map(part => priceOf(part, forMembers)))
  const totalFor = (forMembers: boolean) => sum(lines.map(line => pieceOf(line, forMembers) * line.quantity))
  const [publicTotalAmount, memberTotalAmount] = [totalFor(false), totalFor(true)]
  const goods = isMember ? memberTotalAmount : publicTotalAmount
  let left = goods
  const adjustments = codes.map(({ name, type, worth }) => {
    const amount = worth(left)
    left = inCents(left - amount)
    return { type, description: name, amount: inEuros(amount) }
  })
  const estimatedShipping = estimate(basket, goods)
  return {
    lineItemCount: lines.length,
    lines: lines.map(line =>
      blank(ProductBasket_Line, {
        externalCartLineId: line.id,
        productId: line.product.id,
        variantId: line.variant.id,
        productType: 'Merchandising',
        title: inLanguage(line.product.title, member.language),
        imageUrl: smallPicture(
          (line.print && line.product.pictures[1]) || line.variant.pictures[0] || line.product.pictures[0] || '',
        ),
        customData: blank(CustomDatum, {
          Size: line.variant.size,
          Color: line.variant.color,
          Costumization: line.print,
        }),
        quantity: line.quantity,
        stockCount: line.variant.stock,
        productPrice: pieceOf(line, isMember),
        totalPrice: inCents(pieceOf(line, isMember) * line.quantity),
      }),
    ),
    adjustments,
    discountAmount: inCents(goods - left),
    memberDiscountAmount: isMember ? inCents(publicTotalAmount - memberTotalAmount) : 0,
    memberTotalAmount,
    publicTotalAmount,
    totalAmount: inCents(left + estimatedShipping.amount),
    estimatedShipping,
    refusal,
  }
}

/** How many pieces a line can have, beside those that other lines have of the same. */
function mostFor({ lines }: Basket, { id, product, variant }: Line): number {
  if (isToCome(product)) return Number.POSITIVE_INFINITY
  const others = lines.filter(line => line.id !== id && line.variant === variant)
  return variant.stock - others.reduce((total, line) => total + line.quantity, 0)
}

/** Thirteen letters and two figures are what a shirt has room for. */
const isPrintable = (print: string) => /^(?=.)(?:[\p{L}.'’ -]{1,13})? ?\d{0,2}$/u.test(print)

function add(basket: Basket, asked: RecordOf<typeof ApiV_Commerce_Basket_Add>): string {
  const article = articleOf(asked.ProductId, asked.VariantId)
  const extras = asked.bundledProducts.map(({ productId, variantId }) => articleOf(productId, variantId)?.product)
  const print = asked.CustomData.Customization.trim()
  const isWhole = Number.isInteger(asked.Quantity) && asked.Quantity > 0
  if (!article || !isWhole || extras.includes(undefined)) return 'article'
  if ((print || extras.length) && !article.product.isCustomizable) return 'article'
  if (print && !isPrintable(print)) return 'print'
  const wanted = { ...article, print, extras: extras.flatMap(extra => extra ?? []) }
  const same = basket.lines.find(
    line =>
      line.variant === wanted.variant &&
      line.print === print &&
      line.extras.map(({ id }) => id).join() === wanted.extras.map(({ id }) => id).join(),
  )
  const line = same ?? { ...wanted, id: randomUUID(), quantity: 0 }
  if (line.quantity + asked.Quantity > mostFor(basket, line)) return 'stock'
  line.quantity += asked.Quantity
  if (!same) basket.lines.push(line)
  return ''
}

answer(store.ApiV_versionCommerceBasketGet, ({ Authorization }) => ({ Response: answered(memberOf(Authorization)) }))

answer(store.ApiV_versionCommerceBasketAddPost, ({ Authorization, Request }) => {
  const member = memberOf(Authorization)
  const basket = basketOf(member)
  const before = basket.lines.map(line => ({ ...line }))
  const refusal = Request.map(asked => add(basket, asked)).find(Boolean)
  // All of it, or nothing.
  if (refusal) basket.lines = before
  return { Response: answered(member, refusal) }
})

answer(store.ApiV_versionCommerceBasketChangePost, ({ Authorization, updateCartLine }) => {
  const member = memberOf(Authorization)
  const basket = basketOf(member)
  const { externalCartLineId, quantity } = updateCartLine
  const line = basket.lines.find(({ id }) => id === externalCartLineId)
  if (!line || quantity < 0) return { Response: answered(member, 'line') }
  // Who wants more than there are gets what there is.
  const most = mostFor(basket, line)
  line.quantity = Math.min(quantity, most)
  basket.lines = basket.lines.filter(({ quantity }) => quantity > 0)
  return { Response: answered(member, quantity > most ? 'stock' : '') }
})

answer(store.ApiV_versionCommerceBasketRemovePost, ({ Authorization, deleteCartLine }) => {
  const member = memberOf(Authorization)
  const basket = basketOf(member)
  const left = basket.lines.filter(({ id }) => id !== deleteCartLine.externalCartLineId)
  const isFound = left.length < basket.lines.length
  basket.lines = left
  return { Response: answered(member, isFound ? '' : 'line') }
})

export function empty(member: Member): void {
  Object.assign(basketOf(member), { lines: [], codes: [] })
}

answer(store.ApiV_versionCommerceBasketClearPost, ({ Authorization }) => {
  const member = memberOf(Authorization)
  empty(member)
  return { Response: answered(member) }
})

for (const [type, add, remove] of [
  ['0', store.ApiV_versionCommerceBasketVoucherPost, store.ApiV_versionCommerceBasketRemoveVoucherPost],
  [
    '1',
    store.ApiV_versionCommerceBasketAddCommerceVoucherPost,
    store.ApiV_versionCommerceBasketRemoveCommerceVoucherPos,
  ],
] as const) {
  answer(add, ({ Authorization, Request }) => {
    const member = memberOf(Authorization)
    const { codes } = basketOf(member)
    const code = codeFor(Request.Value, type, member.id)
    if (!code || codes.includes(code)) return { Response: answered(member, type === '0' ? 'voucher' : 'cheque') }
    codes.push(code)
    return { Response: answered(member) }
  })
  answer(remove, ({ Authorization, Request }) => {
    const member = memberOf(Authorization)
    const basket = basketOf(member)
    basket.codes = basket.codes.filter(({ name }) => name !== Request.Value)
    return { Response: answered(member) }
  })
}

answer(store.ApiV_versionCommerceBasketSetestimateGet, ({ Authorization, countryCode }) => {
  const member = memberOf(Authorization)
  if (!deliveryTo(countryCode, 0)) return { Response: answered(member, 'country') }
  basketOf(member).country = countryCode
  return { Response: answered(member) }
})
