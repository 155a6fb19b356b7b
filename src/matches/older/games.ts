/** The matches and tournaments of the older tables, which hold each under a number of its own. Nothing calls for them yet. */
import { CheckOnline } from '../../common/connectivity'
import { callInLanguage } from '../../common/language'
import { ourTeam, version } from '../../common/settings'
import { first, save, transaction } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { GAME, type GAMERec, SPORT, TOURNAMENT } from '../../core_service/tables'
import { AppError } from '../../runtime/errors'
import { blank } from '../../runtime/record'
import type { Tournament } from '../sports_records'
import {
  API_GetAllMatchSeasonByTournament,
  ApiV_versionSportsMatchByIdGet,
  ApiV_versionSportsTournamentsGet,
} from './endpoints'
import type { SportEvent2 } from './sports_records'
import { ReturnStatus } from './status'
import { LoadTeamByMatch } from './teams'

const tournamentOf = (ExternalId: string) =>
  first(TOURNAMENT, sql`where ${TOURNAMENT.ExternalId} = ${ExternalId} order by ${TOURNAMENT.Name}`)

async function keepGame(match: SportEvent2): Promise<GAMERec> {
  const StateId = await ReturnStatus(match.status)
  const teams = await LoadTeamByMatch(match.teams)
  const { Id: TournamentId } = await tournamentOf(match.tournamentId)
  return transaction(async database => {
    const held = await database.first(GAME, sql`where ${GAME.ExternalId} = ${match.id}`)
    const game = {
      ...held,
      ...teams,
      ExternalId: match.id,
      TournamentId,
      ScheduleTo: match.scheduled,
      StateId,
      Vanue: match.venue.Designation || held.Vanue,
      IsCompleteLoad: true,
    }
    return { ...game, Id: await database.save(GAME, game) }
  })
}

/** Brings one match up to date; nothing without a connection, or if the provider doesn't know it. */
export async function UpdateGame(ExternalId: string) {
  const match = CheckOnline() && (await callInLanguage(ApiV_versionSportsMatchByIdGet, { id: ExternalId })).Response
  if (!match || match.id === '') return { IsUpdated: false, Game: blank(GAME) }
  return { IsUpdated: true, Game: await keepGame(match) }
}

/** Like `UpdateGame`, for who can't go on without the match. */
export async function LoadGameByExtId(GameExtId: string) {
  const { IsUpdated, Game } = await UpdateGame(GameExtId)
  if (!IsUpdated) throw new AppError('user', `No data retrived for game with external Id ${GameExtId}`)
  return { GameId: Game.Id, TournamentId: Game.TournamentId, NoTournament: Game.TournamentId === 0 }
}

/** A match as the provider tells it, with its tournament as the device holds it. */
export async function LoadGameTournamentById(ExternalGameId: string) {
  const { Response: Game } = await callInLanguage(ApiV_versionSportsMatchByIdGet, { id: ExternalGameId })
  return { Game, Tournament: await tournamentOf(Game.tournamentId) }
}

/** Brings the matches of a tournament; answers whether the device holds no such tournament. */
export async function LoadGamesByTournament(TournamentExtId: string): Promise<boolean> {
  for (const match of await API_GetAllMatchSeasonByTournament(version, TournamentExtId)) await keepGame(match)
  return (await tournamentOf(TournamentExtId)).Id === 0
}

async function keepTournament({ id, name, sportId, ImageAppFullUrl }: Tournament): Promise<void> {
  const held = await tournamentOf(id)
  const { Id: SportId } = await first(SPORT, sql`where ${SPORT.ExternalId} = ${sportId}`)
  await save(TOURNAMENT, { ...held, ExternalId: id, Name: name, Image: ImageAppFullUrl, SportId, IsCompleteLoad: true })
}

/** Brings all tournaments with their matches; answers whether the device holds any. */
export async function LoadAllTournament(): Promise<boolean> {
  const { Response } = await callInLanguage(ApiV_versionSportsTournamentsGet, { teamId: ourTeam })
  for (const tournament of Response) {
    await keepTournament(tournament)
    await LoadGamesByTournament(tournament.id)
  }
  return (await first(TOURNAMENT)).Id !== 0
}
