/** Which kind of network the device is on. A browser knows only whether there is one. */
import { plugin } from './bridge'

const browser = globalThis.navigator

export const network = plugin('network', {
  /** "none" without a connection; "wifi", "4g" … where the device tells. */
  type: (): string => (browser?.onLine === false ? 'none' : 'unknown'),
  onChange(listener: () => void): void {
    globalThis.addEventListener?.('online', listener)
    globalThis.addEventListener?.('offline', listener)
  },
})
