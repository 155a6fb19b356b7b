import { position } from '../phone/position'
import type { Str_MyLocation } from './distance'

/** Where the person is, or nothing when that is unknown. The browser may ask them first, and waits for their answer. */
export async function AskLocation(): Promise<Str_MyLocation | undefined> {
  const found = await position.current()
  return found && { Latitude: found.latitude, Longitude: found.longitude }
}
