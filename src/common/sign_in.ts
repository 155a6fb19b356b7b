/** Whether a member is signed in, and the calls to the server that need one. */
import { computed, effect, signal } from '@preact/signals'
import { first, transaction } from '../core_service/database'
import { MEMBER, TOKEN, type TOKENRec } from '../core_service/tables'
import { nullDate } from '../runtime/dates'
import { AppError, guarded, kindOf } from '../runtime/errors'
import { keep } from '../runtime/keep'
import type { Attributes, RecordOf, Shape } from '../runtime/record'
import { call, type ServerAction } from '../runtime/server_action'
import { shared } from '../runtime/shared'
import { RefreshToken, type Token } from './account/identity_endpoints'
import { CheckOnline } from './connectivity'
import { callInLanguage } from './language'

/** Kept beside the database, where it can be read at once at the start. */
function keptSignal(name: string) {
  const kept = signal(globalThis.localStorage?.getItem(name) === 'true')
  effect(() => keep(name, String(kept.value)))
  return kept
}

export const isSignedIn = keptSignal('isSignedIn')

/** Whether the device holds a member's data. The club may have ended the sign-in meanwhile: codes still open the gate. */
export const holdsMember = keptSignal('holdsMember')

/** The club has ended the sign-in by itself. A bar below every screen says so, and leads to the sign-in. */
export const hasSignInEnded = computed(() => holdsMember.value && !isSignedIn.value)

/** How many members have left the phone. */
let departures = 0
effect(() => {
  if (!holdsMember.value) departures++
})

/**
 * Lets whoever waits for an answer ask later whether the member is still on this phone: what was begun for one must not go
 * on for the next.
 */
export function markMember(): () => boolean {
  const begun = departures
  return () => begun === departures
}

/** The same for work that is to fail once the member has left: what this answers throws from then on. */
export function stayWithMember(label: string): () => void {
  const isStillHere = markMember()
  return () => {
    if (!isStillHere()) throw new AppError('other', `${label}: the member has left`)
  }
}

/** Work for the member that runs once at a time: the next one does not wait for what was asked for the one before. */
export function sharedByMember<A extends unknown[], T>(work: (...asked: A) => Promise<T>): (...asked: A) => Promise<T> {
  let isStillHere = markMember()
  let run = shared(work)
  return (...asked) => {
    if (!isStillHere()) run = shared(work)
    isStillHere = markMember()
    return run(...asked)
  }
}

/** Asks the database itself, which may be a new one. */
export async function CheckLogin(): Promise<boolean> {
  const { TokenAccess } = await first(TOKEN)
  const { ExternalId } = await first(MEMBER)
  isSignedIn.value = TokenAccess !== ''
  holdsMember.value = isSignedIn.value || ExternalId !== ''
  return isSignedIn.value
}

const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000)

/** What the `TOKEN` row takes over from the provider's answer. */
export const tokenColumns = (answer: Token) => ({
  TokenType: answer.Token_type,
  TokenAccess: answer.Access_token,
  TokenRefresh: answer.Refresh_token,
  TokenExpireOn: inSeconds(Number(answer.Expires_in)),
  TokenRefreshExpireOn: inSeconds(answer.Refresh_token_expires_in),
})

/** Changes the `TOKEN` row, unless it is no longer the one that the change is about: the member may have signed out. */
const changeToken = (known: TOKENRec, changes: Partial<TOKENRec>): Promise<boolean> =>
  transaction(async database => {
    const token = await database.first(TOKEN)
    if (token.TokenAccess !== known.TokenAccess) return false
    await database.save(TOKEN, { ...token, ...changes })
    return true
  })

/** Has the next call renew the access token before it goes out. */
async function expireToken(): Promise<void> {
  const token = await first(TOKEN)
  if (token.TokenAccess) await changeToken(token, { TokenExpireOn: nullDate })
}

async function renew(token: TOKENRec, API: string): Promise<boolean> {
  const { Response, InstrumentationKey } = await call(RefreshToken, {
    refresh_token: token.TokenRefresh,
    IsPasswordReset: token.IsPasswordReset,
    DebugInfo: { API },
  })
  const isRenewed = Response.error === '' && Response.Access_token !== ''
  if (isRenewed) {
    if (await changeToken(token, { ...tokenColumns(Response), InstrumentationKey })) return true
    // Whoever is here now has got the cookie of who has left with this answer, and needs their own back.
    await expireToken()
    return false
  }
  // The provider has ended the sign-in. What the device holds stays until somebody signs in again.
  if (Response.error === 'invalid_grant') {
    await changeToken(token, { TokenAccess: '', TokenRefresh: '' })
    await CheckLogin()
  }
  return false
}

/** An access token that ends sooner than this is renewed before the next call. */
const margin = 60

async function mayCall(API: string): Promise<boolean> {
  const token = await first(TOKEN)
  if (!token.TokenAccess || !CheckOnline()) return false
  return token.TokenExpireOn > inSeconds(margin) || renew(token, API)
}

/**
 * Whether a call for the member may go out now; renews the access token if need be. Loads that ask
 * at the same time share one answer, for a refresh token serves only once.
 */
export const ReAuth = sharedByMember((API: string) => guarded(`User.ReAuth.${API}`, false, () => mayCall(API)))

/** Renews the sign-in now. With the answer the browser gets the member's own cookie, whosever it held. */
export async function renewSignIn(): Promise<boolean> {
  await expireToken()
  return ReAuth('SignIn')
}

/**
 * Calls the server for the signed-in member: `Authorization` is filled in, and what `callInLanguage` fills in.
 *
 *   const { TicketList } = await callAsMember('LoadTicket', Sync_Tickets, { Ticket })
 */
export async function callAsMember<I extends Attributes, O extends Attributes>(
  label: string,
  action: ServerAction<I, O>,
  inputs: Partial<RecordOf<Shape<I>>>,
): Promise<RecordOf<Shape<O>>> {
  const stay = stayWithMember(label)

  async function ask(): Promise<RecordOf<Shape<O>>> {
    if (!(await ReAuth(label))) {
      if (await CheckLogin()) throw new AppError('communication', `${label}: the sign-in could not be renewed`)
      throw new AppError('security', `${label}: nobody is signed in`)
    }
    const token = await first(TOKEN)
    // The token may be the next member's already.
    stay()
    try {
      return await callInLanguage(action, { ...inputs, Authorization: `${token.TokenType} ${token.TokenAccess}` })
    } catch (error) {
      // The server no longer takes this access token, so the next call renews it first.
      if (kindOf(error) === 'security') await changeToken(token, { TokenExpireOn: nullDate })
      throw error
    }
  }

  const answer = await ask().catch(error => {
    // Whom the server does not let in has changed nothing there, and may ask once more with a fresh token.
    if (kindOf(error) === 'security' && isSignedIn.value) return ask()
    throw error
  })
  stay()
  return answer
}
