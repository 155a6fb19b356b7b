import { inAppBrowser } from '../phone/in_app_browser'
import { log } from '../runtime/errors'
import { CheckOnline, tellOffline } from './connectivity'

interface Opening {
  readonly Link: string
  /** The club's shop and account pages: nobody pays or shows their data over an open line. */
  readonly IsBuy?: boolean
  /** The person has closed the window. */
  readonly onClose?: (() => void) | undefined
}

const storeSchemes = ['itms-apps:', 'itms-appss:', 'market:']
const storeHosts = ['apps.apple.com', 'itunes.apple.com', 'play.google.com']

function isAppStore(address: string): boolean {
  const { protocol, host } = new URL(address)
  return storeSchemes.includes(protocol) || storeHosts.includes(host)
}

/** Reads the address of a web page; any other text is none. iPhones before iOS 17 have no `URL.canParse`. */
export function webAddress(text: string): URL | undefined {
  try {
    const address = new URL(text, location.href)
    return /^https?:$/.test(address.protocol) ? address : undefined
  } catch {
    return undefined
  }
}

/** Opens a web page above the app, and returns at once. */
export function InAppBrowserOpen({ Link, IsBuy = false, onClose }: Opening): void {
  const failed = (message: string) => log('Browser.InAppBrowserOpen', new Error(message))
  const address = webAddress(Link)
  if (!CheckOnline()) {
    tellOffline()
  } else if (address) {
    if (IsBuy && address.origin !== location.origin) address.protocol = 'https:'
    const pages = inAppBrowser.open(address.href, {
      // The phone opens its app store by itself, and the window would stay in front of it.
      onLoadStart: next => isAppStore(next) && pages.close(),
      onError: failed,
      ...(onClose && { onClose }),
    })
  } else {
    failed(`Not a web address: ${Link}`)
  }
}

/** For a link inside a text, and whatever else names nothing but an address. */
export const Browser = (Link: string): void => InAppBrowserOpen({ Link })
