/** Leads a person through the pages of the club's identity provider. */
import { inAppBrowser } from '../phone/in_app_browser'
import { redirectAddress } from '../phone/redirect_address'
import { AppError } from '../runtime/errors'
import { call } from '../runtime/server_action'
import { type Asking, answerIn, type ProviderAnswer, resetAddress, signInAddress } from './account/identity_addresses'
import { GetSiteProperties, PostToken, type Token } from './account/identity_endpoints'
import { GetDefaultLang } from './language'
import { afterSignOut } from './sign_out'

/** Shows an address in a window until it brings the provider's answer, or is closed. */
function follow(address: string, asking: Asking, given: AbortSignal): Promise<ProviderAnswer | 'closed'> {
  return new Promise((resolve, reject) => {
    given.throwIfAborted()
    const pages = inAppBrowser.open(address, {
      onLoadStart: next => {
        const answer = answerIn(next, asking)
        if (!answer) return
        pages.close()
        resolve(answer)
      },
      onClose: () => resolve('closed'),
      // What went wrong may name the page's address, and that a code: neither is logged.
      onError: () => {
        pages.close()
        reject(new AppError('communication', "The identity provider's page did not load"))
      },
    })
    given.addEventListener('abort', () => {
      pages.close()
      reject(given.reason)
    })
  })
}

/**
 * Answers the token of a person who has signed in, or has set a new password and is signed in by
 * that; otherwise what they chose instead. `given` closes the pages when it is aborted; `wanted` names
 * the screen that takes an account.
 */
export async function askProvider(
  isReset: boolean,
  given: AbortSignal,
  wanted = '',
): Promise<Token | Exclude<ProviderAnswer, object> | 'closed'> {
  const site = await call(GetSiteProperties, {})
  const { Language } = await GetDefaultLang()
  const asking = { redirect: redirectAddress(), state: crypto.randomUUID(), Language, wanted }
  const answer = await afterSignOut(
    () => follow((isReset ? resetAddress : signInAddress)(site, asking), asking, given),
    answer => typeof answer === 'object',
  )
  if (typeof answer !== 'object') return answer
  const { Response } = await call(PostToken, {
    grant_type: 'authorization_code',
    client_id: site.ClientId,
    redirect_uri: asking.redirect,
    scope: `${site.ClientId}+offline_access`,
    code: answer.code,
    ContentType: 'application/x-www-form-urlencoded',
    policy: isReset ? site.loginResetPolicy : site.loginPolicy,
    loginTenant: site.loginTenant,
  })
  return Response.error === '' && Response.Access_token !== '' ? Response : 'refused'
}
