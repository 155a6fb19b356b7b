import { ReturnURL } from './addresses'
import { InAppBrowserOpen } from './browser'

/** Opens a page of the club's shop, in the app's language. */
export async function openShop(path: string): Promise<void> {
  const { URLWithLanguage } = await ReturnURL()
  InAppBrowserOpen({ Link: URLWithLanguage + path, IsBuy: true })
}
