/** Season passes: one seat for the league matches at home, and what became of it for each. */
import { randomInt } from 'node:crypto'
import { nullDate } from '../../src/runtime/dates'
import { blank } from '../../src/runtime/record'
import type { WalletSeatInfo } from '../../src/wallet/card_records'
import { Str_WalletVantix, Str_WalletVantixEvent } from '../../src/wallet/pass_records'
import type { Member } from '../common/members'
import { homeMatches, league, type Match } from '../matches/season'
import { hasOverdueQuotas } from './cards'
import { isSold, ownersShare, seatPrice } from './sold_seats'

interface Pass {
  readonly id: number
  /** The member number. */
  readonly owner: string
  readonly ownerName: string
  readonly barcode: string
  readonly seat: WalletSeatInfo
  /** The seats of a new pass can't be lent or sold before this date. */
  readonly frozenUntil: Date
  readonly matches: readonly Match[]
  readonly overdueInstalments?: boolean
  /** Until the next season is paid. */
  inRenovation?: boolean
}

const season = homeMatches(league)
/** The second half of the season is sold as a pass of its own. It begins without spectators, after a sentence. */
const secondHalf = season.slice(-8)
const [behindClosedDoors] = secondHalf

const inDays = (days: number) => new Date(new Date().setHours(10, 0, 0, 0) + days * 24 * 60 * 60 * 1000)

const passes: readonly Pass[] = [
  {
    id: 70041,
    owner: '18442',
    ownerName: 'Inês Barrocas',
    barcode: '7004118442260714',
    seat: { Stand: 'Nascente', Door: '7', Floor: '1', Zone: 'Norte', Sector: 'N12', Row: 'Q', Place: '14' },
    frozenUntil: nullDate,
    matches: season,
  },
  {
    id: 70052,
    owner: '20917',
    ownerName: 'Tomás Quintela',
    barcode: '7005220917260388',
    seat: { Stand: 'Poente', Door: '3', Floor: '0', Zone: 'Sul', Sector: 'S04', Row: 'C', Place: '8' },
    frozenUntil: inDays(2),
    matches: season,
  },
  {
    id: 70063,
    owner: '24605',
    ownerName: 'Vasco Penedo',
    barcode: '7006324605250417',
    seat: { Stand: 'Nascente', Door: '9', Floor: '2', Zone: 'Norte', Sector: 'N21', Row: 'F', Place: '102' },
    frozenUntil: nullDate,
    matches: season,
    inRenovation: true,
  },
  {
    id: 70074,
    owner: '24605',
    ownerName: 'Vasco Penedo',
    barcode: '7007424605250533',
    seat: { Stand: 'Poente', Door: '3', Floor: '0', Zone: 'Sul', Sector: 'S04', Row: 'D', Place: '11' },
    frozenUntil: nullDate,
    matches: secondHalf,
    overdueInstalments: true,
  },
]

export const passesToRenew = ({ memberNumber }: Member): Pass[] =>
  passes.filter(({ owner, inRenovation }) => inRenovation && owner === memberNumber)

/** What became of a pass's seat for one match. */
interface Use {
  /** Loans, sales and withdrawals so far. */
  requests: number
  lentTo?: Member | undefined
  /** The receiver as the owner named them. */
  lentAs: string
  isOnSale: boolean
}

const uses = new Map<string, Use>()

function useOf(pass: Pass, match: Match): Use {
  const key = `${pass.id}/${match.ticketingId}`
  const use = uses.get(key) ?? { requests: 0, lentAs: '', isOnSale: false }
  uses.set(key, use)
  return use
}

/** A seat can be put on sale until an hour before the match. */
export const saleEnds = ({ kickOff }: Match) => new Date(kickOff.getTime() - 60 * 60 * 1000)

function eventOf(pass: Pass, match: Match, isOwner: boolean): Str_WalletVantixEvent {
  const { lentAs, isOnSale } = useOf(pass, match)
  return blank(Str_WalletVantixEvent, {
    ExternalId: match.ticketingId,
    GameExternalId: match.id,
    HomeAbbreviation: match.home.shortName,
    HomeLogo: match.home.crest,
    AwayAbbreviation: match.away.shortName,
    AwayLogo: match.away.crest,
    Sheduled: match.kickOff,
    IsUnkown: match.isTimeOpen,
    ...pass.seat,
    PlayedBehindClosedDoors: match === behindClosedDoors,
    // Who was lent a seat can only use it or give it back, and what the owner has to pay is not their business.
    ...(isOwner && {
      OverdueQuotas: hasOverdueQuotas(pass.owner),
      SecondMarketActive: true,
      SecondMarketIllegible: !hasOverdueQuotas(pass.owner),
      SecondMarketLimit: saleEnds(match),
      SecondMarketMax: seatPrice,
      SexondMarketPercentage: ownersShare,
      SecondMarketSold: isSold(pass.id, match),
      OnSecondMarket: isOnSale,
      SharringAllowed: match !== behindClosedDoors,
      FrozenUntil: pass.frozenUntil,
      TransmitedTo: lentAs,
    }),
  })
}

const codes = new Map<string, string>()

/** The gate knows a lent seat by a code of its own. */
function codeFor(receiver: Member, pass: Pass): string {
  const key = `${pass.id}/${receiver.id}`
  const code = codes.get(key) ?? `${pass.id}${randomInt(1e10, 1e11)}`
  codes.set(key, code)
  return code
}

export interface SeatOfMatch {
  readonly pass: Pass
  readonly match: Match
  readonly use: Use
}

export function seatFor(passId: number, eventId: number): SeatOfMatch | undefined {
  const pass = passes.find(({ id }) => id === passId)
  const match = pass?.matches.find(({ ticketingId }) => ticketingId === String(eventId))
  return pass && match && { pass, match, use: useOf(pass, match) }
}

/** The passes of a member, and those of others with the matches for which their seat was lent to the member. */
export function passesOf(member: Member): Str_WalletVantix[] {
  return passes.flatMap(pass => {
    const isOwner = pass.owner === member.memberNumber
    const matches = pass.matches.filter(match => isOwner || useOf(pass, match).lentTo === member)
    if (!matches.length) return []
    return blank(Str_WalletVantix, {
      ExternalId: pass.id,
      Type: 'Vantix',
      MemberNumber: pass.owner,
      MemberName: pass.ownerName,
      IsOwner: isOwner,
      InRenovation: isOwner && (pass.inRenovation ?? false),
      OverdueInstalments: isOwner && (pass.overdueInstalments ?? false),
      Barcode: isOwner ? pass.barcode : codeFor(member, pass),
      ...pass.seat,
      WalletVantixEventList: matches.map(match => eventOf(pass, match, isOwner)),
    })
  })
}
