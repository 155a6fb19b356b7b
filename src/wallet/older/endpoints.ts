/**
 * The server's actions for the wallet that nothing calls yet: tickets as the ticketing system lists them, and the club's own
 * interface to the passes. What the app asks stands in `wallet/endpoints.ts`, the pass operations under other names.
 */
import { memberInputs } from '../../common/endpoints'
import { TICKET } from '../../core_service/tables'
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
} from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'
import { answered, answeredWithCode, resale } from '../endpoints'

/** Tickets as the ticketing system lists them. */
export const Api_TicketingGet = serverAction('QMR_Library', 'Api_TicketingGet', memberInputs, {
  Response: list(TICKET),
})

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
