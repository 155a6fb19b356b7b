/** What happens on a product's page when the buyer chooses, and what of the product it depends on. */
import { blank } from '../runtime/record'
import { type ProductImage, SelectedVariant, type ShirtPersonalization } from './store'

interface Picture {
  readonly Type: string
  readonly Url: string
}

interface Variant {
  readonly VariantId: string
  readonly Title: string
  readonly Color: string
  readonly Size: string
  readonly PricePublic: number
  readonly PriceMember: number
  readonly IsPromotion: boolean
}

interface Product {
  readonly Title: string
  readonly Variants: readonly Variant[]
  readonly StockCount: number
  readonly AvailabilityDate: Date
}

interface Choice {
  readonly personalization: ShirtPersonalization
  readonly shown: SelectedVariant
}

export const sizesOf = ({ Variants }: Product, color: string): string[] =>
  Variants.filter(({ Color, Size }) => Color === color && Size !== '').map(({ Size }) => Size)

export const showVariant = (product: Product, variant: Variant, Selected_Size = ''): SelectedVariant =>
  blank(SelectedVariant, {
    Selected_color: variant.Color,
    Selected_Size,
    Title: variant.Title || product.Title,
    VariantId: variant.VariantId,
    Price_member: variant.PriceMember,
    Price_public: variant.PricePublic,
    isPromotion: variant.IsPromotion,
  })

/** A tap on a size chooses it and shows its variant; a tap on the chosen size takes the choice back. */
export function afterSizeTap(product: Product, { personalization, shown }: Choice, tapped: string): Choice {
  const size = tapped === personalization.size ? '' : tapped
  const variant = product.Variants.findLast(({ Color, Size }) => Color === personalization.color && Size === tapped)
  return {
    personalization: { ...personalization, size },
    shown: variant ? showVariant(product, variant, size) : shown,
  }
}

/** The number on the shirt has two digits at most; a number typed by hand ends the choice of a player. */
export function afterNumberTyped(personalization: ShirtPersonalization, typed: string): ShirtPersonalization {
  const digits = typed.replace(/\D/g, '')
  const { name } = personalization
  return {
    ...personalization,
    id: '',
    number: Number(digits) > 99 ? String(Number(digits.slice(0, 2))) : digits,
    name: name.length > 13 ? name.slice(0, -1) : name,
  }
}

/** A print is in force with a player of the club; as long as it is, the number of units stays as it is. */
export const isPrintInForce = ({ id, name, number, badges, badgesID }: ShirtPersonalization): boolean =>
  id !== '' && (name !== '' || number !== '' || badges.length > 0 || badgesID.length > 0)

/** One unit more or less, never none; what is on sale already is limited by the stock. */
export function changeUnits(units: number, change: 1 | -1, product: Product, now: Date): number {
  const isStockUsed = units >= product.StockCount && product.AvailabilityDate < now
  return change === 1 && isStockUsed ? units : Math.max(1, units + change)
}

/** A picture of the shirt's front or back has its file's name as class, by which badges find their place on it. */
export function productImage({ Url }: Picture): ProductImage {
  const [fileName = ''] = Url.slice(Url.lastIndexOf('/') + 1).split('.')
  return { Url, Classe: /back|front/.test(Url) ? fileName : '' }
}

export const productImages = (pictures: readonly Picture[]): ProductImage[] =>
  pictures.filter(({ Type, Url }) => Type === '1' && !Url.includes('simulator')).map(productImage)
