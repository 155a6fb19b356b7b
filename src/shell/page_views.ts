import { CheckOnline } from '../common/connectivity'
import { GetPageViewAddress } from '../common/endpoints'
import { log } from '../runtime/errors'
import { call } from '../runtime/server_action'

/** Asked for once; without an answer the next screen asks again. */
let address: string | undefined

/**
 * Counts a screen that was opened with a connection, where the club's server names somebody who counts. Nothing is told
 * but the screen's name: neither what it shows nor to whom.
 */
export async function GoogleAnalytics(screen: string): Promise<void> {
  if (!CheckOnline()) return
  try {
    address ??= (await call(GetPageViewAddress, {})).Address
    if (address) navigator.sendBeacon(address, new URLSearchParams({ screen }))
  } catch (error) {
    log('Location.GoogleAnalytics', error)
  }
}
