import { call } from '../runtime/server_action'
import { URLProperty } from './endpoints'
import { GetDefaultLang } from './language'

/** Where the club's web site is, and whether the app's server is the real one. Without an answer it throws. */
export async function ReturnURL() {
  const { Language } = await GetDefaultLang()
  const site = await call(URLProperty, {})
  return { ...site, URLWithLanguage: `${site.URLWithoutLanguage}/${Language}` }
}
