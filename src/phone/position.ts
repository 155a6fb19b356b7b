import { plugin } from './bridge'

interface Position {
  readonly latitude: number
  readonly longitude: number
}

/** The limit counts only from the moment in which the person has answered the browser's question. */
const reading = { enableHighAccuracy: true, timeout: 2500, maximumAge: 3000 }

export const position = plugin('position', {
  /** Whether the device may tell where it is without asking the person first. */
  isAllowed: async () => (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted',
  /** Where the device is, or nothing when it doesn't know or may not tell. */
  current: () =>
    new Promise<Position | undefined>(resolve => {
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve(coords),
        () => resolve(undefined),
        reading,
      )
    }),
})
