/** What the match screens read from the local tables. */
import { as, compute, refersTo, remembered, select, sql } from '../core_service/query'
import {
  type GAME,
  GAME_NEW,
  LASTEST,
  STATE,
  TEAM_NEW,
  TICKET,
  TOURNAMENT_NEW,
  VANTIXEVENT,
} from '../core_service/tables'
import { midnight } from '../runtime/dates'
import { boolean, text } from '../runtime/record'

/** The latest and the next matches, as the home screen shows them. */
export const latestMatches = remembered('latest-matches', select(LASTEST, sql`order by ${LASTEST.ScheduleTo} limit 50`))

/** Matches that are over without a score. The season's list holds 0-0 for them, as for any other that has none. */
export const calledOff = compute(
  { Id: text() },
  sql`select ${LASTEST.GameExtId} from ${LASTEST}
    where ${LASTEST.StateId} in ${[STATE.ended, STATE.closed]} and ${LASTEST.HomeScore} = ''`,
)

type Condition = ReturnType<typeof sql>

const anHour = 60 * 60 * 1000

/**
 * The earliest kick-off of a match that can still be played, for a phone that was away since then holds older ones as
 * live. By whole hours: a query that stays the same is not read again.
 */
const playedSince = (now: Date): Date =>
  new Date(Math.min(midnight(now).getTime(), (Math.floor(now.getTime() / anHour) - 6) * anHour))

/** Begins with the match that is being played, or else the next one, or else the last one. */
export function closestFirst(
  { StateId, ScheduleTo }: typeof GAME | typeof GAME_NEW,
  inTournament: Condition,
  isAhead: Condition,
  isBehind: Condition,
  now: Date,
): Condition {
  const isLive = sql`(${StateId} = ${STATE.live} and ${ScheduleTo} >= ${playedSince(now)})`
  const isOver = sql`${StateId} in ${[STATE.ended, STATE.closed]}`
  const nearestFirst = sql`julianday(${ScheduleTo}) * iif(${isOver}, -1, 1)`
  return sql`where ${inTournament} and (${isLive} or (not ${isOver} and ${isAhead}) or (${isOver} and ${isBehind}))
    order by ${isLive} desc, ${isOver}, ${nearestFirst}`
}

/**
 * The match of a tournament that matters now: the one that is being played, or else the next one, today's among them
 * whatever the hour, or else the last one. Without a tournament, of all that the club lists.
 */
export function GetClosestGame_New(TournamentId = '', now = new Date()) {
  // A blank id means the matches that belong to no tournament.
  const inTournament = TournamentId
    ? refersTo(GAME_NEW.TournamentId, TournamentId.trim() && TournamentId)
    : sql`${GAME_NEW.TournamentId} in (select ${TOURNAMENT_NEW.Id} from ${TOURNAMENT_NEW})`
  const isAhead = sql`${GAME_NEW.ScheduleTo} >= ${midnight(now)}`
  const isBehind = sql`${GAME_NEW.ScheduleTo} < ${midnight(now, 1)}`
  return select(GAME_NEW, sql`${closestFirst(GAME_NEW, inTournament, isAhead, isBehind, now)} limit 1`)
}

/** Whether the member can enter with a seat of a season pass that was neither lent nor sold, or with a ticket. */
export const seatFor = (TicketingId: string) =>
  remembered(
    `seat ${TicketingId}`,
    compute(
      { HasSeat: boolean() },
      sql`select ${TicketingId} <> '' and (
        exists (select 1 from ${VANTIXEVENT} where ${VANTIXEVENT.ExternalId} = ${TicketingId}
          and not ${VANTIXEVENT.SecondMarketSold} and ${VANTIXEVENT.TransmitedTo} = '')
        or exists (select 1 from ${TICKET} where ${TICKET.EventId} = ${TicketingId}))`,
    ),
  )

const Home = as(TEAM_NEW, 'Home')
const Away = as(TEAM_NEW, 'Away')

/**
 * The next matches by all else that the phone holds, in the form of the latest ones: after weeks without a network that
 * list has none left, while the season's list, the passes and the tickets still tell of today's. Of several rows for one
 * match the first kind counts.
 */
export const comingMatches = (now: Date) =>
  compute(
    LASTEST.attributes,
    sql`select * from (
      select 1 as kind, ${GAME_NEW.Id} as match, ${GAME_NEW.TournamentId}, ${TOURNAMENT_NEW.Name},
        ${GAME_NEW.ScheduleTo} as kickOff, ${GAME_NEW.IsUnknowSchedule}, ${GAME_NEW.TicketingId} as event,
        ${GAME_NEW.TicketingSellStartOn}, ${GAME_NEW.TicketingSellEndOn}, ${GAME_NEW.TicketingURL}, ${GAME_NEW.StateId},
        ${Home.Abbreviation}, ${Home.Image}, '', ${Away.Abbreviation}, ${Away.Image}, ''
      from ${GAME_NEW}
      left join ${TOURNAMENT_NEW} on ${TOURNAMENT_NEW.Id} = ${GAME_NEW.TournamentId}
      join ${Home} on ${Home.GameId} = ${GAME_NEW.Id} and ${Home.ExternalTeamId} = ${GAME_NEW.HomeTeamExternalId}
      join ${Away} on ${Away.GameId} = ${GAME_NEW.Id} and ${Away.ExternalTeamId} = ${GAME_NEW.AwayTeamExternalId}
      union all
      select 2, ${VANTIXEVENT.GameExternalId}, '', '', ${VANTIXEVENT.Sheduled}, ${VANTIXEVENT.IsUnkown},
        ${VANTIXEVENT.ExternalId}, null, null, '', ${STATE.notStarted},
        ${VANTIXEVENT.HomeAbbreviation}, ${VANTIXEVENT.HomeLogo}, '', ${VANTIXEVENT.AwayAbbreviation}, ${VANTIXEVENT.AwayLogo}, ''
      from ${VANTIXEVENT}
      union all
      select 3, ${TICKET.SportRadarEventId}, ${TICKET.TournamentExtId}, ${TICKET.TournamentName}, ${TICKET.EventDate}, 0,
        ${TICKET.EventId}, null, null, '', ${STATE.notStarted},
        ${TICKET.HomeTeamAbbreviation}, ${TICKET.HomeTeamOfflineURI}, '', ${TICKET.AwayTeamAbbreviation}, ${TICKET.AwayTeamOfflineURI}, ''
      from ${TICKET}
    ) where kickOff >= ${midnight(now)} group by iif(event = '', match, event) having min(kind) order by kickOff limit 4`,
  )
