/** What the members have in their baskets, and what follows from it: prices, discounts, delivery. */
import { price } from '../../src/common/formats'
import { nullDate } from '../../src/runtime/dates'
import { blank, type RecordOf } from '../../src/runtime/record'
import { Commerce_Estimated, CustomDatum, type ProductBasket, ProductBasket_Line } from '../../src/store/basket_records'
import { inLanguage } from '../common/in_language'
import { type Member, provenMembers } from '../common/members'
import { inCents, sum } from '../common/money'
import { type Product, priceOf, type Variant } from './catalogue'
import type { Code } from './codes'
import { afterWorkingDays, deliveryTo } from './delivery'
import { smallPicture } from './pictures'

export interface Line {
  readonly id: string
  readonly product: Product
  readonly variant: Variant
  /** What is printed on the shirt, and the badges on it. */
  readonly print: string
  readonly extras: readonly Product[]
  quantity: number
}

export interface Basket {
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

const titleOf = ({ product, variant }: Line, language: string): string =>
  [product.title, variant.title].flatMap(title => (title ? inLanguage(title, language) : [])).join(', ')

/** A printed shirt is seen from behind. */
const pictureOf = ({ print, product, variant }: Line): string =>
  smallPicture((print && product.pictures[1]) || variant.pictures[0] || product.pictures[0] || '')

/** The basket as the app gets it. `refusal` tells why it is not as it was asked for. */
export function toldTo(member: Member, language: string, refusal = ''): ProductBasket {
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
    return { type, description: name, amount: price(amount) }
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
        title: titleOf(line, language),
        imageUrl: pictureOf(line),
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
export function mostFor({ lines }: Basket, { id, product, variant }: Line): number {
  if (isToCome(product)) return Number.POSITIVE_INFINITY
  const others = lines.filter(line => line.id !== id && line.variant === variant)
  return variant.stock - others.reduce((total, line) => total + line.quantity, 0)
}

export function empty(member: Member): void {
  Object.assign(basketOf(member), { lines: [], codes: [] })
}
