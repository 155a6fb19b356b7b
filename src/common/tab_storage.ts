/** What a tab keeps until it is closed, for the member who is there. */
import { keep } from '../runtime/keep'

/** Names the last time that a member has left this phone. */
export const departure = 'last-departure'

const newest = () => globalThis.localStorage?.getItem(departure) ?? ''

export const tabStorage = globalThis.sessionStorage

export function forgetInTab(): void {
  tabStorage?.clear()
  keep(departure, newest(), tabStorage)
}

/** While a tab shows another site it hears of no departure. */
const hasMissedDeparture = () => (tabStorage?.getItem(departure) ?? '') !== newest()

if (hasMissedDeparture()) forgetInTab()

// A page that the browser has put aside as it was still holds the member in its memory.
globalThis.addEventListener?.('pageshow', ({ persisted }) => {
  if (persisted && hasMissedDeparture()) location.reload()
})
