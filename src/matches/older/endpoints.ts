/** The server's actions for the older tables. What the app asks stands in `matches/endpoints.ts` and `sports_endpoints.ts`. */
import { boolean, integer, list, record, text } from '../../runtime/record'
import { call, serverAction } from '../../runtime/server_action'
import { asked } from '../sports_endpoints'
import { Tournament } from '../sports_records'
import { GameBySeason, SportEvent2 } from './sports_records'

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

/** Which of STATE stands for a state in the words of the provider. */
export const ReturnStatusFromExtId = serverAction(
  'QMR_Patterns',
  'ReturnStatusFromExtId',
  { ExternalId: text() },
  { StateId: integer() },
)

/** What the matches of the women's team are kept under; they aren't among the provider's. */
export const ReturnFemaleId = serverAction('QMR_Common', 'ReturnFemaleId', {}, { FemaleId: text(), GameExtId: text() })

/** The matches of a tournament in the season that the server has set. */
export async function API_GetAllMatchSeasonByTournament(version: string, tournamentId: string) {
  const { MatchSeason, MatchReturn } = await call(GetMatchSeasonProperties, {})
  const matches = { version, tournamentId, ReturnType: MatchReturn, SeasonId: MatchSeason }
  return (await call(GetMatchesByTournament, matches)).Response
}
