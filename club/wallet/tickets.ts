/** Tickets for single matches. */
import { TICKET, type TICKETRec } from '../../src/core_service/tables'
import { blank } from '../../src/runtime/record'
import type { WalletSeatInfo } from '../../src/wallet/card_records'
import { inLanguage } from '../common/in_language'
import type { Member } from '../common/members'
import { cup, homeMatches, league, type Match } from '../matches/season'

interface Ticket {
  /** The member number. */
  readonly holder: string
  readonly match: Match | undefined
  readonly price: number
  readonly barcode: string
  readonly seat: WalletSeatInfo
}

const nextLeagueMatch = homeMatches(league).find(({ score }) => !score)
const cupMatch = homeMatches(cup).find(({ score }) => !score)
const stand = { Stand: 'Nascente', Door: '7', Floor: '1', Zone: 'Norte', Sector: 'N12', Row: 'Q' }

const tickets: readonly Ticket[] = [
  // For a friend, beside the seat of the season pass.
  { holder: '18442', match: nextLeagueMatch, price: 18, barcode: '8811518442150526', seat: { ...stand, Place: '15' } },
  { holder: '18442', match: cupMatch, price: 12.5, barcode: '8820318442140973', seat: { ...stand, Place: '14' } },
]

function rowOf({ match, price, barcode, seat }: Ticket, member: Member, language: string): TICKETRec[] {
  if (!match) return []
  const { ticketingId, tournament, home, away } = match
  return [
    blank(TICKET, {
      ExternalId: `${ticketingId}${barcode.slice(-4)}`,
      Value: price,
      Barcode: barcode,
      Stadium: 'Estádio da Foz',
      EventId: ticketingId,
      EventDate: match.kickOff,
      BundleId: barcode.slice(-4),
      MemberExtId: member.memberNumber,
      MemberCardId: member.memberNumber,
      TournamentExtId: tournament.id,
      TournamentName: inLanguage(tournament.name, language),
      SportRadarEventId: match.id,
      HomeTeamExtId: home.id,
      HomeTeamAbbreviation: home.shortName,
      HomeTeamOfflineURI: home.crest,
      AwayTeamExtId: away.id,
      AwayTeamAbbreviation: away.shortName,
      AwayTeamOfflineURI: away.crest,
      ...seat,
    }),
  ]
}

export const ticketsOf = (member: Member, language: string): TICKETRec[] =>
  tickets.filter(({ holder }) => holder === member.memberNumber).flatMap(ticket => rowOf(ticket, member, language))
