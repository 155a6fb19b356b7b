import { boolean, date, dateTime, list, longInteger, type RecordOf, record, shape, text } from '../runtime/record'
import { Str_WalletVantixEvent } from './pass_records'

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
