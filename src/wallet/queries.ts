/** What the wallet's screens read from the local tables. */

import { played } from '../common/match_day'
import { holds } from '../common/search'
import { compute, remembered, select, sql } from '../core_service/query'
import {
  CONTACTFREQUENT,
  CONTACTREGISTER,
  CONTACTUSER,
  LASTEST,
  MEMBERBALANCE,
  STATE,
  TICKET,
  VANTIX,
  VANTIXEVENT,
  type VANTIXEVENTRec,
  type VANTIXRec,
} from '../core_service/tables'
import { isNullDate, nullDate } from '../runtime/dates'
import { text } from '../runtime/record'
import type { Str_Wallet } from './card_records'
import { FrequentContactRow, PhoneContactRow } from './contact_records'
import { passCard } from './entries/cards'
import { seatState } from './market/seat_state'
import { matchOfPass } from './pass/rows'

export const balance = remembered('wallet-balance', select(MEMBERBALANCE, sql`limit 1`))

/** The member's own before those lent to the member, each kind in the club's order. */
export const passes = remembered(
  'wallet-passes',
  select(VANTIX, sql`order by ${VANTIX.IsOwner} desc, ${VANTIX.Id} limit 50`),
)

/** What is needed next comes first, what is over last: only the first rows are remembered for the next start. */
const byNeed = (date: typeof TICKET.EventDate) => sql`order by ${date} < datetime('now', '-1 day'), ${date}`

/** The matches of all season passes. */
export const matches = remembered('wallet-matches', select(VANTIXEVENT, byNeed(VANTIXEVENT.Sheduled)))

export const tickets = remembered('wallet-tickets', select(TICKET, sql`${byNeed(TICKET.EventDate)}, ${TICKET.Id}`))

/** The matches that the phone knows to be over, by their event at the ticketing system. */
export const overMatches = compute(
  { EventId: text() },
  sql`select ${LASTEST.TicketingId} from ${LASTEST} where ${LASTEST.StateId} in ${[STATE.ended, STATE.closed]}`,
)

/**
 * Orders what belongs to matches by when it is needed: what is being played or comes next, last what has no date yet.
 * What is over is left out.
 *
 *   const [next] = coming(useLive(tickets).rows, ticket => ticket.EventDate)
 */
export function coming<T>(rows: readonly T[], dateOf: (row: T) => Date, now = new Date()): T[] {
  const order = (row: T) => (isNullDate(dateOf(row)) ? Number.MAX_VALUE : dateOf(row).getTime())
  return rows.filter(row => order(row) >= now.getTime() - played).sort((one, other) => order(one) - order(other))
}

/** When a pass opens the gate next. */
export const opensOn = ({ User_Info, Vantix_Games_List }: Str_Wallet): Date =>
  Vantix_Games_List.find(match => seatState(User_Info, match) === 'held')?.Sheduled ?? nullDate

/** The season passes with their matches to come, the one that opens the gate next first. A lent one goes with its match. */
export function passCards(passes: readonly VANTIXRec[], matches: readonly VANTIXEVENTRec[]): Str_Wallet[] {
  const cards = passes.map(pass => {
    const ofPass = matches.filter(({ VantixExternalId }) => VantixExternalId === pass.ExternalId)
    return passCard(pass, coming(ofPass, ({ Sheduled }) => Sheduled).map(matchOfPass))
  })
  const useful = cards.filter(({ User_Info, Vantix_Games_List }) => User_Info.isOwner || Vantix_Games_List.length > 0)
  return coming(useful, opensOn)
}

/** Phone numbers that a seat was lent to, the latest first. */
export const frequentContacts = compute(
  FrequentContactRow.attributes,
  sql`select distinct ${CONTACTUSER.Name}, ${CONTACTUSER.Number}, ${CONTACTFREQUENT.TimeShare}, ${CONTACTREGISTER.Id} is not null
    from ${CONTACTFREQUENT}
    join ${CONTACTUSER} on ${CONTACTUSER.Number} = ${CONTACTFREQUENT.Id}
    left join ${CONTACTREGISTER} on ${CONTACTREGISTER.Id} = ${CONTACTFREQUENT.Id}
    order by ${CONTACTFREQUENT.TimeShare} desc`,
)

export const phoneContacts = compute(
  PhoneContactRow.attributes,
  sql`select distinct ${CONTACTUSER.Name}, ${CONTACTUSER.Number}, ${CONTACTREGISTER.Id} is not null
    from ${CONTACTUSER}
    left join ${CONTACTREGISTER} on ${CONTACTREGISTER.Id} = ${CONTACTUSER.Number}`,
)

/** The contacts with what was typed in their name or number, from A to Z. */
export function searchContacts(contacts: readonly PhoneContactRow[], Search: string): PhoneContactRow[] {
  const alphabet = new Intl.Collator('pt')
  // As people write a number: "+351 912 345".
  const number = Search.replace(/^(\+|00)351|[^\p{L}\d]/gu, '')
  return contacts
    .filter(contact => holds(contact.Name, Search) || (number !== '' && holds(contact.Number, number)))
    .sort((one, other) => alphabet.compare(one.Name, other.Name))
}

/** The frequent contacts with what was typed in their name, in the order given. */
export const searchFrequent = (contacts: readonly FrequentContactRow[], Search: string): FrequentContactRow[] =>
  contacts.filter(({ Name }) => holds(Name, Search))
