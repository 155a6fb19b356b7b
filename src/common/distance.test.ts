import { expect, it } from 'vitest'
import { CalcDistance } from './distance'

it.each([
  [[38.7, -9.2], [38.7, -9.2], 0],
  [[0, 0], [1, 1], 157.25],
  [[45, 0], [45, 1], 78.63],
  [[38, -9], [39, -9], 111.19],
  [[38, -9], [38.001, -9], 0.11],
])(
  'measures the way from %j to %j as %d km',
  ([fromLatitude = 0, fromLongitude = 0], [Latitude = 0, Longitude = 0], kilometres) => {
    const from = { Latitude: fromLatitude, Longitude: fromLongitude }
    expect(CalcDistance(from, { Latitude, Longitude })).toBe(kilometres)
  },
)
