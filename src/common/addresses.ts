import { keep } from '../runtime/keep'
import { call } from '../runtime/server_action'
import { URLProperty } from './endpoints'
import { GetDefaultLang } from './language'

export const siteMark = 'site'

/** Where the club's web site was when it was last asked for, or nothing. */
export const keptSite = (): string => localStorage.getItem(siteMark) ?? ''

/** Where the club's web site is, and whether the app's server is the real one. Without an answer it throws. */
export async function ReturnURL() {
  const { Language } = await GetDefaultLang()
  const site = await call(URLProperty, {})
  keep(siteMark, site.URLWithoutLanguage)
  return { ...site, URLWithLanguage: `${site.URLWithoutLanguage}/${Language}` }
}
