import './DetailPrice.css'
import { price } from '../../common/formats'
import { t } from '../../runtime/texts'
import { Plate } from '../../widgets/surfaces/Plate'
import { ProductPrice } from '../ProductPrice'
import { PromotionCountdown } from '../PromotionCountdown'
import type { ProductDetail, VariantItem } from '../product_records'
import { isOnPromotion } from '../shelves/product_list'

interface DetailPriceProps {
  /** With the prices of what is chosen. */
  readonly product: ProductDetail
  /** The chosen one; nothing while a size is still to be chosen. */
  readonly variant: VariantItem | undefined
  readonly isMember: boolean
  /** Whether any of it can be ordered. */
  readonly isForSale: boolean
  readonly onPromotionEnd: () => void
}

/** What the person pays, the other price beside it, and how few there are left. */
export function DetailPrice({ product, variant, isMember, isForSale, onPromotionEnd }: DetailPriceProps) {
  const { PricePublic, PriceMember, PricePromotion, PromotionEndDate } = product
  const isPromotion = isOnPromotion(product)
  const forAll = isPromotion ? PricePromotion : PricePublic
  const isNearlyGone =
    variant &&
    variant.StockCount > 0 &&
    variant.StockCount < variant.ReorderPoint &&
    product.AvailabilityDate < new Date()
  return (
    <div class="detail-price">
      {isPromotion && isMember ? (
        <ProductPrice product={product} onPromotionEnd={onPromotionEnd} />
      ) : (
        <p class="detail-price-line">
          <strong>{price(isMember ? PriceMember : forAll)}</strong>
          {isPromotion && <PromotionCountdown end={PromotionEndDate} onEnd={onPromotionEnd} />}
          {isPromotion && (
            <span class="small soft">
              {t('SHOP-1-3-1', 'PVP')} {price(PricePublic)}
            </span>
          )}
          {PriceMember < forAll && (
            <span class="small soft">
              {isMember
                ? t('STORE-3-5', 'Preço de sócio, em vez de {price}', { price: price(PricePublic) })
                : t('STORE-3-6', 'Sócios pagam {price}', { price: price(PriceMember) })}
            </span>
          )}
        </p>
      )}
      {!isForSale && <Plate>{t('STORE-3-16', 'Esgotado')}</Plate>}
      {isNearlyGone && <Plate>{t('STORE-3-7', 'Apenas {count} unidades', { count: variant.StockCount })}</Plate>}
    </div>
  )
}
