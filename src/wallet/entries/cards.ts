/** What the wallet's cards are made of: the member, the season passes and the tickets of the local tables. */
import type { MEMBERRec, TICKETRec, VANTIXRec } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { Str_Wallet, type WalletSeatInfo, WalletUserInfo, WalletVantixInfo } from '../card_records'
import type { Str_WalletVantixEvent } from '../pass_records'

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
      Register_Date: member.AdmitionOn,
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
