/** What the wallet asks of the server. */
import { memberInputs } from '../common/endpoints'
import { CONTACT, MEMBER, MEMBERBALANCE, TICKET, VANTIX, VANTIXEVENT } from '../core_service/tables'
import {
  boolean,
  dateTime,
  integer,
  list,
  longInteger,
  named,
  type RecordOf,
  record,
  shape,
  text,
} from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { Str_WalletVantix } from '../structures/season_pass'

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

const Success = named('success', boolean())

/** The two forms in which the club answers a pass operation; a refusal says why, in words for the member. */
const answered = { Response: record(shape({ Success, ErrorMsg: named('error', text()) })) }
const answeredWithCode = {
  Response: record(
    shape({ Success, ErrorMsg: named('errorMessage', text()), ErrorCode: named('errorCode', longInteger()) }),
  ),
}

/** The `ErrorCode` of a match whose seat has changed hands as often as it may. */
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

const resale = { ...memberInputs, titleId: longInteger(), eventId: longInteger() }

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

/** Tickets as the ticketing system lists them. */
export const Api_TicketingGet = serverAction('QMR_Library', 'Api_TicketingGet', memberInputs, {
  Response: list(TICKET),
})

/** The club's own interface to the passes. Its pass operations are those above under other names. */
/** One side of a match; `Qualifier` is "home", in any case, or something else. */
export const TeamItem2 = shape({
  ExternalId: named('externalId', text()),
  Abbreviation: named('abbreviation', text()),
  Logo: named('logo', text()),
  Qualifier: named('qualifier', text()),
  logoOffline: text(),
})
const Competition = shape({ Id: named('id', text()), Designation: named('designation', text()) })

/** One match of a pass; `Id` is its event at the ticketing system. */
export const EventItem = shape({
  Id: named('id', longInteger()),
  Sheduled: named('sheduled', dateTime()),
  Teams: named('teams', list(TeamItem2)),
  Competition: named('competition', record(Competition)),
})
export type EventItem = RecordOf<typeof EventItem>

const MbPaymentRefItem = shape({ Entity: named('entity', text()), Reference: named('reference', text()) })

/** One instalment of a pass's price. */
export const InstalmentItem = shape({
  InstalmentNum: named('instalmentNum', longInteger()),
  Value: named('value', longInteger()),
  IsPayed: named('isPayed', boolean()),
  DatePayed: named('datePayed', dateTime()),
  PayedBy: named('payedBy', text()),
  MbPaymentRefs: named('mbPaymentRefs', list(MbPaymentRefItem)),
})

export const VantixRec = shape({
  TicketId: named('ticketId', longInteger()),
  TicketType: named('ticketType', text()),
  TicketTypeId: named('ticketTypeId', longInteger()),
  MemberNumber: named('memberNumber', text()),
  MemberName: named('memberName', text()),
  IsOwner: named('isOwner', boolean()),
  InRenovation: named('inRenovation', boolean()),
  Door: named('door', text()),
  Barcode: named('barcode', text()),
  Stand: named('stand', text()),
  Floor: named('floor', text()),
  Zone: named('zone', text()),
  Sector: named('sector', text()),
  Row: named('row', text()),
  Place: named('place', text()),
  SeasonName: named('seasonName', text()),
  OverdueInstalments: named('overdueInstalments', boolean()),
  Instalments: named('instalments', list(InstalmentItem)),
  Events: named('events', list(EventItem)),
})
export type VantixRec = RecordOf<typeof VantixRec>

export const ApiV_versionUsersMeVantixGet = serverAction('QMR_Library', 'ApiV_versionUsersMeVantixGet', memberInputs, {
  Response: list(VantixRec),
})

export const ApiV_versionMembersMeVantixByVantixIDSharePost = serverAction(
  'QMR_Library',
  'ApiV_versionMembersMeVantixByVantixIDSharePost',
  { vantixID: integer(), eventID: integer(), ...memberInputs, identifier: text() },
  answered,
)

export const ApiV_versionMembersMeVantixByVantixIDRecallPost = serverAction(
  'QMR_Library',
  'ApiV_versionMembersMeVantixByVantixIDRecallPost',
  { vantixID: integer(), eventID: integer(), ...memberInputs },
  answered,
)

export const ApiV_versionUsersMeVantixReleaseGet = serverAction(
  'QMR_Library',
  'ApiV_versionUsersMeVantixReleaseGet',
  { vantixId: integer(), eventId: integer(), ...memberInputs },
  answeredWithCode,
)

export const ApiV_versionPostAddSecondaryMarket = serverAction(
  'QMR_Library',
  'ApiV_versionPostAddSecondaryMarket',
  resale,
  answeredWithCode,
)

export const ApiV_versionPostCancelSecondaryMarket = serverAction(
  'QMR_Library',
  'ApiV_versionPostCancelSecondaryMarket',
  resale,
  answeredWithCode,
)

export const ApiV_versionPostSendSMS = serverAction(
  'QMR_Library',
  'ApiV_versionPostSendSMS',
  { ...memberInputs, number: text(), message: text() },
  { Response: text() },
)
