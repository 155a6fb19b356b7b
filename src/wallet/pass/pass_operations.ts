/**
 * What a member can do with the seat of one match of a season pass. Each operation is one question to the club; once
 * it has said yes, the local row of that match says so too, and the live queries follow.
 */
import { clubChange } from '../../common/club_change'
import type { Ending } from '../../common/ending'
import { callAsMember } from '../../common/sign_in'
import { unlessWiped } from '../../common/wipe'
import { type Database, first } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CONTACTFREQUENT, VANTIX, VANTIXEVENT, type VANTIXEVENTRec } from '../../core_service/tables'
import { guarded, Unanswered } from '../../runtime/errors'
import { t } from '../../runtime/texts'
import {
  ApiV_AddSecondaryMarket,
  ApiV_CancelSecondaryMarket,
  ApiV_VantixRecall,
  ApiV_VantixRelease,
  ApiV_VantixShare,
  ApiV_VantixShareByTlm,
  limitReached,
} from '../endpoints'
import { LocalSync_VantixWallet } from '../sync'

/** The seat that is meant: the pass by its `VANTIX.ExternalId`, the match by its `VANTIXEVENT.ExternalId`. */
export interface Seat {
  readonly VantixExtId: string
  readonly EventId: string
}

/** The club's answer; a refusal says why, in words for the member. */
interface PassAnswer {
  readonly Success: boolean
  readonly ErrorMsg: string
  readonly ErrorCode?: number
}

/** Why the club refuses once a seat has changed hands as often as it may for a match. */
export const requestLimit = (): string =>
  `${t('VenderMercadoSecundario-1-1-17', 'ATINGISTE O LIMITE DE PEDIDOS NOS')} ${t('VenderMercadoSecundario-1-1-5-2', 'CANAIS QM QUELMAR')}`

function whyRefused({ ErrorMsg, ErrorCode }: PassAnswer): string {
  if (ErrorCode === limitReached) return requestLimit()
  return ErrorMsg || t('VANTIX-4-4', 'Erro na ação com o VANTIX')
}

const matchOf = ({ VantixExtId, EventId }: Seat) =>
  sql`where ${VANTIXEVENT.ExternalId} = ${EventId} and ${VANTIXEVENT.VantixExternalId} = ${VantixExtId}`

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

interface Operation<W extends Seat> {
  /** For a person who hears late that it has not arrived. */
  name(): string
  ask(wish: W, label: string): Promise<{ readonly Response: PassAnswer }>
  /** What it changes in the row of the match; nothing where the match leaves the wallet. */
  changes?(wish: W): Partial<VANTIXEVENTRec>
  /** A phone number that is among the frequent ones from then on. */
  frequent?(wish: W): string
}

/** An operation with all that it is about. */
interface Request {
  readonly label: string
  name(): string
  readonly seat: Seat
  ask(): ReturnType<Operation<Seat>['ask']>
  readonly changes: Partial<VANTIXEVENTRec> | undefined
  readonly frequent: string | undefined
}

const keep =
  ({ seat, changes, frequent }: Request) =>
  async (database: Database) => {
    const match = await database.first(VANTIXEVENT, matchOf(seat))
    if (!changes) await removeMatch(database, seat)
    else if (match.Id) await database.save(VANTIXEVENT, { ...match, ...changes })
    if (frequent) await database.save(CONTACTFREQUENT, { Id: frequent, TimeShare: new Date() })
  }

/** Whether the row says that it was done. */
async function isKept({ seat, changes }: Request): Promise<boolean> {
  const match = await first(VANTIXEVENT, matchOf(seat))
  if (!changes) return match.Id === 0
  const changed = Object.entries(changes)
  return match.Id !== 0 && changed.every(([name, value]) => match[name as keyof VANTIXEVENTRec] === value)
}

/** One change for all of them, since most undo another. */
const make = clubChange<Request>('Wallet.operation', {
  send: request =>
    unlessWiped(async write => {
      const { Response } = await request.ask()
      // What the club has done stays done, even if it can't be noted here; the next refresh brings it.
      if (Response.Success) await guarded(request.label, undefined, () => write(keep(request)))
      // It refuses for a reason that this device has yet to hear of.
      else LocalSync_VantixWallet()
      return Response.Success ? '' : whyRefused(Response)
    }),
  isDone: request =>
    unlessWiped(async write => {
      if (!(await LocalSync_VantixWallet())) throw new Unanswered(`${request.label}: the passes did not come`)
      const isDone = await isKept(request)
      if (isDone) await write(keep(request))
      return isDone
    }),
  isToldByAsker: true,
  nameOf: ({ name }) => name(),
})

const operation =
  <W extends Seat>(label: string, { name, ask, changes, frequent }: Operation<W>) =>
  (seat: W): Promise<Ending> =>
    make({ label, name, seat, ask: () => ask(seat, label), changes: changes?.(seat), frequent: frequent?.(seat) })

const lending = () => t('WALLET-PASS-17', 'Partilha do lugar')
const recovery = () => t('WALLET-PASS-18', 'Recuperação do lugar')

/** Lends the seat to another member, named by member number or e-mail address. */
export const ShareVantix = operation<Seat & { readonly SharedWith: string }>('ShareVantix', {
  name: lending,
  ask: ({ VantixExtId, EventId, SharedWith }, label) =>
    callAsMember(label, ApiV_VantixShare, {
      vantixID: Number(VantixExtId),
      eventID: Number(EventId),
      identifier: SharedWith,
    }),
  changes: ({ SharedWith }) => ({ TransmitedTo: SharedWith }),
})

/** Lends the seat to a phone contact. */
export const ShareVantixByTlm = operation<Seat & { readonly PhoneNumber: string }>('ShareVantixByTlm', {
  name: lending,
  ask: ({ VantixExtId, EventId, PhoneNumber }, label) =>
    callAsMember(label, ApiV_VantixShareByTlm, { vantixID: VantixExtId, eventID: EventId, phone: PhoneNumber }),
  changes: ({ PhoneNumber }) => ({ TransmitedTo: PhoneNumber }),
  frequent: ({ PhoneNumber }) => PhoneNumber,
})

/** Takes back a seat that the member has lent. */
export const RecoverVantix = operation('RecoverVantix', {
  name: recovery,
  ask: ({ VantixExtId, EventId }, label) =>
    callAsMember(label, ApiV_VantixRecall, { vantixID: Number(VantixExtId), eventID: Number(EventId) }),
  changes: () => ({ TransmitedTo: '' }),
})

/** Gives back a seat that was lent to the member. The match leaves the wallet, and the pass with its last match. */
export const ReleaseVantix = operation('ReleaseVantix', {
  name: () => t('WALLET-PASS-19', 'Devolução do lugar'),
  ask: ({ VantixExtId, EventId }, label) =>
    callAsMember(label, ApiV_VantixRelease, { vantixId: Number(VantixExtId), eventId: Number(EventId) }),
})

const titleOf = ({ VantixExtId, EventId }: Seat) => ({ titleId: Number(VantixExtId), eventId: Number(EventId) })

/** Puts the seat on sale. Screens go through `SecondaryMarket_Sell`, which asks for the code first. */
export const PutOnSecondMarket = operation('PutOnSecondMarket', {
  name: () => t('WALLET-PASS-20', 'Venda do lugar'),
  ask: (seat, label) => callAsMember(label, ApiV_AddSecondaryMarket, titleOf(seat)),
  changes: () => ({ OnSecondMarket: true }),
})

/** Takes the seat off sale. Screens go through `SecondaryMarket_Recovery`. */
export const CancelSecondaryMarket = operation('CancelSecondaryMarket', {
  name: recovery,
  ask: (seat, label) => callAsMember(label, ApiV_CancelSecondaryMarket, titleOf(seat)),
  changes: () => ({ OnSecondMarket: false }),
})
