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
    const [game] = await database.find(select(GAME_NEW, sql`where ${GAME_NEW.Id} = ${GameExtId}`))
    if (game) {
      const teams = await database.find(select(TEAM_NEW, sql`where ${TEAM_NEW.GameId} = ${GameExtId}`))
      const scoreOf = (team: string) => (team === game.HomeTeamExternalId ? HomeScore : AwayScore)
      await database.save(GAME_NEW, { ...game, ...course })
      await database.saveAll(
        TEAM_NEW,
        teams.map(team => ({ ...team, Score: scoreOf(team.ExternalTeamId) })),
      )
    }
    const older = await database.find(select(GAME, sql`where ${GAME.ExternalId} = ${GameExtId}`))
    await database.saveAll(
      GAME,
      older.map(row => ({ ...row, ...course })),
    )
    const latest = await database.find(select(LASTEST, sql`where ${LASTEST.GameExtId} = ${GameExtId}`))
    await database.saveAll(
      LASTEST,
      latest.map(row => ({ ...row, StateId, HomeScore: String(HomeScore), AwayScore: String(AwayScore) })),
    )
  })
