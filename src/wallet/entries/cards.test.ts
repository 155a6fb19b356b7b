import { describe, expect, it } from 'vitest'
import { MEMBER, TICKET } from '../../core_service/tables'
import { isNullDate } from '../../runtime/dates'
import { blank, fromJson } from '../../runtime/record'
import { passRow } from '../pass/rows'
import { Str_WalletVantix } from '../pass_records'
import { memberCard, passCard, ticketCard } from './cards'

describe('the member card', () => {
  const member = blank(MEMBER, {
    FirstName: 'Rita',
    LastName: 'Lopes',
    MemberNumber: '1204',
    AdmitionOn: new Date(2019, 7, 3),
    OverdueQuotas: true,
  })

  it('shows the number, the whole name and the day of admission', () => {
    expect(memberCard(member)).toMatchObject({
      Type: 'Card',
      User_Info: { Member_Name: 'Rita Lopes', Member_Number: '1204', Register_Date: new Date(2019, 7, 3) },
    })
    expect(isNullDate(memberCard(blank(MEMBER)).User_Info.Register_Date)).toBe(true)
  })

  it('asks for overdue fees only whoever has to pay them', () => {
    expect(memberCard(member).User_Info.IsMissingPayment).toBe(true)
    expect(memberCard({ ...member, ExemptFromQuotas: true }).User_Info.IsMissingPayment).toBe(false)
  })
})

it('brings a season pass from the server through its row to its card', () => {
  const pass = fromJson(Str_WalletVantix, {
    ticketId: 812,
    ticketType: 'Vantix Gold',
    memberNumber: '1204',
    memberName: 'Rita Lopes',
    isOwner: true,
    overdueInstalments: true,
    barcode: 'Q812',
    door: '7',
    place: '14',
    WalletVantixEventList: [{ ExternalId: '90', PlayedBehindClosedDoors: true }],
  })
  const row = passRow(pass)
  expect(row).toMatchObject({ Id: 0, ExternalId: '812', MemberExtId: '1204', Name: 'Rita Lopes' })
  expect(passCard(row, pass.WalletVantixEventList)).toMatchObject({
    Type: 'Vantix Gold',
    Seat_Info: { Door: '7', Place: '14', Zone: '' },
    User_Info: {
      Barcode: 'Q812',
      Member_Name: 'Rita Lopes',
      Member_Number: '1204',
      IsMissingPayment: true,
      isOwner: true,
    },
    Vantix_structure: { Vantix_ID: 812, ExemptFromQuotas: false },
    Vantix_Games_List: [{ ExternalId: '90', PlayedBehindClosedDoors: true }],
  })
})

it('tells the two teams and the two ids of a ticket apart', () => {
  const ticket = blank(TICKET, {
    ExternalId: 'seat-5',
    EventId: 'event-9',
    HomeTeamAbbreviation: 'QMR',
    AwayTeamAbbreviation: 'VIL',
    Sector: 'B',
  })
  expect(ticketCard(ticket)).toMatchObject({
    Type: 'Ticket',
    Seat_Info: { Sector: 'B' },
    Game_Info: { Home_team_Name: 'QMR', Away_team_Name: 'VIL' },
    Ticket_structure: { Event_ID: 'event-9', Event_Seat_ID: 'seat-5' },
  })
})
