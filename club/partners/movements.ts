/** A year of every loyalty card: what it was given at the partners and at the gate, and what was paid with it. */
import type { ApiV_versionGetMemberZoltenMovementsResponse } from '../../src/partners/records'
import { inLanguage, type Titles } from '../common/in_language'
import type { Member } from '../common/members'
import { inCents, sum } from '../common/money'
import { matches } from '../matches/season'
import { quelmar } from '../matches/teams'
import { ownersShare, seatPrice, soldSeats } from '../wallet/sold_seats'
import { categories, isTuesday, type Offer } from './kinds'
import { partners } from './network'

export type Movement = ApiV_versionGetMemberZoltenMovementsResponse

const texts = {
  purchase: ['Compra', 'Purchase', 'Compra'],
  refund: ['Devolução', 'Refund', 'Devolución'],
  visit: ['Presença no estádio', 'At the stadium', 'Presencia en el estadio'],
  payment: ['Pagamento com saldo', 'Paid with card credit', 'Pago con saldo'],
  sale: ['Lugar vendido', 'Seat sold', 'Asiento vendido'],
  opening: ['Saldo transitado', 'Balance carried over', 'Saldo anterior'],
  store: ['Loja do clube', 'Club store', 'Tienda del club'],
  match: (name: string): Titles => [`Jogo com o ${name}`, `Match against ${name}`, `Partido con el ${name}`],
} as const

/** What stands on each card today. */
const balances: Readonly<Record<string, number>> = { '18442': 12.84, '20917': 14.3, '24605': 34 }

/** The past is told from here: it stays as it was when the next day begins. */
const opened = new Date()

/** So many days before, at an hour of the day's own. */
const daysAgo = (days: number): Date =>
  new Date(opened.getFullYear(), opened.getMonth(), opened.getDate() - days, 10 + (days % 9), (days * 7) % 60)

const visited = partners.slice(0, 60)
/** Where the second costs nothing on a Tuesday: then everybody goes there. */
const givingPartners = visited.filter(({ discounts }) => discounts[0]?.kind === 'offer')

/** "2 por 1 às terças" */
function describe({ value, condition }: Offer, language: string): string {
  const when = inLanguage(condition, language)
  return `${inLanguage(value, language)} ${when.charAt(0).toLowerCase()}${when.slice(1)}`
}

function purchase(turn: number, seed: number, language: string): Movement | undefined {
  const days = 1 + turn * 2
  const MovimentDate = daysAgo(days)
  const choice = isTuesday(MovimentDate) ? givingPartners : visited
  const partner = choice[(turn * 7 + seed) % choice.length]
  const OriginalValue = inCents(4 + ((days * 13 + seed) % 47) + 0.5)
  const worthOf = ({ worth }: Offer) => inCents(worth?.(OriginalValue, MovimentDate) ?? 0)
  const used = partner?.discounts.find(discount => worthOf(discount) > 0)
  // Who gets nothing for it does not show the card.
  if (!partner || !used) return undefined
  const Discount = used.kind === 'direct' ? worthOf(used) : 0
  return {
    Id: `${seed}-${days}`,
    MovimentDate,
    PartnerId: partner.id,
    Partner: partner.name,
    Category: inLanguage(categories[partner.category]?.name ?? '', language),
    Local: partner.shops[0]?.address ?? '',
    Operation: inLanguage(texts.purchase, language),
    Description: describe(used, language),
    OriginalValue,
    Discount,
    CreditZVKCard: used.kind === 'balance' ? worthOf(used) : 0,
    PayedValue: inCents(OriginalValue - Discount),
  }
}

const ownPlaces = { PartnerId: '', Partner: '', Category: '', OriginalValue: 0, Discount: 0, PayedValue: 0 }

/** What was brought back is paid back, and its credit taken back. */
function refund(bought: Movement, language: string): Movement {
  const { OriginalValue, PayedValue, Discount, CreditZVKCard } = bought
  return {
    ...bought,
    Id: `${bought.Id}-refund`,
    MovimentDate: new Date(bought.MovimentDate.getTime() + 26 * 3_600_000),
    Operation: inLanguage(texts.refund, language),
    Description: '',
    OriginalValue: -OriginalValue,
    PayedValue: -PayedValue,
    Discount: -Discount,
    CreditZVKCard: -CreditZVKCard,
  }
}

/** Who comes to a match finds something on the card. */
const visits = (seed: number, language: string): Movement[] =>
  matches
    .filter(({ home, kickOff }) => home === quelmar && kickOff < opened && kickOff > daysAgo(365))
    .map(({ away, kickOff }) => ({
      ...ownPlaces,
      Id: `${seed}-${kickOff.getTime()}`,
      MovimentDate: kickOff,
      Local: inLanguage(texts.match(away.shortName), language),
      Operation: inLanguage(texts.visit, language),
      Description: '',
      CreditZVKCard: 0.5,
    }))

/** What the club has sold of the member's season pass. */
const sales = (memberNumber: string, language: string): Movement[] =>
  soldSeats
    .filter(({ owner }) => owner === memberNumber)
    .map(({ passId, match }) => ({
      ...ownPlaces,
      Id: `${passId}-${match.ticketingId}`,
      MovimentDate: daysAgo(1),
      Local: inLanguage(texts.match(match.away.shortName), language),
      Operation: inLanguage(texts.sale, language),
      Description: '',
      CreditZVKCard: inCents((seatPrice * ownersShare) / 100),
    }))

/** From time to time, most of what has come together is spent in the club's own shop. */
function spendings(seed: number, earned: readonly Movement[], language: string): Movement[] {
  let left = 0
  return [320, 240, 150, 80, 4].map((days, place, all) => {
    const since = all[place - 1] ?? 365
    const credits = earned.filter(({ MovimentDate }) => MovimentDate >= daysAgo(since) && MovimentDate < daysAgo(days))
    left = sum([left, ...credits.map(({ CreditZVKCard }) => CreditZVKCard)])
    const Credit = -Math.floor(left * 0.8)
    left = sum([left, Credit])
    const OriginalValue = inCents(26.5 + place * 7)
    return {
      ...ownPlaces,
      Id: `${seed}-shop-${days}`,
      MovimentDate: daysAgo(days),
      Local: inLanguage(texts.store, language),
      Operation: inLanguage(texts.payment, language),
      Description: '',
      OriginalValue,
      PayedValue: sum([OriginalValue, Credit]),
      CreditZVKCard: Credit,
    }
  })
}

/** In how many purchases' time one was brought back. */
const refunded = 3

function yearOf(memberNumber: string, language: string): readonly Movement[] {
  const seed = Number(memberNumber)
  const purchases = Array.from({ length: 180 }, (_, turn) => purchase(turn, seed, language) ?? []).flat()
  // Nobody brings back what came with a gift.
  const returnable = purchases.filter(({ Discount, CreditZVKCard }) => Discount + CreditZVKCard > 0)
  const returned = returnable.slice(refunded, refunded + 1).map(bought => refund(bought, language))
  const earned = [...purchases, ...returned, ...visits(seed, language)]
  const movements = [...earned, ...spendings(seed, earned, language), ...sales(memberNumber, language)]
  const opening: Movement = {
    ...ownPlaces,
    Id: `${seed}-opening`,
    MovimentDate: daysAgo(365),
    Local: 'Cartão Zolten',
    Operation: inLanguage(texts.opening, language),
    Description: '',
    CreditZVKCard: sum([balances[memberNumber] ?? 5, ...movements.map(({ CreditZVKCard }) => -CreditZVKCard)]),
  }
  return [...movements, opening].toSorted((one, other) => other.MovimentDate.getTime() - one.MovimentDate.getTime())
}

/** Nothing for a supporter without a card. */
export const movementsOf = ({ memberNumber }: Member, language = 'pt-PT'): readonly Movement[] =>
  memberNumber ? yearOf(memberNumber, language) : []

/** What a year of movements comes to. */
export function totalsOf(member: Member) {
  const movements = movementsOf(member)
  const AvailableBalance = sum(movements.map(({ CreditZVKCard }) => CreditZVKCard))
  // What was paid with the card was saved all the same; what was paid back was not.
  const given = movements.filter(({ CreditZVKCard, PayedValue }) => CreditZVKCard > 0 || PayedValue < 0)
  const Accumolated = sum(given.map(({ CreditZVKCard }) => CreditZVKCard))
  const DirectDiscount = sum(movements.map(({ Discount }) => Discount))
  const TotalSavings = sum([Accumolated, DirectDiscount])
  return { AccountingBalance: AvailableBalance, AvailableBalance, TotalSavings, Accumolated, DirectDiscount }
}
