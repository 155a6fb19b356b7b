/** The addresses by which the app and the club's identity provider understand each other. */
import type { SiteProperties } from './identity_endpoints'

/** Follows the tenant's name in all addresses of the provider. */
const tenantDomain = 'identidade.example'

/** What the app asks the provider for, and knows its answer by. */
export interface Asking {
  readonly redirect: string
  /** Made anew for each asking; an answer that does not return it is not for this one. */
  readonly state: string
  readonly Language: string
  /** The screen that the person was on the way to: the page says why it takes an account. */
  readonly wanted?: string
}

export const pathOf = ({ loginTenant }: Pick<SiteProperties, 'loginTenant'>) =>
  `/${loginTenant}.${tenantDomain}/oauth2/v2.0`

const authorizeAddress = (site: SiteProperties, policy: string, { redirect, state, Language, wanted }: Asking) =>
  `${site.loginHost}${pathOf(site)}/authorize?client_id=${site.ClientId}&response_type=code&redirect_uri=${redirect}` +
  `&response_mode=query&scope=${site.ClientId}+offline_access&state=${state}&p=${policy}&ui_locales=${Language}${wanted ? `&wanted=${wanted}` : ''}`

export const signInAddress = (site: SiteProperties, asking: Asking) => authorizeAddress(site, site.loginPolicy, asking)

/** Ends the sign-in that the provider may remember, and goes on to the page that sets a new password. */
export const resetAddress = (site: SiteProperties, asking: Asking) =>
  `${site.loginHost}${pathOf(site)}/logout?p=${site.loginPolicy}&post_logout_redirect_uri=` +
  encodeURIComponent(authorizeAddress(site, site.loginResetPolicy, asking))

/** The provider's words for what a person chose instead of signing in. */
export const forgotten = 'AADB2C90118'
export const cancelled = 'AADB2C90091'

export type ProviderAnswer = { readonly code: string } | 'forgotten' | 'cancelled' | 'refused'

/** Reads the provider's answer out of an address; most addresses are just pages on the way and hold none. */
export function answerIn(address: string, { redirect, state }: Asking): ProviderAnswer | undefined {
  const isAnswer = address.startsWith(redirect)
  if (isAnswer) {
    // Some sign-ins leave an empty mark at the end, as it is or encoded.
    const query = address.slice(redirect.length).replace(/#_=_|%23_%3d_/i, '')
    const answer = new URLSearchParams(query.replace(/^[?#]+/, ''))
    const code = answer.get('code')
    if (code && answer.get('state') === state) return { code }
  }
  if (address.includes(forgotten)) return 'forgotten'
  if (address.includes(cancelled)) return 'cancelled'
  return isAnswer ? 'refused' : undefined
}
