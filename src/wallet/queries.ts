/** What the wallet's screens read from the local tables. */
import { compute, select, sql } from '../core_service/query'
import {
  CONTACT,
  CONTACTFREQUENT,
  CONTACTREGISTER,
  CONTACTUSER,
  MEMBER,
  MEMBERBALANCE,
  TICKET,
  VANTIX,
  VANTIXEVENT,
} from '../core_service/tables'
import { isNullDate } from '../runtime/dates'
import { FrequentContactRow, PhoneContactRow } from '../structures/sharing'

/** The signed-in member with the member's own contact; partners have theirs in the same table. */
export const memberWithContact = select(
  [MEMBER, CONTACT],
  sql`left join ${CONTACT} on ${CONTACT.Id} = ${MEMBER.ContactId} order by ${MEMBER.Id} limit 1`,
)

export const balance = select(MEMBERBALANCE, sql`limit 1`)

/** In the club's order. */
export const passes = select(VANTIX, sql`order by ${VANTIX.Id} limit 50`)

/** The matches of a season pass; `comingFirst` tells which one is current. */
export const matchesOfPass = (VantixExtId: string) =>
  select(VANTIXEVENT, sql`where ${VANTIXEVENT.VantixExternalId} = ${VantixExtId} order by ${VANTIXEVENT.Sheduled}`)

/** In the order of their matches; `comingFirst` puts those of past matches behind. */
export const tickets = select(TICKET, sql`order by ${TICKET.EventDate}, ${TICKET.Id}`)

/** A match counts as being played for so long after its kick-off. */
const played = 3 * 60 * 60 * 1000

/**
 * Orders matches, or tickets, by when they are needed: first what is being played or comes next, then what has no date
 * yet, last what is over, beginning with the latest.
 *
 *   const [current] = comingFirst(useLive(matchesOfPass(id)).rows, match => match.Sheduled)
 */
export function comingFirst<T>(rows: readonly T[], dateOf: (row: T) => Date, now = new Date()): T[] {
  const since = now.getTime() - played
  const place = (row: T) => {
    const date = dateOf(row)
    if (isNullDate(date)) return [1, 0] as const
    return date.getTime() >= since ? ([0, date.getTime()] as const) : ([2, -date.getTime()] as const)
  }
  return [...rows].sort((one, other) => {
    const [group, order] = place(one)
    const [otherGroup, otherOrder] = place(other)
    return group - otherGroup || order - otherOrder
  })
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

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/** Whether a text holds what was typed; accents and capitals make no difference. */
const holds = (text: string, Search: string) => plain(text).includes(plain(Search))

const alphabet = new Intl.Collator('pt')

/** The contacts with what was typed in their name or number, from A to Z. */
export const searchContacts = (contacts: readonly PhoneContactRow[], Search: string): PhoneContactRow[] =>
  contacts
    .filter(contact => holds(contact.Name, Search) || holds(contact.Number, Search))
    .sort((one, other) => alphabet.compare(one.Name, other.Name))

/** The frequent contacts with what was typed in their name, in the order given. */
export const searchFrequent = (contacts: readonly FrequentContactRow[], Search: string): FrequentContactRow[] =>
  contacts.filter(({ Name }) => holds(Name, Search))
