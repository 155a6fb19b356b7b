import { guarded } from '../runtime/errors'
import { ReturnURL } from './addresses'
import { InAppBrowserOpen } from './browser'
import { CheckOnline, tellOffline } from './connectivity'

/** Opens a page of the club's shop, in the app's language. */
export async function openShop(path: string): Promise<void> {
  const site = CheckOnline() && (await guarded('Shop.openShop', undefined, ReturnURL))
  if (site) InAppBrowserOpen({ Link: site.URLWithLanguage + path, IsBuy: true })
  else tellOffline()
}
