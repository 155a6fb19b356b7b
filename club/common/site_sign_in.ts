import { recognise } from './identity'
import { texts } from './identity_texts'
import { stayOnSite } from './identity_tokens'
import type { Titles } from './in_language'

/** A page of the site for a browser that has forgotten who is signed in; `why` says what for. */
export function signInOnSite(request: Request, typed: FormData, why: Titles) {
  const email = String(typed.get('email') ?? '')
  const { member, wrong } = email ? recognise(email, String(typed.get('password') ?? '')) : {}
  if (member) {
    return new Response(null, { status: 303, headers: { Location: request.url, 'Set-Cookie': stayOnSite(member) } })
  }
  return {
    title: texts.signIn,
    notice: wrong,
    text: why,
    inputs: [
      { name: 'email', label: texts.email, type: 'email', value: email, autocomplete: 'username' },
      { name: 'password', label: texts.password, type: 'password', autocomplete: 'current-password' },
    ],
    button: texts.signIn,
  } as const
}
