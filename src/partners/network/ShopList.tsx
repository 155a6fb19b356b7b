import { locale } from '../../runtime/texts'
import { Row } from '../../widgets/lists/Row'
import { distanceText, type PartnerLocation } from './shops'

interface ShopListProps {
  readonly shops: readonly PartnerLocation[]
  /** Shows a shop on the map, where there is one. */
  readonly onChoose?: ((shop: PartnerLocation) => void) | undefined
}

/** The shops with their distances, as far as those are known. */
export const ShopList = ({ shops, onChoose }: ShopListProps) => (
  <>
    {shops.map(shop => (
      <Row
        key={shop.Id}
        title={shop.Address}
        detail={`${shop.ZipCode} ${shop.City}`}
        end={distanceText(shop, locale.value) || undefined}
        onTap={onChoose && (() => onChoose(shop))}
      />
    ))}
  </>
)
