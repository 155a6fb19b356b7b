/** A year of every loyalty card: what it was given at the partners and at the gate, and what was paid with it. */
import type { ApiV_versionGetMemberZoltenMovementsResponse } from '../../src/partners/records'
import type { Member } from '../common/members'
import { inCents, sum } from '../common/money'
import { matches } from '../matches/season'
import { quelmar } from '../matches/teams'
import { categories } from './kinds'
import { partners } from './network'

export type Movement = ApiV_versionGetMemberZoltenMovementsResponse

/** What stands on each card today. */
const balances: Readonly<Record<string, number>> = { '18442': 12.84, '20917': 3.1, '24605': 6.4 }

/** So many days ago, at an hour of the day's own. */
function daysAgo(days: number): Date {
  const now = new Date()
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - days, 10 + (days % 9), (days * 7) % 60)
}

function purchase(days: number, seed: number): Movement {
  const partner = partners[(days * 5 + seed) % 60] ?? partners[0]
  const [discount] = partner?.discounts ?? []
  const OriginalValue = inCents(4 + ((days * 13 + seed) % 47) + 0.5)
  const isDirect = discount?.kind === 'direct'
  const Discount = isDirect ? inCents(OriginalValue * 0.1) : 0
  return {
    Id: `${seed}-${days}`,
    MovimentDate: daysAgo(days),
    PartnerId: partner?.id ?? '',
    Partner: partner?.name ?? '',
    Category: categories[partner?.category ?? 0]?.name[0] ?? '',
    Local: partner?.shops[0]?.address ?? '',
    Operation: 'Compra',
    Description: discount?.condition[0] ?? '',
    OriginalValue,
    Discount,
    CreditZVKCard: isDirect ? 0 : inCents(OriginalValue * 0.02),
    PayedValue: inCents(OriginalValue - Discount),
  }
}

const ownPlaces = { PartnerId: '', Partner: '', Category: '', OriginalValue: 0, Discount: 0, PayedValue: 0 }

/** Who comes to a match finds something on the card. */
const visits = (seed: number): Movement[] =>
  matches
    .filter(({ home, kickOff }) => home === quelmar && kickOff < new Date() && kickOff > daysAgo(365))
    .map(({ away, kickOff }) => ({
      ...ownPlaces,
      Id: `${seed}-${kickOff.getTime()}`,
      MovimentDate: kickOff,
      Local: `Jogo com o ${away.shortName}`,
      Operation: 'Presença no estádio',
      Description: '',
      CreditZVKCard: 0.5,
    }))

/** From time to time, most of what has come together is spent in the club's own shop. */
function spendings(seed: number, earned: readonly Movement[]): Movement[] {
  let left = 0
  return [320, 240, 150, 80, 4].map((days, place, all) => {
    const since = all[place - 1] ?? 365
    const credits = earned.filter(({ MovimentDate }) => MovimentDate >= daysAgo(since) && MovimentDate < daysAgo(days))
    left = sum([left, ...credits.map(({ CreditZVKCard }) => CreditZVKCard)])
    const Credit = -Math.floor(left * 0.8)
    left = sum([left, Credit])
    const OriginalValue = inCents(17.5 + place * 6)
    return {
      ...ownPlaces,
      Id: `${seed}-shop-${days}`,
      MovimentDate: daysAgo(days),
      Local: 'Loja do clube',
      Operation: 'Pagamento com saldo',
      Description: '',
      OriginalValue,
      PayedValue: sum([OriginalValue, Credit]),
      CreditZVKCard: Credit,
    }
  })
}

function yearOf(memberNumber: string): readonly Movement[] {
  const seed = Number(memberNumber)
  const earned = [...Array.from({ length: 72 }, (_, turn) => purchase(1 + turn * 5, seed)), ...visits(seed)]
  const movements = [...earned, ...spendings(seed, earned)]
  const opening: Movement = {
    ...ownPlaces,
    Id: `${seed}-opening`,
    MovimentDate: daysAgo(365),
    Local: 'Cartão Zolten',
    Operation: 'Saldo transitado',
    Description: '',
    CreditZVKCard: sum([balances[memberNumber] ?? 5, ...movements.map(({ CreditZVKCard }) => -CreditZVKCard)]),
  }
  return [...movements, opening].toSorted((one, other) => other.MovimentDate.getTime() - one.MovimentDate.getTime())
}

/** Nothing for a supporter without a card. */
export const movementsOf = ({ memberNumber }: Member): readonly Movement[] => (memberNumber ? yearOf(memberNumber) : [])

/** What a year of movements comes to. */
export function totalsOf(member: Member) {
  const movements = movementsOf(member)
  const AvailableBalance = sum(movements.map(({ CreditZVKCard }) => CreditZVKCard))
  const Accumolated = sum(movements.map(({ CreditZVKCard }) => Math.max(CreditZVKCard, 0)))
  const DirectDiscount = sum(movements.map(({ Discount }) => Discount))
  const TotalSavings = sum([Accumolated, DirectDiscount])
  return { AccountingBalance: AvailableBalance, AvailableBalance, TotalSavings, Accumolated, DirectDiscount }
}
