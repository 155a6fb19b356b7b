import './ProductOptions.css'
import { openShop } from '../../common/shop'
import { t } from '../../runtime/texts'
import { Chip, Chips } from '../../widgets/buttons/Chip'
import type { ProductDetail } from '../product_records'
import { afterColorTap, afterSizeTap, canBeOrdered, colorsOf, sizesOf } from './product_choice'
import type { ShirtPersonalization } from './shirt_records'

interface ProductOptionsProps {
  readonly product: ProductDetail
  readonly choice: ShirtPersonalization
  readonly onChoice: (choice: ShirtPersonalization) => void
  /** How often the buyer wanted to go on without a size. */
  readonly sizeMissed: number
}

/** The colours and sizes of a product, as far as it comes in several. */
export function ProductOptions({ product, choice, onChoice, sizeMissed }: ProductOptionsProps) {
  const colors = colorsOf(product)
  const sizes = sizesOf(product, choice.color)
  const nameOf = (color: string) => product.Variants.find(({ Color }) => Color === color)?.Title
  return (
    <>
      {colors.length > 1 && (
        <Chips label={t('STORE-3-8', 'Cor')}>
          {colors.map(color => (
            <Chip
              key={color}
              selected={color === choice.color}
              onTap={() => onChoice(afterColorTap(product, choice, color))}
            >
              <span class="product-options-color" style={{ background: color }} />
              <span class="heard">{nameOf(color)}</span>
            </Chip>
          ))}
        </Chips>
      )}
      {sizes.length > 0 && (
        <Chips
          label={t('STORE-3-9', 'Tamanho')}
          error={sizeMissed > 0 ? t('STORE-3-10', 'Escolhe o teu tamanho.') : undefined}
          tries={sizeMissed}
          help={
            <button
              type="button"
              class="text-link small product-options-guide"
              onClick={() => openShop('/loja/ajuda/guia-tamanhos')}
            >
              {t('SHOP-2-2-4', 'Guia de Tamanhos')}
            </button>
          }
        >
          {sizes.map(variant => (
            <Chip
              key={variant.Size}
              selected={variant.Size === choice.size}
              soldOut={!canBeOrdered(product, variant)}
              onTap={() => onChoice(afterSizeTap(choice, variant.Size))}
            >
              {variant.Size}
            </Chip>
          ))}
        </Chips>
      )}
    </>
  )
}
