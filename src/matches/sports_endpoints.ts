/**
 * What the club's server passes on from the provider of sports data. It answers everybody, signed in or not; whoever
 * calls deals with a failure.
 */
import { boolean, list, record, text } from '../runtime/record'
import { call, serverAction } from '../runtime/server_action'
import { GameBySeason, Player, Rank, Sport, SportEvent2, Tournament } from '../structures/sports'

const asked = { language: text(), version: text() }

export const ApiV_versionSportsMatchByIdGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsMatchByIdGet',
  { id: text(), ...asked },
  { Response: record(SportEvent2) },
)

export const ApiV_versionSportsMatchesLatestGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsMatchesLatestGet',
  asked,
  { Response: list(SportEvent2) },
)

export const ApiV_versionSportsSportsGet = serverAction('QMR_Library', 'ApiV_versionSportsSportsGet', asked, {
  Response: list(Sport),
})

export const ApiV_versionSportsSportsPlayerPositionsGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsSportsPlayerPositionsGet',
  { version: text(), sport: text(), language: text() },
  { Response: list(Rank) },
)

/** The players of a team, by its id at the provider. */
export const ApiV_versionSportsTeamByIdPlayersGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsTeamByIdPlayersGet',
  { id: text(), includeManager: boolean(), ...asked },
  { Response: list(Player) },
)

export const ApiV_versionSportsTournamentsGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsTournamentsGet',
  { teamId: text(), includePreviousSeasons: boolean(), ...asked, channel: text() },
  { Response: list(Tournament) },
)

export const ApiV_versionSportsTournamentsTeamMatchesGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsTournamentsTeamMatchesGet',
  { ...asked, tournamentIds: text(), teamId: text() },
  { Response: list(SportEvent2) },
)

export const GetMatchSeasonProperties = serverAction(
  'QMR_Library',
  'GetMatchSeasonProperties',
  {},
  { MatchSeason: text(), MatchReturn: text() },
)

export const GetMatchesByTournament = serverAction(
  'QMR_Library',
  'GetMatchesByTournament',
  { version: text(), ReturnType: text(), tournamentId: text(), SeasonId: text() },
  { Response: list(GameBySeason) },
)

/** The matches of a tournament in the season that the server has set. */
export async function API_GetAllMatchSeasonByTournament(version: string, tournamentId: string) {
  const { MatchSeason, MatchReturn } = await call(GetMatchSeasonProperties, {})
  const matches = { version, tournamentId, ReturnType: MatchReturn, SeasonId: MatchSeason }
  return (await call(GetMatchesByTournament, matches)).Response
}

/** Where the services around a match are: the scripts of the provider's widgets, and the betting partner's site. */
export const GetOutsideServices = serverAction(
  'QMR_Common',
  'GetOutsideServices',
  {},
  {
    WidgetsV1: text(),
    WidgetsV2: text(),
    // What the provider knows the app by.
    WidgetsKey: text(),
    Placard: text(),
    PlacardZone: text(),
    PlacardPage: text(),
  },
)
