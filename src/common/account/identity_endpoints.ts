/** What the app asks of its server about the club's identity provider. */
import { boolean, camelShape, longInteger, type RecordOf, record, shape, text } from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'

/** The provider's answer to a code or a refresh token; an empty `error` means that it was accepted. */
export const Token = camelShape({
  Access_token: text(),
  // Lifetimes are in seconds.
  Expires_in: text(),
  Expires_on: longInteger(),
  Id_token: text(),
  Id_token_expires_in: longInteger(),
  Not_before: text(),
  Profile_info: text(),
  Refresh_token: text(),
  Refresh_token_expires_in: longInteger(),
  Resource: text(),
  Token_type: text(),
  Scope: text(),
  error: text(),
})
export type Token = RecordOf<typeof Token>

export const GetSiteProperties = serverAction(
  'QMR_Common',
  'GetSiteProperties',
  {},
  { loginPolicy: text(), loginTenant: text(), ClientId: text(), loginHost: text(), loginResetPolicy: text() },
)
export type SiteProperties = RecordOf<(typeof GetSiteProperties)['outputs']>

export const PostToken = serverAction(
  'QMR_Library',
  'PostToken',
  {
    grant_type: text(),
    client_id: text(),
    redirect_uri: text(),
    scope: text(),
    code: text(),
    ContentType: text(),
    policy: text(),
    loginTenant: text(),
  },
  { Response: record(Token) },
)

export const RefreshToken = serverAction(
  'QMR_Common',
  'RefreshToken',
  // `API` names the load that found the access token expired.
  { refresh_token: text(), IsPasswordReset: boolean(), DebugInfo: record(shape({ API: text() })) },
  { Response: record(Token), InstrumentationKey: text() },
)

export const Logout = serverAction('QMR_Library', 'Logout', { loginTenant: text(), policy: text() }, {})
