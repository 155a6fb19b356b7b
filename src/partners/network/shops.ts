/** The shops of a partner, and how far away they are. */

import { CalcDistance, type Str_MyLocation } from '../../common/distance'
import { unbroken } from '../../common/formats'
import type { ADDRESSRec, PARTNERADDRESSRec, REGIONRec } from '../../core_service/tables'

/** A partner's shop, as the list and the map show it. */
export interface PartnerLocation {
  readonly Id: string
  readonly Store: string
  readonly PhoneNumber: string
  readonly Address: string
  readonly ZipCode: string
  readonly City: string
  // Empty where the club doesn't know the place.
  readonly Latitude: string
  readonly Longitude: string
  // In kilometres from the device; infinite while either place is unknown.
  readonly DistanceTo: number
}

/** Where a shop is on the map; nothing where the club doesn't know. */
export const placeOf = ({
  Latitude,
  Longitude,
}: Pick<PartnerLocation, 'Latitude' | 'Longitude'>): Str_MyLocation | undefined =>
  Latitude && Longitude ? { Latitude: Number(Latitude), Longitude: Number(Longitude) } : undefined

export interface ShopRow {
  readonly ADDRESS: ADDRESSRec
  readonly REGION: REGIONRec
  readonly PARTNERADDRESS: Pick<PARTNERADDRESSRec, 'Store' | 'PhoneNumber'>
}

const alphabet = new Intl.Collator('pt', { numeric: true })

/**
 * The shops, by default the nearest first. Without a position, or a shop's own, no distance is known, and their names
 * decide.
 */
export function GetPartnerLocation(
  rows: readonly ShopRow[],
  MyLocation: Str_MyLocation | undefined,
  isNearestFirst = true,
): PartnerLocation[] {
  const shops = rows.map(({ ADDRESS, REGION, PARTNERADDRESS: { Store, PhoneNumber } }) => {
    const { Id, Address, PostalCode, PostalCodeSub, Latitude, Longitude } = ADDRESS
    const place = placeOf(ADDRESS)
    return {
      Id: String(Id),
      Store,
      PhoneNumber,
      Address,
      ZipCode: [PostalCode, PostalCodeSub].filter(Boolean).join('-'),
      City: REGION.Name,
      Latitude,
      Longitude,
      DistanceTo: place && MyLocation ? CalcDistance(MyLocation, place) : Number.POSITIVE_INFINITY,
    }
  })
  return shops.sort((one, other) =>
    one.DistanceTo === other.DistanceTo || !isNearestFirst
      ? alphabet.compare(one.Address, other.Address)
      : one.DistanceTo - other.DistanceTo,
  )
}

/** In kilometres from the device to the nearest one. */
export const shortestWay = (shops: readonly PartnerLocation[]): number =>
  Math.min(...shops.map(({ DistanceTo }) => DistanceTo))

/** "400 m", "1,2 km"; nothing for an unknown distance. */
export function distanceText(DistanceTo: number, language: string): string {
  if (!Number.isFinite(DistanceTo)) return ''
  const [amount, unit] = DistanceTo < 1 ? [Math.round(DistanceTo * 10) * 100, 'meter'] : [DistanceTo, 'kilometer']
  const maximumFractionDigits = amount < 10 ? 1 : 0
  return unbroken(new Intl.NumberFormat(language, { style: 'unit', unit, maximumFractionDigits }).format(amount))
}
