/** Codes and tokens of the identity provider, and what the app's server relays to it. */
import { randomBytes } from 'node:crypto'
import { GetSiteProperties, Logout, PostToken, RefreshToken, Token } from '../../src/common/account/identity_endpoints'
import { blank } from '../../src/runtime/record'
import { answer } from '../server/answers'
import { forget } from '../server/attempts'
import { Refusal } from '../server/refusal'
import { type Member, sessions } from './members'

export const properties = {
  loginPolicy: 'B2C_1_SignUpIn',
  loginResetPolicy: 'B2C_1_PwReset',
  loginTenant: 'quelmar',
  ClientId: '5d0f3a52-7c1e-4b8e-9a36-18b2f0c94e17',
}

const second = 1000
const lastsCode = 300
const lastsAccess = 3600
const lastsRefresh = 90 * 24 * 3600

const inSeconds = (count: number) => new Date(Date.now() + count * second)
const unguessable = () => randomBytes(32).toString('base64url')

/** What a code or a refresh token stands for; each is good only under the policy that gave it. */
interface Grant {
  readonly member: Member
  readonly policy: string
  readonly stay: string
  readonly expiresOn: Date
}

const codes = new Map<string, Grant & { readonly redirect: string }>()
interface RefreshGrant extends Grant {
  readonly replaces: string | undefined
  isSpent: boolean
}

/** A refresh token that was used stays good until one that it was changed for is: the answer may have been lost. */
const refreshTokens = new Map<string, RefreshGrant>()

const stayIn = (cookie: string) => /(?:^|; )stay=([\w-]+)/.exec(cookie)?.[1]

/**
 * The cookie by which a stay can be ended. It lasts as long as the refresh token. Nobody could end the stay whose cookie
 * it replaces in a browser, so that one is over.
 */
function cookieOf(stay: string, held = ''): string {
  const replaced = stayIn(held)
  if (replaced !== stay) end(other => other.stay === replaced)
  return `stay=${stay}; Path=/; Max-Age=${lastsRefresh}; HttpOnly; SameSite=Lax`
}

/** Begins a member's stay in a browser that may hold the cookie of another: the code to exchange, and the stay's cookie. */
export function welcome(member: Member, policy: string, redirect: string, held?: string) {
  const [code, stay] = [unguessable(), unguessable()]
  codes.set(code, { member, policy, redirect, stay, expiresOn: inSeconds(lastsCode) })
  return { code, cookie: cookieOf(stay, held) }
}

/** Whose stay a cookie names: the club's own pages know a person by it who has signed in for the app. */
export const memberWith = (cookie: string): Member | undefined => {
  const stay = stayIn(cookie)
  return stay ? [...refreshTokens.values()].find(grant => grant.stay === stay)?.member : undefined
}

/** Withdraws tokens. */
function end(isOver: (grant: Pick<Grant, 'member' | 'stay'>) => boolean): void {
  for (const tokens of [codes, sessions, refreshTokens]) {
    for (const [token, grant] of tokens) if (isOver(grant)) tokens.delete(token)
  }
}

/** Ends the stay that a cookie names, with all its tokens; answers whether it names any. */
export function endStay(cookie: string): boolean {
  const ended = stayIn(cookie)
  end(({ stay }) => stay === ended)
  return ended !== undefined
}

/** Whoever knew the old password is signed out everywhere, except for the stay in which it was changed. */
export function changePassword(member: Member, password: string, authorization = ''): void {
  member.password = password
  forget(`password ${member.email}`)
  const kept = sessions.get(authorization.split(' ')[1] ?? '')?.stay
  end(grant => grant.member === member && grant.stay !== kept)
}

const refused = (error: string) => blank(Token, { error })

function tokensFor({ member, policy, stay }: Grant, replaces?: string) {
  const [access, refresh] = [unguessable(), unguessable()]
  const expiresOn = inSeconds(lastsAccess)
  sessions.set(access, { member, expiresOn, stay })
  refreshTokens.set(refresh, { member, policy, stay, replaces, isSpent: false, expiresOn: inSeconds(lastsRefresh) })
  return blank(Token, {
    Access_token: access,
    Token_type: 'Bearer',
    Expires_in: String(lastsAccess),
    Expires_on: Math.floor(expiresOn.getTime() / second),
    Refresh_token: refresh,
    Refresh_token_expires_in: lastsRefresh,
    Scope: `${properties.ClientId} offline_access`,
  })
}

/** Begins a stay on the club's own pages alone, whose tokens nobody gets. Answers its cookie. */
export function stayOnSite(member: Member): string {
  const stay = unguessable()
  tokensFor({ member, policy: properties.loginPolicy, stay, expiresOn: inSeconds(lastsRefresh) })
  return cookieOf(stay)
}

answer(GetSiteProperties, (_, { origin }) => ({ ...properties, loginHost: origin }))

answer(PostToken, (asked, caller) => {
  const { ClientId, loginTenant } = properties
  if (asked.client_id !== ClientId || asked.loginTenant !== loginTenant) return { Response: refused('invalid_client') }
  if (asked.grant_type !== 'authorization_code') return { Response: refused('unsupported_grant_type') }
  if (asked.scope !== `${ClientId}+offline_access`) return { Response: refused('invalid_scope') }
  const grant = codes.get(asked.code)
  codes.delete(asked.code)
  const isGood =
    grant && grant.expiresOn > new Date() && grant.policy === asked.policy && grant.redirect === asked.redirect_uri
  if (!isGood) return { Response: refused('invalid_grant') }
  // On a phone the pages of the sign-in may keep their cookies apart from the app's.
  caller.leave(cookieOf(grant.stay, caller.cookie))
  return { Response: tokensFor(grant) }
})

answer(RefreshToken, ({ refresh_token, IsPasswordReset }, caller) => {
  const policy = IsPasswordReset ? properties.loginResetPolicy : properties.loginPolicy
  const grant = refreshTokens.get(refresh_token)
  if (!grant || grant.expiresOn < new Date() || grant.policy !== policy) return { Response: refused('invalid_grant') }
  const { replaces, stay } = grant
  if (grant.isSpent) {
    // Somebody else has gone on with a copy. Nobody knows which of the two is the member, who can sign in again.
    end(other => other.stay === stay)
    return { Response: refused('invalid_grant') }
  }
  for (const [token, other] of refreshTokens) {
    const isOther = token !== refresh_token && replaces !== undefined
    if (isOther && (token === replaces || other.replaces === replaces)) other.isSpent = true
  }
  caller.leave(cookieOf(stay, caller.cookie))
  return { Response: tokensFor(grant, refresh_token) }
})

answer(Logout, (_, { cookie }) => {
  // Taken for done, it would leave open what the member wants to end.
  if (!endStay(cookie)) throw new Refusal(401)
  return {}
})
