import { expect, it } from 'vitest'
import { nullDate } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { Image, ProductBadge, ProductDetail, ThumbnailImage, VariantItem } from '../product_records'
import {
  afterBadgeTap,
  afterColorTap,
  afterNameTyped,
  afterNumberTyped,
  afterPlayerChosen,
  afterSizeTap,
  fitUnits,
  isPrintInForce,
  orderOf,
  picturesOf,
  pricedAsChosen,
  variantOf,
} from './product_choice'
import { ShirtPersonalization } from './shirt_records'

const picture = (name: string, Type = '1') => blank(Image, { Url: `https://quelmar.pt/${name}`, Type })
const variant = (VariantId: string, Color: string, Size: string, StockCount = 9) =>
  blank(VariantItem, {
    VariantId,
    Color,
    Size,
    StockCount,
    PricePublic: 89.9,
    PriceMember: 80.9,
    Media: Color === 'red' ? [picture('red.webp')] : [],
  })

const shirt = blank(ProductDetail, {
  ProductId: 'camisola',
  Variants: [variant('red-s', 'red', 'S'), variant('red-m', 'red', 'M'), variant('white-m', 'white', 'M', 3)],
  Media: [picture('front.webp'), picture('simulator_front.webp'), picture('video.webm', '2')],
  StockCount: 21,
  AvailabilityDate: nullDate,
})
const badge = (ProductId: string, group: string) =>
  blank(ProductBadge, {
    ProductId,
    VariantId: `${ProductId}-1`,
    PricePublic: 6,
    PriceMember: 5,
    Media: [blank(ThumbnailImage, { Url: `/${ProductId}_${group}_left.svg` })],
  })
const liga = badge('liga', 'G1')
const badges = [liga, badge('respeito', 'g1'), badge('taca', 'g2')]
const printing = blank(ProductDetail, { ProductId: 'estampagem', Variants: [variant('estampagem-1', '', '')] })
const players = [
  { Id: 'sr:player:8', Name: 'SELAS', JerseyNumber: 8 },
  { Id: 'sr:player:9', Name: 'VARELA', JerseyNumber: 9 },
]
const start = blank(ShirtPersonalization, { color: 'red' })

it('finds what is bought by colour and size when it is bought, not by an earlier tap', () => {
  const chosen = afterSizeTap(start, 'M')
  expect(variantOf(shirt, chosen)?.VariantId).toBe('red-m')
  expect(variantOf(shirt, afterColorTap(shirt, chosen, 'white'))?.VariantId).toBe('white-m')
  expect(orderOf({ product: shirt, printing, badges }, start, 1, true)).toBeUndefined()
  expect(variantOf(shirt, afterColorTap(shirt, afterSizeTap(start, 'S'), 'white'))).toBeUndefined()
  expect(variantOf(shirt, afterSizeTap(chosen, 'M'))).toBeUndefined()
})

it.each([
  ['7a', '7'],
  ['123', '12'],
  ['0070', '00'],
])('prints the typed number "%s" as "%s" and lets go of the player', (typed, number) => {
  expect(afterNumberTyped({ ...start, id: 'sr:player:9' }, typed)).toMatchObject({ id: '', number })
})

it('has room for 13 letters, and for nothing else than letters', () => {
  expect(afterNameTyped(start, 'Conceição-d’Ávila 10').name).toBe('Conceição-d’Á')
  expect(afterNameTyped(start, '<b>7').name).toBe('b')
  expect(afterNameTyped(start, 'weißenböckßß').name).toBe('weissenböckss')
})

it('orders a shirt with a player’s name and number, and with badges that go together', () => {
  const printed = afterPlayerChosen(afterSizeTap(start, 'M'), 'sr:player:8', players)
  const dressed = badges.reduceRight(afterBadgeTap, afterBadgeTap(printed, liga))
  expect(dressed.badgesID).toEqual(['respeito'])
  const order = orderOf({ product: shirt, printing, badges }, afterBadgeTap(dressed, liga), 2, true)
  const priced = pricedAsChosen({ product: shirt, printing, badges }, afterBadgeTap(dressed, liga))
  expect([priced.PricePublic, priced.PriceMember]).toEqual([101.9, 90.9])
  expect(order).toMatchObject({
    ProductId: 'camisola',
    VariantId: 'red-m',
    Quantity: 2,
    CustomData: { Size: 'M', Color: 'red', Customization: 'SELAS 8', CustumizationProduct: true },
    bundledProducts: [
      { productId: 'estampagem', variantId: 'estampagem-1', CustomData: { customization: 'sr:player:8' } },
      { productId: 'liga', variantId: 'liga-1' },
      { productId: 'respeito', variantId: 'respeito-1' },
    ],
  })
})

it('keeps a typed name without a player, and leaves the shirt empty after an unknown one', () => {
  const typed = afterNumberTyped(afterNameTyped(afterSizeTap(start, 'M'), 'Barrocas'), '8')
  expect(isPrintInForce(typed)).toBe(true)
  const order = orderOf({ product: shirt, printing, badges }, typed, 1, false)
  expect(order?.CustomData.Customization).toBe('BARROCAS 8')
  expect(isPrintInForce(afterPlayerChosen(typed, 'nobody', players))).toBe(false)
})

it.each([
  [0, {}, 1],
  [3, {}, 3],
  [5, { color: 'white', size: 'M' }, 3],
  [22, {}, 21],
] as const)('has %d pieces, with %o chosen, as %d', (wanted, chosen, expected) => {
  expect(fitUnits(wanted, shirt, { ...start, ...chosen })).toBe(expected)
})

it('sells as many as are wanted of what is still to come', () => {
  const toCome = { ...shirt, StockCount: 0, AvailabilityDate: new Date(Date.now() + 60_000) }
  expect(fitUnits(4, toCome, start)).toBe(4)
})

it('shows the chosen colour, or else the pictures of the product', () => {
  expect(picturesOf(shirt, start).map(({ Url }) => Url)).toEqual(['https://quelmar.pt/red.webp'])
  expect(picturesOf(shirt, { color: 'white' }).map(({ Url }) => Url)).toEqual(['https://quelmar.pt/front.webp'])
})
