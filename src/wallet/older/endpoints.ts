/**
 * The server's actions for the wallet that nothing calls yet: tickets as the ticketing system lists them, and the club's own
 * interface to the passes. What the app asks stands in `wallet/endpoints.ts`, the pass operations under other names.
 */
import { memberInputs } from '../../common/endpoints'
import { TICKET } from '../../core_service/tables'
import {
  boolean,
  camelShape,
  dateTime,
  integer,
  list,
  longInteger,
  type RecordOf,
  record,
  text,
} from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'
import { answered, answeredWithCode, resale } from '../endpoints'

/** Tickets as the ticketing system lists them. */
export const Api_TicketingGet = serverAction('QMR_Library', 'Api_TicketingGet', memberInputs, {
  Response: list(TICKET),
})

/** One side of a match; `Qualifier` is "home", in any case, or something else. */
export const TeamItem2 = camelShape({
  ExternalId: text(),
  Abbreviation: text(),
  Logo: text(),
  Qualifier: text(),
  logoOffline: text(),
})
const Competition = camelShape({ Id: text(), Designation: text() })

/** One match of a pass; `Id` is its event at the ticketing system. */
export const EventItem = camelShape({
  Id: longInteger(),
  Sheduled: dateTime(),
  Teams: list(TeamItem2),
  Competition: record(Competition),
})
export type EventItem = RecordOf<typeof EventItem>

const MbPaymentRefItem = camelShape({ Entity: text(), Reference: text() })

/** One instalment of a pass's price. */
export const InstalmentItem = camelShape({
  InstalmentNum: longInteger(),
  Value: longInteger(),
  IsPayed: boolean(),
  DatePayed: dateTime(),
  PayedBy: text(),
  MbPaymentRefs: list(MbPaymentRefItem),
})

export const VantixRec = camelShape({
  TicketId: longInteger(),
  TicketType: text(),
  TicketTypeId: longInteger(),
  MemberNumber: text(),
  MemberName: text(),
  IsOwner: boolean(),
  InRenovation: boolean(),
  Door: text(),
  Barcode: text(),
  Stand: text(),
  Floor: text(),
  Zone: text(),
  Sector: text(),
  Row: text(),
  Place: text(),
  SeasonName: text(),
  OverdueInstalments: boolean(),
  Instalments: list(InstalmentItem),
  Events: list(EventItem),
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
