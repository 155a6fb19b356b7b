import './ProductPrice.css'
import type { ComponentChildren } from 'preact'
import { price } from '../common/formats'
import { t } from '../runtime/texts'
import { PromotionCountdown } from './PromotionCountdown'
import type { ProductDetail } from './product_records'
import { isOnPromotion } from './shelves/product_list'

interface ProductPriceProps {
  readonly product: ProductDetail
  readonly onPromotionEnd: () => void
  /** What there is to say about the costs of delivery. */
  readonly shipment?: ComponentChildren
}

/** What a product costs: the member's price large, the others below, and how long a promotion still runs. */
export function ProductPrice({ product, onPromotionEnd, shipment }: ProductPriceProps) {
  const isPromotion = isOnPromotion(product)
  const publicPrice = `${t('SHOP-1-3-1', 'PVP')}\u00a0${price(product.PricePublic)}`
  return (
    <span class="product-price">
      <span class="product-price-first">
        <span class="product-price-member">
          <strong>{price(product.PriceMember)}</strong> {t('SHOP-1-3-2', 'Sócio')}
        </span>
        {isPromotion && <PromotionCountdown end={product.PromotionEndDate} onEnd={onPromotionEnd} />}
      </span>
      <span class="small soft">
        {isPromotion
          ? `${t('STORE-1-5', 'Promoção {price}', { price: price(product.PricePromotion) })}, ${publicPrice}`
          : publicPrice}
      </span>
      {shipment}
    </span>
  )
}
