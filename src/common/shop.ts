import { guarded } from '../runtime/errors'
import { ReturnURL } from './addresses'
import { InAppBrowserOpen } from './browser'
import { CheckOnline, tellOffline } from './connectivity'

/** Opens a page of the club's shop, in the app's language; `onClose` is told when the person comes back from it. */
export async function openShop(path: string, onClose?: () => void): Promise<void> {
  const site = CheckOnline() && (await guarded('Shop.openShop', undefined, ReturnURL))
  if (site) InAppBrowserOpen({ Link: site.URLWithLanguage + path, IsBuy: true, onClose })
  else tellOffline()
}
