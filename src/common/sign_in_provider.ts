/** Leads a person through the pages of the club's identity provider. */
import { inAppBrowser } from '../phone/in_app_browser'
import { redirectAddress } from '../phone/redirect_address'
import { AppError } from '../runtime/errors'
import { call } from '../runtime/server_action'
import { type Asking, answerIn, type ProviderAnswer, resetAddress, signInAddress } from './account/identity_addresses'
import { GetSiteProperties, PostToken } from './account/identity_endpoints'
import { LoginMember } from './account/member'
import { GetDefaultLang } from './language'
import { afterSignOut, enter } from './sign_out'

/** Shows an address in a window until it brings the provider's answer, or is closed. Tells when its page is left for another. */
function follow(
  address: string,
  asking: Asking,
  given: AbortSignal,
  onSent: () => void,
): Promise<ProviderAnswer | 'closed'> {
  return new Promise((resolve, reject) => {
    given.throwIfAborted()
    let isFirst = true
    const pages = inAppBrowser.open(address, {
      onLoadStart: next => {
        const answer = answerIn(next, asking)
        if (answer || !isFirst) onSent()
        isFirst = false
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
 * Signs somebody in with their password, or with a new one that they set; otherwise answers what they chose instead. `given`
 * ends it when it is aborted, however late the answers come; `wanted` names the screen that takes an account.
 */
export async function signIn(
  isReset: boolean,
  given: AbortSignal,
  wanted = '',
): Promise<'in' | Exclude<ProviderAnswer, object> | 'closed'> {
  const site = await call(GetSiteProperties, {})
  const { Language } = await GetDefaultLang()
  const asking = { redirect: redirectAddress(), state: crypto.randomUUID(), Language, wanted }
  return afterSignOut(given, async onSent => {
    const answer = await follow((isReset ? resetAddress : signInAddress)(site, asking), asking, given, onSent)
    if (typeof answer !== 'object') return answer
    await enter(async () => {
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
      if (Response.error || !Response.Access_token) throw new AppError('security', 'The code was refused')
      await LoginMember(Response, isReset, given)
    })
    return 'in'
  })
}
