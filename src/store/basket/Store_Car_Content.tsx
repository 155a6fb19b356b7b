import './Store_Car_Content.css'
import { price } from '../../common/formats'
import { t } from '../../runtime/texts'
import type { ProductBasket, ProductBasket_Line } from '../basket_records'
import { UpdateBasketItem } from './basket'
import { DiscountSection } from './DiscountSection'
import { MemberSection } from './MemberSection'
import { ShipmentSection } from './ShipmentSection'
import { Store_Car_Product_item } from './Store_Car_Product_item'
import { tellWhyNot } from './tell_why_not'

/** The lines that are to stay. */
export const countOf = ({ lines }: ProductBasket): number => lines.filter(({ quantity }) => quantity > 0).length

function countInWords(count: number): string {
  if (count === 0) return t('SHOP-2-7-2-2', 'Sem Items')
  return count === 1 ? `1 ${t('SHOP-2-7-2-1', 'Item')}` : `${count} ${t('SHOP-2-7-2-3', 'Items')}`
}

interface Store_Car_ContentProps {
  readonly basket: ProductBasket
  /** A line, or all of it, is to be taken out: the member should be asked. */
  readonly onDoubt: (doubted: ProductBasket_Line | 'all') => void
  /** The member wants what is there already before the rest. */
  readonly isSplit: boolean
  readonly onSplit: (isSplit: boolean) => void
}

/** What is in the basket, and what makes it cheaper or brings it home. */
export const Store_Car_Content = ({ basket, onDoubt, isSplit, onSplit }: Store_Car_ContentProps) => (
  <div class="store-car-content">
    <div class="between">
      <h2>{countInWords(countOf(basket))}</h2>
      <button type="button" class="store-car-content-clear" onClick={() => onDoubt('all')}>
        {t('BASKET-1-12', 'Remover tudo')}
      </button>
    </div>
    {basket.lines.map(line => (
      <Store_Car_Product_item
        key={line.externalCartLineId}
        line={line}
        onChange={quantity => {
          if (quantity < 1) onDoubt(line)
          else tellWhyNot(UpdateBasketItem(line.externalCartLineId, quantity))
        }}
      />
    ))}
    <p class="between store-car-content-totals">
      <span>
        {t('SHOP-1-3-1', 'PVP')} {price(basket.publicTotalAmount)}
      </span>
      <span>
        {t('SHOP-1-3-2', 'Sócio')} <strong>{price(basket.memberTotalAmount)}</strong>
      </span>
    </p>
    <MemberSection discount={basket.memberDiscountAmount} />
    <DiscountSection {...basket} />
    <ShipmentSection estimate={basket.estimatedShipping} isSplit={isSplit} onSplit={onSplit} />
  </div>
)
