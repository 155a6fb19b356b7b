/**
 * What a member can do with the seat of one match of a season pass. Each operation is one question to the club; once
 * it has said yes, the local row of that match says so too, and the live queries follow.
 */
import { callAsMember } from '../../common/sign_in'
import { unlessWiped } from '../../common/wipe'
import { type Database, first } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CONTACTFREQUENT, VANTIX, VANTIXEVENT, type VANTIXEVENTRec } from '../../core_service/tables'
import { guarded } from '../../runtime/errors'
import type { Attribute, Attributes, RecordOf, Shape } from '../../runtime/record'
import type { ServerAction } from '../../runtime/server_action'
import {
  ApiV_AddSecondaryMarket,
  ApiV_CancelSecondaryMarket,
  ApiV_VantixRecall,
  ApiV_VantixRelease,
  ApiV_VantixShare,
  ApiV_VantixShareByTlm,
} from '../endpoints'
import { LocalSync_VantixWallet } from '../sync'

/** The seat that is meant: the pass by its `VANTIX.ExternalId`, the match by its `VANTIXEVENT.ExternalId`. */
export interface Seat {
  readonly VantixExtId: string
  readonly EventId: string
}

/**
 * - `Success` true: the club has done it.
 * - false with an `ErrorMsg`: the club refuses, and the text tells the member why. Where it sends an `ErrorCode`,
 *   `limitReached` means that the seat has changed hands as often as it may for this match.
 * - false with an empty `ErrorMsg`: no answer came (no network, no sign-in, too late).
 */
export interface PassAnswer {
  readonly Success: boolean
  readonly ErrorMsg: string
  readonly ErrorCode?: number
}

type PassAction<I extends Attributes> = ServerAction<I, { readonly Response: Attribute<PassAnswer> }>

const matchOf = ({ VantixExtId, EventId }: Seat) =>
  sql`where ${VANTIXEVENT.ExternalId} = ${EventId} and ${VANTIXEVENT.VantixExternalId} = ${VantixExtId}`

/** What an operation changes in the row of the match; nothing where the match leaves the wallet. */
type Changes = Partial<VANTIXEVENTRec> | undefined

/** Whether the row says that the operation was done. */
async function isDone(seat: Seat, changes: Changes): Promise<boolean> {
  const match = await first(VANTIXEVENT, matchOf(seat))
  return changes
    ? match.Id !== 0 && Object.entries(changes).every(([name, value]) => match[name as keyof VANTIXEVENTRec] === value)
    : match.Id === 0
}

async function operate<I extends Attributes>(
  label: string,
  action: PassAction<I>,
  inputs: Partial<RecordOf<Shape<I>>>,
  { seat, changes }: { readonly seat: Seat; readonly changes: Changes },
  keep: (database: Database) => Promise<void> = changed(seat, changes),
): Promise<PassAnswer> {
  return unlessWiped(async write => {
    const noAnswer: PassAnswer = { Success: false, ErrorMsg: '' }
    const answer = await guarded(label, noAnswer, async () => (await callAsMember(label, action, inputs)).Response)
    // What the club has done stays done, even if it can't be noted here; the next refresh brings it.
    if (answer.Success) await guarded(label, undefined, () => write(keep))
    // It refuses for a reason that this device has yet to hear of.
    else if (answer.ErrorMsg) LocalSync_VantixWallet()
    // Its answer may have been lost on the way: the member is told what is true.
    else if ((await LocalSync_VantixWallet()) && (await isDone(seat, changes))) return { ...noAnswer, Success: true }
    return answer
  })
}

const changed = (seat: Seat, changes: Changes) => async (database: Database) => {
  const match = await database.first(VANTIXEVENT, matchOf(seat))
  if (match.Id) await database.save(VANTIXEVENT, { ...match, ...changes })
}

/** Lends the seat to another member, named by member number or e-mail address. */
export const ShareVantix = ({ SharedWith, ...seat }: Seat & { readonly SharedWith: string }) =>
  operate(
    'ShareVantix',
    ApiV_VantixShare,
    { vantixID: Number(seat.VantixExtId), eventID: Number(seat.EventId), identifier: SharedWith },
    { seat, changes: { TransmitedTo: SharedWith } },
  )

/** Lends the seat to a phone contact, who from then on is among the frequent ones. */
export const ShareVantixByTlm = ({ PhoneNumber, ...seat }: Seat & { readonly PhoneNumber: string }) =>
  operate(
    'ShareVantixByTlm',
    ApiV_VantixShareByTlm,
    { vantixID: seat.VantixExtId, eventID: seat.EventId, phone: PhoneNumber },
    { seat, changes: { TransmitedTo: PhoneNumber } },
    async database => {
      await changed(seat, { TransmitedTo: PhoneNumber })(database)
      await database.save(CONTACTFREQUENT, { Id: PhoneNumber, TimeShare: new Date() })
    },
  )

/** Takes back a seat that the member has lent. */
export const RecoverVantix = (seat: Seat) =>
  operate(
    'RecoverVantix',
    ApiV_VantixRecall,
    { vantixID: Number(seat.VantixExtId), eventID: Number(seat.EventId) },
    { seat, changes: { TransmitedTo: '' } },
  )

/** Removes a match from its pass, and the pass with its last one; answers whether the pass has gone. */
export async function removeMatch(database: Database, seat: Seat): Promise<boolean> {
  const matches = await database.find(select(VANTIXEVENT, matchOf(seat)))
  if (matches.length === 0) return false
  for (const { Id } of matches) await database.remove(VANTIXEVENT, Id)
  const left = await database.first(VANTIXEVENT, sql`where ${VANTIXEVENT.VantixExternalId} = ${seat.VantixExtId}`)
  if (left.Id) return false
  const passes = await database.find(select(VANTIX, sql`where ${VANTIX.ExternalId} = ${seat.VantixExtId}`))
  for (const { Id } of passes) await database.remove(VANTIX, Id)
  return passes.length > 0
}

/** Gives back a seat that was lent to the member. The match leaves the wallet, and the pass with its last match. */
export const ReleaseVantix = (seat: Seat) =>
  operate(
    'ReleaseVantix',
    ApiV_VantixRelease,
    { vantixId: Number(seat.VantixExtId), eventId: Number(seat.EventId) },
    { seat, changes: undefined },
    async database => {
      await removeMatch(database, seat)
    },
  )

const titleOf = ({ VantixExtId, EventId }: Seat) => ({ titleId: Number(VantixExtId), eventId: Number(EventId) })

/** Puts the seat on sale. Screens go through `SecondaryMarket_Sell`, which asks for the code first. */
export const PutOnSecondMarket = (seat: Seat) =>
  operate('PutOnSecondMarket', ApiV_AddSecondaryMarket, titleOf(seat), { seat, changes: { OnSecondMarket: true } })

/** Takes the seat off sale. Screens go through `SecondaryMarket_Recovery`. */
export const CancelSecondaryMarket = (seat: Seat) =>
  operate('CancelSecondaryMarket', ApiV_CancelSecondaryMarket, titleOf(seat), {
    seat,
    changes: { OnSecondMarket: false },
  })
