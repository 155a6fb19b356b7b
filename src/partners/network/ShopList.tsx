import { Fragment } from 'preact'
import { locale } from '../../runtime/texts'
import { Row } from '../../widgets/lists/Row'
import { ContactLine } from './PartnerContact'
import { distanceText, type PartnerLocation, placeOf } from './shops'

interface ShopListProps {
  readonly shops: readonly PartnerLocation[]
  /** Shows a shop on the map, where there is one. */
  readonly onChoose?: ((shop: PartnerLocation) => void) | undefined
}

/** The shops with their distances, as far as those are known. */
export function ShopList({ shops, onChoose }: ShopListProps) {
  // Most are called like their partner.
  const areNamedApart = new Set(shops.map(({ Store }) => Store)).size > 1
  return (
    <>
      {shops.map(shop => (
        <Fragment key={shop.Id}>
          <Row
            title={shop.Address}
            detail={[areNamedApart && shop.Store, `${shop.ZipCode} ${shop.City}`].filter(Boolean).join(', ')}
            end={distanceText(shop.DistanceTo, locale.value) || undefined}
            onTap={onChoose && placeOf(shop) && (() => onChoose(shop))}
          />
          {shop.PhoneNumber && (
            <ContactLine
              icon="telephone"
              text={shop.PhoneNumber}
              href={`tel:${shop.PhoneNumber.replaceAll(' ', '')}`}
            />
          )}
        </Fragment>
      ))}
    </>
  )
}
