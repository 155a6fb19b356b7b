/** The server's actions behind the common services. */
import { binary, boolean, integer, list, longInteger, shape, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'

/** What a question in a member's name takes; the call fills it in. */
export const memberInputs = { version: text(), Authorization: text() }

export const URLProperty = serverAction(
  'QMR_Common',
  'URLProperty',
  {},
  { URLWithoutLanguage: text(), IsProd: boolean(), IsStg: boolean() },
)

/** Fetches a picture for the device, from the club's own addresses only. */
export const GetBinaryFromURL = serverAction(
  'QMR_Common',
  'GetBinaryFromURL',
  { URL: text() },
  { Response: binary(), IsSuccess: boolean() },
)

/** Where page views are counted; empty where nobody counts them. */
export const GetPageViewAddress = serverAction('QMR_Common', 'GetPageViewAddress', {}, { Address: text() })

/** Fetches a team's logo, from the same addresses. */
export const Sync_TeamLogoBinary = serverAction(
  'QMR_Patterns/Game/TeamLogo',
  'Sync_TeamLogoBinary',
  { URL: text(), TeamAbbreviation: text() },
  { Binary: binary(), IsSucess: boolean(), ErrorMsg: text() },
)

export const GetMinAppBuild = serverAction('QMR', 'GetMinAppBuild', {}, { MinVersionApp: text() })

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
