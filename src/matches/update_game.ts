import { saveChanged } from '../common/diff_sync'
import { transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { GAME, GAME_NEW, LASTEST, TEAM_NEW } from '../core_service/tables'

interface Course {
  /** One of STATE. */
  readonly StateId: number
  readonly HomeScore: number
  readonly AwayScore: number
}

/** Notes how a match stands wherever the device lists it, so that all lists say the same. */
export const UpdateGameLive = (GameExtId: string, { StateId, HomeScore, AwayScore }: Course): Promise<void> =>
  transaction(async database => {
    const course = { StateId, HomeScore, AwayScore }
    const inWords = { StateId, HomeScore: String(HomeScore), AwayScore: String(AwayScore) }
    const games = await database.find(select(GAME_NEW, sql`where ${GAME_NEW.Id} = ${GameExtId}`))
    const teams = await database.find(select(TEAM_NEW, sql`where ${TEAM_NEW.GameId} = ${GameExtId}`))
    const older = await database.find(select(GAME, sql`where ${GAME.ExternalId} = ${GameExtId}`))
    const latest = await database.find(select(LASTEST, sql`where ${LASTEST.GameExtId} = ${GameExtId}`))

    const scoreOf = (team: string) => (games[0]?.HomeTeamExternalId === team ? HomeScore : AwayScore)
    const changed = {
      games: games.map(game => ({ ...game, ...course })),
      teams: teams.map(team => ({ ...team, Score: scoreOf(team.ExternalTeamId) })),
      older: older.map(game => ({ ...game, ...course })),
      latest: latest.map(match => ({ ...match, ...inWords })),
    }
    await saveChanged(database, GAME_NEW, changed.games)
    await saveChanged(database, TEAM_NEW, changed.teams)
    await saveChanged(database, GAME, changed.older)
    await saveChanged(database, LASTEST, changed.latest)
  })
