/** The server's actions that nothing calls yet. What the app asks stands in `common/endpoints.ts` and `account`. */
import {
  binary,
  boolean,
  camelShape,
  dateTime,
  integer,
  list,
  longInteger,
  record,
  shape,
  text,
} from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'
import { ApiV_versionUsersMeEnrollPut, MemberInfo, OperationResult } from '../account/endpoints'
import { Token } from '../account/identity_endpoints'
import { memberInputs } from '../endpoints'
import { callAsMember } from '../sign_in'

/** A subscription to a newsletter, as the account keeps it. */
export const Newsletter = camelShape({
  UserId: text(),
  Email: text(),
  NewsletterId: text(),
  DateSubscribed: dateTime(),
  DateUnsubscribed: dateTime(),
  EmailHash: text(),
  Status: longInteger(),
})

/** A file that the member has handed in. */
export const Document = camelShape({
  UserId: text(),
  DocumentId: text(),
  Url: text(),
  State: text(),
  // As the club writes them.
  DateCreated: text(),
  DateApproved: text(),
  ContentType: text(),
  UploadFilename: text(),
})

/** The signed-in member's membership, as `API_GetMemberinfo` tells it. */
export const ApiV_versionMembersMeGet = serverAction('QMR_Library', 'ApiV_versionMembersMeGet', memberInputs, {
  Response: record(MemberInfo),
})

export const ApiV_versionUsersMePhotourlGet = serverAction(
  'QMR_Library',
  'ApiV_versionUsersMePhotourlGet',
  { ...memberInputs, Log: text() },
  { Response: text() },
)

/** The same as the provider itself takes it. Nothing asks for it: the app's server knows all but the token. */
export const RefreshTokenAtProvider = serverAction(
  'QMR_Library',
  'RefreshToken',
  {
    grant_type: text(),
    client_id: text(),
    redirect_uri: text(),
    scope: text(),
    refresh_token: text(),
    ContentType: text(),
    policy: text(),
    loginTenant: text(),
  },
  { Response: record(Token) },
)

/** The key under which the server keeps its telemetry of the app. */
export const GetInstrumentationKey = serverAction('QMR_Common', 'GetInstrumentationKey', {}, { Key: text() })

/** Links a membership to the account, and answers in texts. */
export async function PostMember(ExternalId: string, IdentificationNumber: string) {
  const { Response } = await callAsMember('PostMember', ApiV_versionUsersMeEnrollPut, {
    memberId: ExternalId,
    documentId: IdentificationNumber,
  })
  const { success: IsSuccess, errorMessage: ErrorMsg, errorCode } = Response
  return { IsSuccess, ErrorMsg, ErrorCode: IsSuccess ? '' : String(errorCode) }
}

/** Fetches a picture for the device, from the club's own addresses only. */
export const GetBinaryFromURL = serverAction(
  'QMR_Common',
  'GetBinaryFromURL',
  { URL: text() },
  { Response: binary(), IsSuccess: boolean() },
)

/** An answer of another site as it came. */
export const HTTPHeader2 = shape({ Name: text(), Value: text() })
export const HTTPResponse = shape({
  StatusCode: integer(),
  StatusLine: text(),
  Headers: list(HTTPHeader2),
  ResponseText: text(),
  ResponseBinary: binary(),
})

/** Fetches a page for the device, from the club's own addresses only. */
export const GetRequest_Submit = serverAction(
  'QMR_Common',
  'GetRequest_Submit',
  { URL: text(), Arguments: text(), Timeout: integer(), KeepAlive: boolean() },
  { TextContent: text(), BinaryContent: binary(), BinaryContentType: text() },
)

/** Measures a picture, in pixels. */
export const Identify = serverAction(
  'QMR_Common',
  'Identify',
  { SourceContent: binary() },
  { Width: integer(), Height: integer() },
)

/** Makes a picture fit into a frame. */
export const Resize = serverAction(
  'QMR_Common',
  'Resize',
  { SourceContent: binary(), MaxWidth: integer(), MaxHeight: integer() },
  { NewContent: binary() },
)

/** The name of the server that answers, where the club has several. */
export const ReturnServer = serverAction('QMR_Common', 'ReturnServer', {}, { ServerAlias: text() })

export const BinaryToBase64 = serverAction('QMR_Patterns', 'BinaryToBase64', { Binary: binary() }, { Base64: text() })

/** The number that the club's test messages go to. */
export const TestPhoneNumber = serverAction('QMR_Common', 'TestPhoneNumber', {}, { PhoneNumber: longInteger() })

/** Opens an account for whoever has signed in at the provider. */
export const ApiV_versionUsersMePost = serverAction('QMR_Library', 'ApiV_versionUsersMePost', memberInputs, {
  Response: record(OperationResult),
})
