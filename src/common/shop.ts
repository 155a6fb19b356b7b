import { guarded } from '../runtime/errors'
import { ReturnURL } from './addresses'
import { InAppBrowserOpen } from './browser'
import { CheckOnline, tellOffline } from './connectivity'

async function siteOrTell(): Promise<Awaited<ReturnType<typeof ReturnURL>> | undefined> {
  const site = CheckOnline() ? await guarded('Shop.siteOrTell', undefined, ReturnURL) : undefined
  if (!site) tellOffline()
  return site
}

/** Opens a page of the club's shop, in the app's language; `onClose` is told when the person comes back from it. */
export async function openShop(path: string, onClose?: () => void): Promise<void> {
  const site = await siteOrTell()
  if (site) InAppBrowserOpen({ Link: site.URLWithLanguage + path, IsBuy: true, onClose })
}

/** Opens a page of the club's web site by the address that it has there. */
export async function openSite(path: string): Promise<void> {
  const site = await siteOrTell()
  if (site) InAppBrowserOpen({ Link: `${site.URLWithoutLanguage}/${path.replace(/^\/+/, '')}` })
}
