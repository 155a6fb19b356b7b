/** What the wallet asks of the server. */
import { memberInputs } from '../common/endpoints'
import { CONTACT, MEMBER, MEMBERBALANCE, TICKET, VANTIX, VANTIXEVENT } from '../core_service/tables'
import { boolean, camelShape, integer, list, longInteger, named, record, shape, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { Str_WalletVantix } from './pass_records'

/** Only an answer that says so is a success; one that lacks the word is not. */
const outcome = { IsSucess: boolean(), ErrorMsg: text() }

/** Passes and tickets are sent as the device holds them; `HasDiff` tells that the member's are others now. */
export const Sync_Vantix = serverAction(
  'QMR_Common',
  'Sync_Vantix',
  { ...memberInputs, Vantix: list(VANTIX), VantixEvent: list(VANTIXEVENT) },
  { ...outcome, VantixList: list(Str_WalletVantix), HasDiff: boolean() },
)

export const Sync_Tickets = serverAction(
  'QMR_Common',
  'Sync_Tickets',
  { ...memberInputs, Language: text(), Ticket: list(TICKET) },
  { ...outcome, TicketList: list(TICKET), HasDiff: boolean() },
)

export const Sync_MemberInfo = serverAction('QMR_Common', 'Sync_MemberInfo', memberInputs, {
  ...outcome,
  MemberInfo: record(MEMBER),
  Contact: record(CONTACT),
  IsMember: boolean(),
})

export const Sync_MemberBalance = serverAction(
  'QMR_Common',
  'Sync_MemberBalance',
  { ...memberInputs, memberNumber: text(), idNumber: text() },
  { ...outcome, MemberBalance: record(MEMBERBALANCE) },
)

/** Which phone numbers belong to users of the app. */
export const Sync_IsContactRegister = serverAction(
  'QMR_Common',
  'Sync_IsContactRegister',
  {
    ...memberInputs,
    maxNumbers: integer(),
    Request: list(shape({ PhoneNumber: named('item1', text()), Prefixo: named('item2', text()) })),
  },
  { ...outcome, Response: list(text()) },
)

/** The two forms in which the club answers a pass operation; a refusal says why, in words for the member. */
export const answered = { Response: record(camelShape({ Success: boolean(), ErrorMsg: named('error', text()) })) }
export const answeredWithCode = {
  Response: record(
    camelShape({
      Success: boolean(),
      ErrorMsg: named('errorMessage', text()),
      ErrorCode: longInteger(),
      ErrorParameters: list(text()),
    }),
  ),
}

/** How often a member may lend, sell or take back the seat of a match. */
export const mostRequests = 2

/** The `ErrorCode` of a match for which that has been done. */
export const limitReached = 429

export const ApiV_VantixShare = serverAction(
  'QMR_Patterns',
  'ApiV_VantixShare',
  { ...memberInputs, vantixID: integer(), eventID: integer(), identifier: text() },
  answered,
)

export const ApiV_VantixShareByTlm = serverAction(
  'QMR_Patterns',
  'ApiV_VantixShareByTlm',
  { ...memberInputs, vantixID: text(), eventID: text(), phone: text() },
  answeredWithCode,
)

export const ApiV_VantixRecall = serverAction(
  'QMR_Patterns',
  'ApiV_VantixRecall',
  { ...memberInputs, vantixID: integer(), eventID: integer() },
  answered,
)

export const ApiV_VantixRelease = serverAction(
  'QMR_Patterns',
  'ApiV_VantixRelease',
  { ...memberInputs, vantixId: integer(), eventId: integer() },
  answeredWithCode,
)

export const resale = { ...memberInputs, titleId: longInteger(), eventId: longInteger() }

export const ApiV_AddSecondaryMarket = serverAction('QMR_Patterns', 'ApiV_AddSecondaryMarket', resale, answeredWithCode)

export const ApiV_CancelSecondaryMarket = serverAction(
  'QMR_Patterns',
  'ApiV_CancelSecondaryMarket',
  resale,
  answeredWithCode,
)

/** Answers "OK" when the message is on its way. */
export const ApiV_SendSMS = serverAction(
  'QMR_Patterns',
  'ApiV_SendSMS',
  { ...memberInputs, number: text(), message: text() },
  { Response: text() },
)
