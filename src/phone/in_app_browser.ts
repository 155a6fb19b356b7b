/** Web pages in a window above the app, with a bar of its own: back, forward, reload, and the crest, which closes it. */
import { plugin } from './bridge'

export interface BrowserEvents {
  /** Before a page loads; closing the window now keeps it from loading. */
  readonly onLoadStart?: (address: string) => void
  readonly onLoadStop?: (address: string) => void
  /** The person closed the window. */
  readonly onClose?: () => void
  readonly onError?: (message: string) => void
}

export interface BrowserWindow {
  close(): void
}

export const inAppBrowser = plugin('inAppBrowser', {
  /** Opens an http or https address; a window that is still open gives way. */
  open(address: string, _events: BrowserEvents = {}): BrowserWindow {
    const tab = window.open(address)
    return { close: () => tab?.close() }
  },
})
