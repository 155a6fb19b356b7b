import './ProductItem.css'
import { t } from '../../runtime/texts'
import { Picture } from '../../widgets/pictures/Picture'
import { ProductPrice } from '../ProductPrice'
import { ProductStarPoints } from '../ProductStarPoints'
import type { ProductDetail } from '../product_records'
import { GetStarRatingId } from '../ratings'
import { infoBadges } from './product_list'

interface InfoBadgeProps {
  readonly text: string
  readonly isHighlight?: boolean
}

/** A word or two on a product. */
export const InfoBadge = ({ text, isHighlight }: InfoBadgeProps) => (
  <span class={isHighlight ? 'product-item-badge highlighted' : 'product-item-badge'}>{text}</span>
)

interface ProductItemProps {
  readonly product: ProductDetail
  readonly onPromotionEnd: () => void
  readonly onTap: () => void
}

/** A product on the shelf. A highlighted one takes the whole width. */
export const ProductItem = ({ product, onPromotionEnd, onTap }: ProductItemProps) => (
  <button type="button" class={product.IsHighlighted ? 'product-item highlighted' : 'product-item'} onClick={onTap}>
    <Picture address={product.ThumbnailImage.Url} ratio={1} fit="contain" />
    <span class="product-item-title">{product.Title}</span>
    <ProductPrice product={product} onPromotionEnd={onPromotionEnd} />
    <span class="product-item-labels">
      {product.IsReviewable && product.CustomerAverageRating > 0 && (
        <ProductStarPoints Points={GetStarRatingId(product.CustomerAverageRating)} />
      )}
      {infoBadges(product).map(badge => (
        <InfoBadge key={badge.text} {...badge} />
      ))}
      {product.IsCustomizable && <InfoBadge text={t('STORE-1-6', 'Com o teu nome')} />}
    </span>
  </button>
)

interface ItemAdsProps {
  readonly product: ProductDetail
  readonly onTap: () => void
}

/** An advertisement in the place of a product. */
export const ItemAds = ({ product, onTap }: ItemAdsProps) => (
  <button type="button" class="product-item" onClick={onTap}>
    <Picture address={product.ThumbnailImage.Url} description={product.Title} ratio={1} />
  </button>
)
