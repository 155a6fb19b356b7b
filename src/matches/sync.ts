/** Brings the club's matches to the device. */
import { saveChanged } from '../common/diff_sync'
import { callInLanguage, GetDefaultLang } from '../common/language'
import { ourTeam } from '../common/settings'
import { sync } from '../common/sync'
import { refersTo, sql } from '../core_service/query'
import { GAME_NEW, LASTEST, TEAM_NEW, TOURNAMENT_NEW } from '../core_service/tables'
import { blank } from '../runtime/record'
import { call } from '../runtime/server_action'
import { Sync_Lastest, Sync_MatchById, Sync_MatchsByTournament, Sync_Tournaments } from './endpoints'
import { noteAnswer } from './late_starts'
import { listedGame, listedLatest } from './match_state'

/** The latest and the next matches, which the home screen shows. */
export const LocalSync_Lastest = (): Promise<boolean> =>
  sync('Sync.LocalSync_Lastest', async write => {
    const { Language } = await GetDefaultLang()
    const { IsSucess, LastestList } = await call(Sync_Lastest, { Lang: Language })
    const matches = LastestList.map(match => ({ ...match, Id: 0 }))
    if (!IsSucess) return false
    noteAnswer(matches.map(listedLatest))
    await write(database => database.replaceAll(LASTEST, matches))
    return true
  })

/** All matches of a tournament. One that the club no longer lists there goes. */
export async function LocalSync_MatchsByTournament(TournamentId: string) {
  let answer = blank(Sync_MatchsByTournament.outputs)
  const IsSucess = await sync('Sync.LocalSync_MatchsByTournament', async write => {
    answer = await callInLanguage(Sync_MatchsByTournament, { TournamentId })
    const { Matchs, Teams } = answer
    if (!answer.IsSucess) return false
    noteAnswer(Matchs.map(listedGame))
    await write(async database => {
      const listed = Matchs.map(({ Id }) => Id)
      const isOfTournament = refersTo(GAME_NEW.TournamentId, TournamentId)
      await database.removeWhere(GAME_NEW, sql`${isOfTournament} and ${GAME_NEW.Id} not in ${listed}`)
      await saveChanged(database, GAME_NEW, Matchs)
      await saveChanged(database, TEAM_NEW, Teams)
    })
    return true
  })
  return { IsSucess, Matchs: IsSucess ? answer.Matchs : [] }
}

/** One match as it stands now, with its teams and its tournament. */
export async function LocalSync_MatchById(GameId: string) {
  let Match = blank(GAME_NEW)
  const IsSucess = await sync('Sync.LocalSync_MatchById', async write => {
    const answer = await callInLanguage(Sync_MatchById, { MatchId: GameId })
    if (!answer.IsSucess || !answer.Match.Id) return false
    noteAnswer([listedGame(answer.Match)])
    await write(async database => {
      await database.save(GAME_NEW, answer.Match)
      await database.saveAll(TEAM_NEW, answer.Teams)
      if (answer.Tournament.Id) await database.save(TOURNAMENT_NEW, answer.Tournament)
    })
    Match = answer.Match
    return true
  })
  return { IsSucess, Match }
}

/** The tournaments in which the first team plays. */
export const LocalSync_Tournaments = (): Promise<boolean> =>
  sync('Sync.LocalSync_Tournaments', async write => {
    const { IsSucess, Tournament } = await callInLanguage(Sync_Tournaments, { teamId: ourTeam })
    const rows = Tournament.map(({ id, sportId, name, ImageAppFullUrl }) =>
      blank(TOURNAMENT_NEW, { Id: id, SportId: sportId, Name: name, ImageURL: ImageAppFullUrl }),
    )
    if (!IsSucess) return false
    await write(async database => {
      await database.replaceAll(TOURNAMENT_NEW, rows)
      // Matches go with their tournament, except those that the home screen shows.
      await database.removeWhere(
        GAME_NEW,
        sql`${GAME_NEW.TournamentId} not in ${rows.map(({ Id }) => Id)}
          and ${GAME_NEW.Id} not in (select ${LASTEST.GameExtId} from ${LASTEST})`,
      )
    })
    return true
  })
