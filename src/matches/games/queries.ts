import { as, refersTo, remembered, select, sql } from '../../core_service/query'
import { GAME_NEW, TEAM_NEW, TOURNAMENT_NEW } from '../../core_service/tables'

/** In the order in which they lie side by side. */
export const tournaments = remembered(
  'tournaments',
  select(TOURNAMENT_NEW, sql`order by ${TOURNAMENT_NEW.Name} limit 50`),
)

const Home = as(TEAM_NEW, 'Home')
const Away = as(TEAM_NEW, 'Away')
const withTeams = sql`
  left join ${Home} on ${Home.GameId} = ${GAME_NEW.Id} and ${Home.ExternalTeamId} = ${GAME_NEW.HomeTeamExternalId}
  left join ${Away} on ${Away.GameId} = ${GAME_NEW.Id} and ${Away.ExternalTeamId} = ${GAME_NEW.AwayTeamExternalId}`

/** The matches of a tournament with both teams, the latest first. */
export const gamesOf = (TournamentId: string) =>
  select(
    [GAME_NEW, Home, Away],
    sql`${withTeams} where ${refersTo(GAME_NEW.TournamentId, TournamentId)} order by ${GAME_NEW.ScheduleTo} desc`,
  )

/** One match with both teams and its tournament. */
export const gameOf = (GameId: string) =>
  select(
    [GAME_NEW, TOURNAMENT_NEW, Home, Away],
    sql`left join ${TOURNAMENT_NEW} on ${TOURNAMENT_NEW.Id} = ${GAME_NEW.TournamentId} ${withTeams}
      where ${GAME_NEW.Id} = ${GameId} limit 1`,
  )
