/** What the shelves of the store show, and in which order. */

import { blank } from '../../runtime/record'
import { t } from '../../runtime/texts'
import type { MediaItem } from '../../structures/content'
import { ProductDetail, ThumbnailImage } from '../product_records'

export const isOnPromotion = ({ IsPromotion, PromotionEndDate }: ProductDetail, now = new Date()): boolean =>
  IsPromotion && PromotionEndDate > now

interface InfoBadge {
  readonly text: string
  readonly isHighlight?: boolean
}

/** The labels of a product, the important ones last. */
export function infoBadges(product: ProductDetail, now = new Date()): InfoBadge[] {
  return [
    ...product.Tags.map(text => ({ text })),
    ...(product.NewUntil > now ? [{ text: t('STORE-1-1', 'Novidade') }] : []),
    ...(product.AvailabilityDate > now ? [{ text: t('STORE-1-2', 'Pré-Venda'), isHighlight: true }] : []),
    ...(isOnPromotion(product, now) ? [{ text: product.PromotionLabel, isHighlight: true }] : []),
  ]
}

const advertisement = ({ mediaUrl, title, MediaItemUrl }: MediaItem): ProductDetail =>
  blank(ProductDetail, {
    IsAds: true,
    Title: title,
    ThumbnailImage: blank(ThumbnailImage, { Url: mediaUrl, AltText: title }),
    ProductUrl: MediaItemUrl,
  })

/** With two tiles side by side, an advertisement ends every third row. */
const productsBetween = 5

/**
 * Puts the promotions that run now before the other products, each product once, and the advertisements in between;
 * those that find no place there come last.
 */
export function ListOrderProducts(
  products: readonly ProductDetail[],
  promotions: readonly MediaItem[],
  now = new Date(),
): ProductDetail[] {
  const unique = [...new Map(products.map(product => [product.ProductId, product])).values()]
  const runsNow = (product: ProductDetail) => Number(isOnPromotion(product, now))
  const advertisements = promotions.toSorted((one, next) => one.OrderNumber - next.OrderNumber).map(advertisement)
  const placed = unique
    .toSorted((one, next) => runsNow(next) - runsNow(one))
    .flatMap((product, index) =>
      (index + 1) % productsBetween === 0 ? [product, ...advertisements.splice(0, 1)] : [product],
    )
  return [...placed, ...advertisements]
}
