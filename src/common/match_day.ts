import { isNullDate } from '../runtime/dates'

/** A match counts as being played for so long after its kick-off. */
export const played = 3 * 60 * 60 * 1000

/** Red is now: what belongs to a match is lit on its day, until it is over. On other days it is white. */
export function isLit(kickOff: Date, now: Date): boolean {
  if (isNullDate(kickOff)) return false
  const since = now.getTime() - kickOff.getTime()
  return since < played && (since >= 0 || kickOff.toDateString() === now.toDateString())
}
