import './Store_Car_Product_item.css'
import { price } from '../../common/formats'
import { StoreDetails } from '../../common/routes'
import { openShop } from '../../common/shop'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Picture } from '../../widgets/pictures/Picture'
import { PrintedShirt } from '../../widgets/pictures/PrintedShirt'
import { nameOf, type ProductBasket_Line, particularsOf } from '../basket_records'

const passes = '/loja/bilhetes/vantix'

/** What is not sold in the app has its page in the club's shop. */
const pages: Readonly<Record<string, string>> = {
  Membership: '/loja/socios',
  Quota: '/loja/socios',
  Vantix: passes,
  VantixUpgrade: passes,
  VantixMember: passes,
  VantixRenovation: passes,
  Reissuance: passes,
  Ticketing: '/loja/bilhetes/jogos',
  MS: '/loja/bilhetes/museu-e-estadio',
}

function openProduct({ productType, productId }: ProductBasket_Line): void {
  const page = pages[productType]
  if (productType === 'Merchandising') go(StoreDetails, { LocalStoreProductId: productId })
  else if (page) openShop(page)
}

/** "BARROCAS 8" in its two parts, either of which may be missing. */
function printOf(print: string) {
  const [, name = '', number = ''] = /^(.*?) ?(\d{0,2})$/.exec(print) ?? []
  return { name, number }
}

interface Store_Car_Product_itemProps {
  readonly line: ProductBasket_Line
  /** Told how many pieces there are to be; 0 takes the line out. */
  readonly onChange: (quantity: number) => void
}

/** One line of the basket. */
export function Store_Car_Product_item({ line, onChange }: Store_Car_Product_itemProps) {
  const { title, imageUrl, customData, quantity, productPrice, totalPrice, isLoading } = line
  const kind = particularsOf(line)
  const name = nameOf(line)
  const isDeleted = quantity === 0
  return (
    <div class={isDeleted ? 'store-car-product-item item-deleting' : 'store-car-product-item'} inert={isDeleted}>
      <div>
        {customData.Costumization ? (
          <PrintedShirt address={imageUrl} {...printOf(customData.Costumization)} />
        ) : (
          <Picture address={imageUrl} ratio={1} fit="contain" />
        )}
        <div class="store-car-product-item-head">
          <button type="button" class="store-car-product-item-title" onClick={() => openProduct(line)}>
            <strong>{title}</strong>
            {kind && <span>{kind}</span>}
            {(quantity > 1 || !kind) && <span>{t('BASKET-1-1', '{price} cada', { price: price(productPrice) })}</span>}
          </button>
          {isLoading ? (
            <span
              class="store-car-product-item-waiting"
              role="status"
              aria-label={t('WIDGETS-LOADING', 'A carregar')}
            />
          ) : (
            <strong class="store-car-product-item-amount">{price(totalPrice)}</strong>
          )}
        </div>
        <div class="store-car-product-item-controls">
          <IconButton
            icon="minus"
            label={t('BASKET-1-2', 'Menos: {title}', { title: name })}
            onTap={() => onChange(quantity - 1)}
          />
          <output>{quantity}</output>
          <IconButton
            icon="plus"
            label={t('BASKET-1-3', 'Mais: {title}', { title: name })}
            onTap={() => onChange(quantity + 1)}
          />
          <IconButton
            icon="trash"
            label={t('BASKET-1-4', 'Remover: {title}', { title: name })}
            onTap={() => onChange(0)}
          />
        </div>
      </div>
    </div>
  )
}
