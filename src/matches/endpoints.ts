/** What the match screens ask of the club's server. */
import { GAME_NEW, LASTEST, TEAM_NEW, TOURNAMENT_NEW } from '../core_service/tables'
import { boolean, decimal, list, record, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { Tournament } from './sports_records'

/** A success that an answer does not state is none. */
const outcome = { IsSucess: boolean() }

/** The latest and the next matches, as the club chooses them: always the whole list. */
export const Sync_Lastest = serverAction(
  'QMR_BusinessLogic',
  'Sync_Lastest',
  { Lang: text() },
  { LastestList: list(LASTEST), ...outcome, ErrorMsg: text() },
)

/** All matches of a tournament, each with its two teams. */
export const Sync_MatchsByTournament = serverAction(
  'QMR_Common',
  'Sync_MatchsByTournament',
  { TournamentId: text(), version: text() },
  { Matchs: list(GAME_NEW), Teams: list(TEAM_NEW), ...outcome },
)

export const Sync_MatchById = serverAction(
  'QMR_Common',
  'Sync_MatchById',
  { version: text(), MatchId: text(), Language: text() },
  { ...outcome, Match: record(GAME_NEW), Teams: list(TEAM_NEW), Tournament: record(TOURNAMENT_NEW) },
)

export const Sync_Tournaments = serverAction(
  'QMR_Common',
  'Sync_Tournaments',
  { teamId: text(), includePreviousSeasons: boolean(), language: text(), version: text(), channel: text() },
  { Tournament: list(Tournament), ...outcome },
)

/** How near to the stadium the app opens in its light version, in kilometres. */
export const GetLightAppSettings = serverAction(
  'QMR_BusinessLogic',
  'GetLightAppSettings',
  {},
  { DistanceLigthApp: decimal(), StadiumLatitude: text(), StadiumLongitude: text() },
)

/** Where the hub is that tells how a match goes; empty where there is none. */
export const SportsHubURL = serverAction('QMR_Patterns/HomeScreen/MatchHome', 'SportsHubURL', {}, { URL: text() })
