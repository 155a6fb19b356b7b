/** What the match screens read from the local tables. */
import { as, asColumnsOf, compute, refersTo, remembered, select, sql } from '../core_service/query'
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
 * match the lowest `Id` counts.
 */
export const comingMatches = (now: Date) =>
  compute(
    LASTEST.attributes,
    sql`select * from (
      select ${asColumnsOf(LASTEST, {
        Id: 1,
        GameExtId: GAME_NEW.Id,
        TournamentExtId: GAME_NEW.TournamentId,
        TournamentName: TOURNAMENT_NEW.Name,
        ScheduleTo: GAME_NEW.ScheduleTo,
        IsUnknowSchedule: GAME_NEW.IsUnknowSchedule,
        TicketingId: GAME_NEW.TicketingId,
        TicketingSellStartOn: GAME_NEW.TicketingSellStartOn,
        TicketingSellEndOn: GAME_NEW.TicketingSellEndOn,
        TicketingURL: GAME_NEW.TicketingURL,
        StateId: GAME_NEW.StateId,
        HomeAbbreviation: Home.Abbreviation,
        HomeLogo: Home.Image,
        AwayAbbreviation: Away.Abbreviation,
        AwayLogo: Away.Image,
      })}
      from ${GAME_NEW}
      left join ${TOURNAMENT_NEW} on ${TOURNAMENT_NEW.Id} = ${GAME_NEW.TournamentId}
      join ${Home} on ${Home.GameId} = ${GAME_NEW.Id} and ${Home.ExternalTeamId} = ${GAME_NEW.HomeTeamExternalId}
      join ${Away} on ${Away.GameId} = ${GAME_NEW.Id} and ${Away.ExternalTeamId} = ${GAME_NEW.AwayTeamExternalId}
      union all
      select ${asColumnsOf(LASTEST, {
        Id: 2,
        GameExtId: VANTIXEVENT.GameExternalId,
        ScheduleTo: VANTIXEVENT.Sheduled,
        IsUnknowSchedule: VANTIXEVENT.IsUnkown,
        TicketingId: VANTIXEVENT.ExternalId,
        StateId: STATE.notStarted,
        HomeAbbreviation: VANTIXEVENT.HomeAbbreviation,
        HomeLogo: VANTIXEVENT.HomeLogo,
        AwayAbbreviation: VANTIXEVENT.AwayAbbreviation,
        AwayLogo: VANTIXEVENT.AwayLogo,
      })}
      from ${VANTIXEVENT}
      union all
      select ${asColumnsOf(LASTEST, {
        Id: 3,
        GameExtId: TICKET.SportRadarEventId,
        TournamentExtId: TICKET.TournamentExtId,
        TournamentName: TICKET.TournamentName,
        ScheduleTo: TICKET.EventDate,
        TicketingId: TICKET.EventId,
        StateId: STATE.notStarted,
        HomeAbbreviation: TICKET.HomeTeamAbbreviation,
        HomeLogo: TICKET.HomeTeamOfflineURI,
        AwayAbbreviation: TICKET.AwayTeamAbbreviation,
        AwayLogo: TICKET.AwayTeamOfflineURI,
      })}
      from ${TICKET}
    ) where ScheduleTo >= ${midnight(now)}
    group by iif(TicketingId = '', GameExtId, TicketingId) having min(Id) order by ScheduleTo limit 4`,
  )
