import './ProductFacts.css'
import { longDayText } from '../../common/formats'
import { openShop } from '../../common/shop'
import { t } from '../../runtime/texts'
import { ProductStarPoints } from '../ProductStarPoints'
import type { ProductDetail } from '../product_records'
import { GetStarRatingId } from '../ratings'
import { InfoBadge } from '../shelves/ProductItem'
import { infoBadges } from '../shelves/product_list'

interface ProductFactsProps {
  readonly product: ProductDetail
  /** The average of all ratings, and how many there are. */
  readonly value: number
  readonly votes: number
  /** Leads to what the others say. */
  readonly onVotes: () => void
}

/** What there is to know before a choice: how others like it, what the delivery costs, what is new. */
export const ProductFacts = ({ product, value, votes, onVotes }: ProductFactsProps) => (
  <>
    <div class="product-facts">
      <ProductStarPoints Points={GetStarRatingId(value)} />
      {votes > 0 ? (
        <button type="button" class="text-link" onClick={onVotes}>
          {t('STORE-3-3', '({votes} Avaliações)', { votes })}
        </button>
      ) : (
        // The average comes with the product, the number later.
        value === 0 && t('STORE-3-4', '(Sem Avaliações)')
      )}
      <button type="button" class="text-link" onClick={() => openShop('/loja/encomendas/portes-de-envio')}>
        {t('SHOP-2-2-2', '+ portes de envio')}
      </button>
    </div>
    <p class="product-facts-labels">
      {/* A promotion is told with the price. */}
      {infoBadges({ ...product, IsPromotion: false }).map(badge => (
        <InfoBadge key={badge.text} {...badge} />
      ))}
      {product.AvailabilityDate > new Date() &&
        t('STORE-3-15', 'Chega a {date}', { date: longDayText(product.AvailabilityDate) })}
    </p>
  </>
)
