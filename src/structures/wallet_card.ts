import type { MEMBERRec, TICKETRec, VANTIXRec } from '../core_service/tables'
import { dayText, parseDate } from '../runtime/dates'
import {
  blank,
  boolean,
  date,
  dateTime,
  list,
  longInteger,
  type RecordOf,
  record,
  shape,
  text,
} from '../runtime/record'
import { Str_WalletVantixEvent } from './season_pass'

export const WalletSeatInfo = shape({
  Door: text(),
  Floor: text(),
  Place: text(),
  Row: text(),
  Sector: text(),
  Stand: text(),
  Zone: text(),
})
export type WalletSeatInfo = RecordOf<typeof WalletSeatInfo>

/** The holder, and the code that opens the gate. */
export const WalletUserInfo = shape({
  Barcode: text(),
  Member_Card_ID: text(),
  Member_Category: text(),
  Member_Name: text(),
  Member_Number: text(),
  PhoneNumber: text(),
  Register_Date: date(),
  LastPayedQuota: dateTime(),
  inRenovation: boolean(),
  // Fees on the member card, instalments on a pass.
  IsMissingPayment: boolean(),
  // False for a pass that was lent to the member.
  isOwner: boolean(),
})
export type WalletUserInfo = RecordOf<typeof WalletUserInfo>

export const WalletVantixInfo = shape({
  // On the member card the number of the identity document.
  Event_ID: text(),
  Event_Type: text(),
  Vantix_ID: longInteger(),
  Last_Update: dateTime(),
  ExemptFromQuotas: boolean(),
})
export type WalletVantixInfo = RecordOf<typeof WalletVantixInfo>

export const WalletTicketInfo = shape({ Bundle_ID: text(), Event_ID: text(), Event_Seat_ID: text() })
export type WalletTicketInfo = RecordOf<typeof WalletTicketInfo>

export const Str_WalletGameInfo = shape({
  Away_team_ID: text(),
  Away_team_Name: text(),
  Away_team_URL: text(),
  Date: dateTime(),
  Home_team_ID: text(),
  Home_team_Name: text(),
  Home_team_URL: text(),
  Sports_Radar_Event_ID: text(),
  Stadium: text(),
  Tournament_Name: text(),
  Tournament_URL: text(),
})
export type Str_WalletGameInfo = RecordOf<typeof Str_WalletGameInfo>

/** A card of the wallet: the member card, a season pass or a ticket. */
export const Str_Wallet = shape({
  // "Card", "Ticket", or the kind of the season pass in the server's words.
  Type: text(),
  Expanded: boolean(),
  Seat_Info: record(WalletSeatInfo),
  Game_Info: record(Str_WalletGameInfo),
  User_Info: record(WalletUserInfo),
  Vantix_structure: record(WalletVantixInfo),
  Ticket_structure: record(WalletTicketInfo),
  // Of a season pass, in the order in which they are needed.
  Vantix_Games_List: list(Str_WalletVantixEvent),
})
export type Str_Wallet = RecordOf<typeof Str_Wallet>

const seatOf = ({ Door, Floor, Place, Row, Sector, Stand, Zone }: WalletSeatInfo): WalletSeatInfo => ({
  Door,
  Floor,
  Place,
  Row,
  Sector,
  Stand,
  Zone,
})

export const memberCard = (member: MEMBERRec): Str_Wallet =>
  blank(Str_Wallet, {
    Type: 'Card',
    User_Info: blank(WalletUserInfo, {
      Barcode: member.Barcode,
      Member_Card_ID: member.MemberNumber,
      Member_Category: member.MemberCategory,
      Member_Name: `${member.FirstName} ${member.LastName}`,
      Member_Number: member.MemberNumber,
      Register_Date: parseDate(dayText(member.AdmitionOn)),
      LastPayedQuota: member.LastPayedFee,
      IsMissingPayment: member.OverdueQuotas && !member.ExemptFromQuotas,
    }),
    Vantix_structure: blank(WalletVantixInfo, {
      Event_ID: member.IdentificationNumber,
      ExemptFromQuotas: member.ExemptFromQuotas,
    }),
  })

export const passCard = (pass: VANTIXRec, matches: Str_WalletVantixEvent[]): Str_Wallet =>
  blank(Str_Wallet, {
    Type: pass.Type,
    Seat_Info: seatOf(pass),
    User_Info: blank(WalletUserInfo, {
      Barcode: pass.Barcode,
      Member_Name: pass.Name,
      Member_Number: pass.MemberExtId,
      inRenovation: pass.InRenovation,
      IsMissingPayment: pass.OverdueInstalments,
      isOwner: pass.IsOwner,
    }),
    Vantix_structure: blank(WalletVantixInfo, {
      Vantix_ID: Number(pass.ExternalId) || 0,
      ExemptFromQuotas: pass.ExemptFromQuotas,
    }),
    Vantix_Games_List: matches,
  })

/** What the owner of a pass has done with its seat for a match. Lent or sold, the pass opens no gate then. */
export function seatState({ isOwner }: WalletUserInfo, match: Str_WalletVantixEvent): 'held' | 'lent' | 'sold' {
  if (match.SecondMarketSold) return 'sold'
  return isOwner && match.TransmitedTo !== '' ? 'lent' : 'held'
}

export const ticketCard = (ticket: TICKETRec): Str_Wallet =>
  blank(Str_Wallet, {
    Type: 'Ticket',
    Seat_Info: seatOf(ticket),
    Game_Info: {
      Away_team_ID: ticket.AwayTeamExtId,
      Away_team_Name: ticket.AwayTeamAbbreviation,
      Away_team_URL: ticket.AwayTeamOfflineURI,
      Date: ticket.EventDate,
      Home_team_ID: ticket.HomeTeamExtId,
      Home_team_Name: ticket.HomeTeamAbbreviation,
      Home_team_URL: ticket.HomeTeamOfflineURI,
      Sports_Radar_Event_ID: ticket.SportRadarEventId,
      Stadium: ticket.Stadium,
      Tournament_Name: ticket.TournamentName,
      Tournament_URL: ticket.TournamentURL,
    },
    User_Info: blank(WalletUserInfo, {
      Barcode: ticket.Barcode,
      Member_Card_ID: ticket.MemberCardId,
      Member_Number: ticket.MemberExtId,
    }),
    Ticket_structure: { Bundle_ID: ticket.BundleId, Event_ID: ticket.EventId, Event_Seat_ID: ticket.ExternalId },
  })
