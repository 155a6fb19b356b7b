import { boolean, date, dateTime, decimal, type RecordOf, text } from '../../runtime/record'
import { entity, key, reference } from '../entity'

const seat = {
  Stand: text(),
  Door: text(),
  Floor: text(),
  Zone: text(),
  Sector: text(),
  Row: text(),
  Place: text(),
}

/** The member's season passes. */
export const VANTIX = entity('VANTIX', {
  Id: key(),
  ExternalId: text(),
  // The number and the name of the holder.
  MemberExtId: text(),
  Name: text(),
  Type: text(),
  InRenovation: boolean(),
  LastPayedInstalment: date(),
  OverdueInstalments: boolean(),
  OuverdueValues: decimal(),
  // False for a pass that was lent to the member.
  IsOwner: boolean(),
  Barcode: text(),
  ...seat,
  ExemptFromQuotas: boolean(),
})
export type VANTIXRec = RecordOf<typeof VANTIX>

/** The matches of each season pass, with the seat and what became of it. */
export const VANTIXEVENT = entity('VANTIXEVENT', {
  Id: key(),
  // The match's event at the ticketing system, as in LASTEST.TicketingId.
  ExternalId: text(),
  SecondMarketActive: boolean(),
  SecondMarketSold: boolean(),
  OnSecondMarket: boolean(),
  SecondMarketLimit: dateTime(),
  SecondMarketMax: decimal(),
  // True when the seat may be put on sale, whatever the name says.
  SecondMarketIllegible: boolean(),
  SexondMarketPercentage: decimal(),
  SharringAllowed: boolean(),
  FrozenUntil: dateTime(),
  // Empty while the seat is the member's own to use.
  TransmitedTo: text(),
  HomeAbbreviation: text(),
  HomeLogo: text(),
  AwayAbbreviation: text(),
  AwayLogo: text(),
  Sheduled: dateTime(),
  IsUnkown: boolean(),
  // The ExternalId of the pass.
  VantixExternalId: text(),
  GameExternalId: text(),
  MemberExtId: text(),
  ...seat,
  overdueQuotas: boolean(),
  IsPlayedBehindClosedDoors: boolean(),
})
export type VANTIXEVENTRec = RecordOf<typeof VANTIXEVENT>

/** The member's tickets for single matches. */
export const TICKET = entity('TICKET', {
  Id: key(),
  // The seat at the event.
  ExternalId: text(),
  Value: decimal(),
  Barcode: text(),
  Stadium: text(),
  EventId: text(),
  EventDate: dateTime(),
  BundleId: text(),
  MemberExtId: text(),
  MemberCardId: text(),
  Vanue: text(),
  TournamentExtId: text(),
  TournamentName: text(),
  TournamentURL: text(),
  TournamentOfflineURI: text(),
  TournamerntOfflineURL: text(),
  SportRadarEventId: text(),
  AwayTeamExtId: text(),
  AwayTeamAbbreviation: text(),
  AwayTeamOfflineURI: text(),
  AwayTeamOfflineURL: text(),
  HomeTeamExtId: text(),
  HomeTeamAbbreviation: text(),
  HomeTeamOfflineURI: text(),
  HomeTeamOfflineURL: text(),
  ...seat,
})
export type TICKETRec = RecordOf<typeof TICKET>

/** What the member's loyalty card holds and has saved. */
export const MEMBERBALANCE = entity('MEMBERBALANCE', {
  Id: key(),
  MemberExtId: text(),
  AccountingBalance: decimal(),
  AvailableBalance: decimal(),
  TotalSavings: decimal(),
  Accumolated: decimal(),
  DirectDiscount: decimal(),
})
export type MEMBERBALANCERec = RecordOf<typeof MEMBERBALANCE>

/** The movements of the loyalty card. */
export const MOVEMENT = entity('MOVEMENT', {
  Id: key(),
  ExternalId: text(),
  MovimentDate: dateTime(),
  Local: text(),
  PartnerId: reference(),
  CategoryId: reference(),
  Discount: decimal(),
  CreditZVKCard: decimal(),
  Operation: text(),
  OriginalValue: decimal(),
  PayedValue: decimal(),
  Description: text(),
})
export type MOVEMENTRec = RecordOf<typeof MOVEMENT>
