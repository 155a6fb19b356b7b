/** A partner's shop, as the list and the map show it. */
export interface PartnerLocation {
  readonly Id: string
  readonly Address: string
  readonly ZipCode: string
  readonly City: string
  // Empty where the club doesn't know the place.
  readonly Latitude: string
  readonly Longitude: string
  // In kilometres from the device; infinite while either place is unknown.
  readonly DistanceTo: number
}
