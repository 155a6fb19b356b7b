/** What the match screens read from the local tables. */
import { compute, refersTo, remembered, select, sql } from '../core_service/query'
import { type GAME, GAME_NEW, LASTEST, STATE, TICKET, VANTIXEVENT } from '../core_service/tables'
import { midnight } from '../runtime/dates'
import { boolean } from '../runtime/record'

/** The latest and the next matches, as the home screen shows them. */
export const latestMatches = remembered('latest-matches', select(LASTEST, sql`order by ${LASTEST.ScheduleTo} limit 50`))

type Condition = ReturnType<typeof sql>

/** Begins with the match that is being played, or else the next one, or else the last one. */
export function closestFirst(
  { StateId, ScheduleTo }: typeof GAME | typeof GAME_NEW,
  inTournament: Condition,
  isAhead: Condition,
  isBehind: Condition,
): Condition {
  const isLive = sql`${StateId} = ${STATE.live}`
  const isOver = sql`${StateId} in ${[STATE.ended, STATE.closed]}`
  const nearestFirst = sql`julianday(${ScheduleTo}) * iif(${isOver}, -1, 1)`
  return sql`where ${inTournament} and (${isLive} or (not ${isOver} and ${isAhead}) or (${isOver} and ${isBehind}))
    order by ${isLive} desc, ${isOver}, ${nearestFirst}`
}

/**
 * The match of a tournament that matters now: the one that is being played, or else the next one, today's among them
 * whatever the hour, or else the last one. Without a tournament, of all matches.
 */
export function GetClosestGame_New(TournamentId = '', today = new Date()) {
  // A blank id means the matches that belong to no tournament.
  const inTournament = TournamentId ? refersTo(GAME_NEW.TournamentId, TournamentId.trim() && TournamentId) : sql`true`
  const isAhead = sql`${GAME_NEW.ScheduleTo} >= ${midnight(today)}`
  const isBehind = sql`${GAME_NEW.ScheduleTo} < ${midnight(today, 1)}`
  return select(GAME_NEW, sql`${closestFirst(GAME_NEW, inTournament, isAhead, isBehind)} limit 1`)
}

/** Whether the member can enter with a seat of a season pass that was neither lent nor sold, or with a ticket. */
export const seatFor = (TicketingId: string) =>
  compute(
    { HasSeat: boolean() },
    sql`select ${TicketingId} <> '' and (
      exists (select 1 from ${VANTIXEVENT} where ${VANTIXEVENT.ExternalId} = ${TicketingId}
        and not ${VANTIXEVENT.SecondMarketSold} and ${VANTIXEVENT.TransmitedTo} = '')
      or exists (select 1 from ${TICKET} where ${TICKET.EventId} = ${TicketingId}))`,
  )
