/** The server's actions behind the common services. */
import { binary, boolean, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'

/** What a question in a member's name takes; the call fills it in. */
export const memberInputs = { version: text(), Authorization: text() }

export const URLProperty = serverAction(
  'QMR_Common',
  'URLProperty',
  {},
  { URLWithoutLanguage: text(), IsProd: boolean(), IsStg: boolean() },
)

/** Where page views are counted; empty where nobody counts them. */
export const GetPageViewAddress = serverAction('QMR_Common', 'GetPageViewAddress', {}, { Address: text() })

/** Fetches a team's logo for the device, from the club's own addresses only. */
export const Sync_TeamLogoBinary = serverAction(
  'QMR_Patterns/Game/TeamLogo',
  'Sync_TeamLogoBinary',
  { URL: text(), TeamAbbreviation: text() },
  { Binary: binary(), IsSucess: boolean(), ErrorMsg: text() },
)

export const GetMinAppBuild = serverAction('QMR', 'GetMinAppBuild', {}, { MinVersionApp: text() })
