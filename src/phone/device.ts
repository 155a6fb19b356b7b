import { plugin } from './bridge'
import { keptOnce } from './kept_once'

const systems = { Android: /android/i, iOS: /iPhone|iPad|iPod/ }

/** What kind of phone this is. */
export const device = plugin('device', {
  /** The same for as long as the app is on the phone. The club sends the phone's notifications by it. */
  id: (): Promise<string> => keptOnce('device', crypto.randomUUID()),

  /** "Android", "iOS"; empty for anything else. */
  system: (): string => Object.entries(systems).find(([, sign]) => sign.test(navigator.userAgent))?.[0] ?? '',

  /** Its model and the version of its system, as far as it tells. */
  description: (): string => navigator.userAgent,
})
