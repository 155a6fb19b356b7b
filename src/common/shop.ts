import { tapAgain } from '../phone/in_app_browser'
import { guarded } from '../runtime/errors'
import { tell } from '../runtime/messages'
import { markScreen } from '../runtime/router'
import { keptSite, ReturnURL } from './addresses'
import { InAppBrowserOpen, webAddress } from './browser'
import { CheckOnline, tellOffline } from './connectivity'
import { GetDefaultLang } from './language'

/**
 * The address of the club's site, or nothing, and then the person is told. It has to be there before the tap: browsers
 * open a page of another host only right after one, and not after a question to the server.
 */
async function siteOrTell(): Promise<string> {
  const known = CheckOnline() && keptSite()
  if (known) return known
  const isStillHere = markScreen()
  const site = CheckOnline() ? await guarded('Shop.siteOrTell', undefined, ReturnURL) : undefined
  if (!isStillHere()) return ''
  if (!site) tellOffline()
  else if (webAddress(site.URLWithoutLanguage)?.origin === location.origin) return site.URLWithoutLanguage
  else tell(tapAgain())
  return ''
}

/**
 * Opens a page of the club's shop, in the app's language, and answers whether it could; `onClose` is told when the person
 * comes back from it.
 */
export async function openShop(path: string, onClose?: () => void): Promise<boolean> {
  const site = await siteOrTell()
  const { Language } = await GetDefaultLang()
  if (site) InAppBrowserOpen({ Link: `${site}/${Language}${path}`, IsBuy: true, onClose })
  return site !== ''
}

/** Opens a page of the club's web site by the address that it has there. */
export async function openSite(path: string): Promise<void> {
  const site = await siteOrTell()
  if (site) InAppBrowserOpen({ Link: `${site}/${path.replace(/^\/+/, '')}` })
}
