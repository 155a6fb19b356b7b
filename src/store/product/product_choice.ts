/** What a buyer chooses on a product's page, and the order that comes of it. */
import { blank } from '../../runtime/record'
import { ApiV_Commerce_Basket_Add, ApiV_Commerce_Basket_Bundle, CustomData } from '../basket_records'
import type {
  Image,
  ProductBadge,
  ProductDetail,
  ProductPlayerName,
  ThumbnailImage,
  VariantItem,
} from '../product_records'
import type { Offer } from '../products'
import type { ShirtPersonalization } from './shirt_records'

type Choice = ShirtPersonalization
type Ordered = Pick<Offer, 'product' | 'printing' | 'badges'>

export const colorsOf = ({ Variants }: ProductDetail): string[] => [...new Set(Variants.map(({ Color }) => Color))]

/** The variants of a colour that differ in size. */
export const sizesOf = ({ Variants }: ProductDetail, color: string): VariantItem[] =>
  Variants.filter(({ Color, Size }) => Color === color && Size !== '')

/** What is bought with this colour and size; nothing while a size is still to be chosen. */
export const variantOf = ({ Variants }: ProductDetail, { color, size }: Choice): VariantItem | undefined =>
  Variants.findLast(({ Color, Size }) => Color === color && Size === size)

/** Whether it can be ordered: what is still to come has no limit. */
export const canBeOrdered = (
  { AvailabilityDate }: ProductDetail,
  { StockCount }: Pick<VariantItem, 'StockCount'>,
  now = new Date(),
): boolean => StockCount > 0 || AvailabilityDate > now

/** Another colour may not have the chosen size. */
export const afterColorTap = (product: ProductDetail, choice: Choice, color: string): Choice => ({
  ...choice,
  color,
  size: variantOf(product, { ...choice, color }) ? choice.size : '',
})

/** A second tap on the chosen size takes the choice back. */
export const afterSizeTap = (choice: Choice, size: string): Choice => ({
  ...choice,
  size: size === choice.size ? '' : size,
})

/** As many pieces as are wanted, never none, and no more than there are of what is chosen. */
export function fitUnits(wanted: number, product: ProductDetail, choice: Choice, now = new Date()): number {
  const { StockCount } = variantOf(product, choice) ?? product
  const most = product.AvailabilityDate > now ? Number.POSITIVE_INFINITY : StockCount
  return Math.max(1, Math.min(wanted, most))
}

/** What a shirt has room for. */
const mostLetters = 13
const mostDigits = 2

/** A name typed by hand ends the choice of a player, as a number does. In capitals "ß" is two letters. */
export const afterNameTyped = (choice: Choice, typed: string): Choice => ({
  ...choice,
  id: '',
  name: typed
    .replace(/[^\p{L} .'’-]/gu, '')
    .replaceAll('ß', 'ss')
    .slice(0, mostLetters),
})

export const afterNumberTyped = (choice: Choice, typed: string): Choice => ({
  ...choice,
  id: '',
  number: typed.replace(/\D/g, '').slice(0, mostDigits),
})

/** Prints the name and number of a player; an unknown one leaves the shirt empty. */
export function afterPlayerChosen(choice: Choice, id: string, players: readonly ProductPlayerName[]): Choice {
  const player = players.findLast(({ Id }) => Id === id)
  return {
    ...choice,
    id: player?.Id ?? '',
    name: player?.Name.slice(0, mostLetters) ?? '',
    number: player ? String(player.JerseyNumber) : '',
  }
}

/** The group that a badge belongs to, as the names of its pictures tell. */
export function GetGroup(pictures: readonly ThumbnailImage[]): string {
  const groups = pictures.map(({ Url }) => /_(g[1-4])/i.exec(Url)?.[1]?.toLowerCase())
  return groups.find(Boolean) ?? 'g0'
}

/** Puts a badge on the shirt or takes it off. One of another group than those on it stays where it is. */
export function afterBadgeTap(choice: Choice, badge: ProductBadge): Choice {
  const group = GetGroup(badge.Media)
  if (choice.group !== '' && choice.group !== group) return choice
  const isOn = choice.badgesID.includes(badge.ProductId)
  const badgesID = isOn ? choice.badgesID.filter(id => id !== badge.ProductId) : [...choice.badgesID, badge.ProductId]
  return { ...choice, badgesID, group: badgesID.length > 0 ? group : '' }
}

/** "BARROCAS 8": what the order says, and the basket shows. */
export const printText = ({ name, number }: Pick<Choice, 'name' | 'number'>): string =>
  [name.trim().toUpperCase(), number].filter(Boolean).join(' ')

/** As long as something goes onto the shirt, the number of pieces stays as it is. */
export const isPrintInForce = (choice: Choice): boolean => printText(choice) !== '' || choice.badgesID.length > 0

/** The pictures of the chosen colour, or else the product's own. */
export function picturesOf({ Media, Variants }: ProductDetail, { color }: Pick<Choice, 'color'>): Image[] {
  const ofColor = Variants.find(({ Color }) => Color === color)?.Media ?? []
  return ofColor.length > 0 ? ofColor : Media.filter(({ Type, Url }) => Type === '1' && !Url.includes('simulator'))
}

/** Those of the badges that the shirt has on. */
export const badgesOn = (badges: readonly ProductBadge[], { badgesID }: Choice): ProductBadge[] =>
  badges.filter(({ ProductId }) => badgesID.includes(ProductId))

/** The product at the prices of what is chosen: its size, the print and the badges. */
export function pricedAsChosen({ product, printing, badges }: Ordered, choice: Choice): ProductDetail {
  const { PricePublic, PriceMember } = variantOf(product, choice) ?? product
  const extras = [...(printText(choice) ? [printing] : []), ...badgesOn(badges, choice)]
  const forAll = extras.reduce((sum, extra) => sum + extra.PricePublic, 0)
  return {
    ...product,
    PricePublic: PricePublic + forAll,
    PricePromotion: product.PricePromotion + forAll,
    PriceMember: extras.reduce((sum, extra) => sum + extra.PriceMember, PriceMember),
  }
}

/** "Camisola principal, M, BARROCAS 8": tells what is ordered from the same product chosen otherwise. */
export function orderName({ product, badges }: Ordered, choice: Choice): string {
  const title = variantOf(product, choice)?.Title || product.Title
  const worn = badgesOn(badges, choice).map(({ Title }) => Title)
  return [title, choice.size, printText(choice), ...worn].filter(Boolean).join(', ')
}

/** The line for the basket; nothing while a size is still to be chosen. */
export function orderOf(
  { product, printing, badges }: Ordered,
  choice: Choice,
  Quantity: number,
  isMember: boolean,
): ApiV_Commerce_Basket_Add | undefined {
  const variant = variantOf(product, choice)
  if (!variant) return undefined
  const pricing = isMember ? 'Member' : 'Public'
  const print = printText(choice)
  const extra = (productId: string, variantId: string, customization = '') =>
    blank(ApiV_Commerce_Basket_Bundle, {
      productId,
      variantId,
      quantity: 1,
      CustomData: { customization },
      cartPricingType: pricing,
    })
  const [printed] = printing.Variants
  return blank(ApiV_Commerce_Basket_Add, {
    ProductId: product.ProductId,
    VariantId: variant.VariantId,
    Quantity,
    CustomData: blank(CustomData, {
      Size: variant.Size,
      Color: variant.Color,
      Customization: print,
      CustumizationProduct: isPrintInForce(choice),
    }),
    CartPricingType: pricing,
    bundledProducts: [
      // Whose shirt it is: the player's, or the buyer's own.
      ...(print && printed ? [extra(printing.ProductId, printed.VariantId, choice.id)] : []),
      ...badgesOn(badges, choice).map(({ ProductId, VariantId }) => extra(ProductId, VariantId)),
    ],
  })
}
