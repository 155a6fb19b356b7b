import { decimal, type RecordOf, shape } from '../runtime/record'

/** A place on earth, in degrees. */
export const Str_MyLocation = shape({ Latitude: decimal(), Longitude: decimal() })
export type Str_MyLocation = RecordOf<typeof Str_MyLocation>

const earthRadius = 6371
const radians = (degrees: number) => (degrees * Math.PI) / 180

/** The way between two places in kilometres, as the crow flies, to the nearest ten metres. */
export function CalcDistance(from: Str_MyLocation, to: Str_MyLocation): number {
  const halfLatitude = radians(to.Latitude - from.Latitude) / 2
  const halfLongitude = radians(to.Longitude - from.Longitude) / 2
  const share =
    Math.sin(halfLatitude) ** 2 +
    Math.cos(radians(from.Latitude)) * Math.cos(radians(to.Latitude)) * Math.sin(halfLongitude) ** 2
  const distance = earthRadius * 2 * Math.atan2(Math.sqrt(share), Math.sqrt(1 - share))
  return Math.round(distance * 100) / 100
}
