/** What the members have in their baskets, and what follows from it: prices, discounts, delivery. */
import { price } from '../../src/common/formats'
import { nullDate } from '../../src/runtime/dates'
import { blank, type RecordOf } from '../../src/runtime/record'
import { Commerce_Estimated, CustomDatum, type ProductBasket, ProductBasket_Line } from '../../src/store/basket_records'
import { inLanguage, type Titles } from '../common/in_language'
import { type Member, paysAsMember } from '../common/members'
import { inCents, sum } from '../common/money'
import { type Product, priceOf, printing, type Variant } from './catalogue'
import { reduce, spend } from './codes'
import { afterWorkingDays, deliveryTo } from './delivery'
import { smallPicture } from './pictures'

export interface Line {
  readonly id: string
  readonly product: Product
  readonly variant: Variant
  /** What is printed on the shirt, and what is ordered with it: the print and the badges. */
  readonly print: string
  readonly extras: readonly Product[]
  quantity: number
}

export interface Basket {
  lines: Line[]
  /** The names of the vouchers and gift cheques. */
  codes: string[]
  /** Where it is to be sent; empty for the member's home. */
  country: string
  /** What others have bought since the member last changed something in the basket, each with a line that it stood in. */
  readonly sold: Map<Variant, Line>
}

const baskets = new Map<string, Basket>()

/** The member's basket, with as many pieces as there still are. */
export function basketOf({ id }: Member): Basket {
  const basket = baskets.get(id) ?? { lines: [], codes: [], country: '', sold: new Map() }
  baskets.set(id, basket)
  for (const line of basket.lines) {
    const most = Math.max(0, mostFor(basket, line))
    if (line.quantity <= most) continue
    line.quantity = most
    basket.sold.set(line.variant, line)
  }
  basket.lines = basket.lines.filter(({ quantity }) => quantity > 0)
  return basket
}

/** The same for a change that the member makes in it, who knows by now what others have left. */
export function basketToChange(member: Member): Basket {
  baskets.get(member.id)?.sold.clear()
  return basketOf(member)
}

const isToCome = ({ availableOn }: Product) => availableOn !== undefined && availableOn > new Date()

function estimate(lines: readonly Line[], countryCode: string, goods: number): RecordOf<typeof Commerce_Estimated> {
  const delivery = deliveryTo(countryCode, goods)
  if (!delivery || lines.length === 0) return blank(Commerce_Estimated, { countryCode })
  const sent = lines.filter(({ product }) => !product.isByEmail)
  if (sent.length === 0) return blank(Commerce_Estimated, { countryCode, estimatedDate: new Date() })
  const toCome = sent.flatMap(({ product }) => (isToCome(product) && product.availableOn) || [])
  const last = new Date(Math.max(Date.now(), ...toCome.map(Number)))
  return {
    countryCode,
    amount: delivery.price,
    estimatedDate: afterWorkingDays(delivery.days, toCome.length === sent.length ? last : new Date()),
    hasPreSaleValues: toCome.length > 0,
    splitShippingEstimatedDate: toCome.length > 0 ? afterWorkingDays(delivery.days, last) : nullDate,
  }
}

const titleOf = ({ product, variant }: Line, language: string): string =>
  [product.title, variant.title].flatMap(title => (title ? inLanguage(title, language) : [])).join(', ')

/** What others have bought out of the basket; empty if nothing. */
export function soldMeanwhile(member: Member, language: string): string {
  const { lines, sold } = basketOf(member)
  const sentences = [...sold].map(([variant, line]) => {
    const left = piecesOf(variant, lines)
    const name = [titleOf(line, language), line.variant.size].filter(Boolean).join(', ')
    const gone: Titles = [`Já não há: ${name}.`, `Sold out: ${name}.`, `Ya no hay: ${name}.`]
    const fewer: Titles = [`Só há ${left}: ${name}.`, `Only ${left} left: ${name}.`, `Solo hay ${left}: ${name}.`]
    return inLanguage(left === 0 ? gone : fewer, language)
  })
  return sentences.join(' ')
}

/** A printed shirt is seen from behind. */
const pictureOf = ({ print, product, variant }: Line): string =>
  smallPicture((print && product.pictures[1]) || variant.pictures[0] || product.pictures[0] || '')

/** What it all costs this member, before it is sent. */
function reckon(member: Member) {
  const { lines, codes } = basketOf(member)
  const isMember = paysAsMember(member)
  const pieceAt = (priceFor: (part: Product) => number, { product, extras }: Line) =>
    sum([product, ...extras].map(priceFor))
  const totalAt = (priceFor: (part: Product) => number) =>
    sum(lines.map(line => pieceAt(priceFor, line) * line.quantity))
  const forAll = totalAt(part => priceOf(part, false))
  const forMembers = totalAt(part => priceOf(part, true))
  /** Without any promotion, as on the product's own page. */
  const publicly = totalAt(part => part.price)
  const goods = isMember ? forMembers : forAll
  return {
    pieceOf: (line: Line) => pieceAt(part => priceOf(part, isMember), line),
    goods,
    forMembers,
    publicly,
    memberDiscountAmount: isMember ? inCents(publicly - forMembers) : 0,
    reductions: reduce(goods, codes, member.id),
  }
}

/** Why the basket is not as it was asked for. */
export type Refused = Partial<Pick<ProductBasket, 'refusal' | 'piecesLeft'>>

/** The basket as the app gets it. */
export function toldTo(member: Member, language: string, refused: Refused = {}): ProductBasket {
  const { lines, country } = basketOf(member)
  const { pieceOf, goods, forMembers, publicly, memberDiscountAmount, reductions } = reckon(member)
  const discountAmount = sum(reductions.map(({ amount }) => amount))
  const estimatedShipping = estimate(lines, country || member.countryCode || 'PT', goods)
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
        badges: line.extras.filter(extra => extra !== printing).map(({ title }) => inLanguage(title, language)),
        quantity: line.quantity,
        stockCount: line.variant.stock,
        productPrice: pieceOf(line),
        totalPrice: inCents(pieceOf(line) * line.quantity),
      }),
    ),
    adjustments: reductions.map(({ name, type, amount }) => ({ type, description: name, amount: price(amount) })),
    discountAmount,
    memberDiscountAmount,
    memberTotalAmount: forMembers,
    publicTotalAmount: publicly,
    totalAmount: inCents(goods - discountAmount + estimatedShipping.amount),
    estimatedShipping,
    cartPricingType: paysAsMember(member) ? 'Member' : 'Public',
    soldMeanwhile: soldMeanwhile(member, language),
    refusal: '',
    piecesLeft: 0,
    ...refused,
  }
}

/** Of what is still to come there is no stock to run out of. */
const mostAhead = 100

const piecesOf = (variant: Variant, lines: readonly Line[]): number =>
  lines.reduce((total, line) => (line.variant === variant ? total + line.quantity : total), 0)

/** How many pieces a line can have, beside those that other lines have of the same. */
export function mostFor({ lines }: Basket, { id, product, variant }: Line): number {
  const others = lines.filter(line => line.id !== id)
  return (isToCome(product) ? mostAhead : variant.stock) - piecesOf(variant, others)
}

export function empty(member: Member): void {
  Object.assign(basketToChange(member), { lines: [], codes: [] })
}

/** The basket is ordered: what was in it leaves the stock, and the codes have served. */
export function order(member: Member): void {
  const { lines } = basketOf(member)
  for (const { name, amount } of reckon(member).reductions) spend(name, member.id, amount)
  empty(member)
  for (const { product, variant, quantity } of lines) if (!isToCome(product)) variant.stock -= quantity
}
