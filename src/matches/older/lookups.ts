/** Finds matches in the older tables. Nothing calls for them yet. */
import { version } from '../../common/settings'
import { find, first } from '../../core_service/database'
import { as, refersTo, select, sql } from '../../core_service/query'
import { GAME, type GAMERec, LASTEST, TEAM, TOURNAMENT } from '../../core_service/tables'
import { midnight, parseDate } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { closestFirst } from '../queries'
import { API_GetAllMatchSeasonByTournament } from './endpoints'
import { ReturnStatus } from './status'
import { Str_GameTeamStat } from './team_records'
import { LoadTeamByMatch } from './teams'

const { ScheduleTo } = GAME

/** The number of the match of a tournament that is played now, or comes next, or was the last; 0 for none. */
export async function GetClosestGame(TournamentId = 0, now = new Date()): Promise<number> {
  const inTournament = refersTo(GAME.TournamentId, TournamentId)
  const isAhead = sql`${ScheduleTo} > ${now}`
  const isBehind = sql`${ScheduleTo} < ${now}`
  return (await first(GAME, closestFirst(GAME, inTournament, isAhead, isBehind, now))).Id
}

const fifteenHours = 15 * 60 * 60 * 1000

/** The tournament of the match that began not long ago, or comes next; 0 for none. */
export async function GetTournamentByGame(now = new Date()): Promise<number> {
  const since = new Date(now.getTime() - fifteenHours)
  return (await first(GAME, sql`where ${ScheduleTo} >= ${since} order by ${ScheduleTo}`)).TournamentId
}

const Home = as(TEAM, 'Home')
const Away = as(TEAM, 'Away')
const withTeams = sql`left join ${Home} on ${Home.Id} = ${GAME.HomeTeamId} left join ${Away} on ${Away.Id} = ${GAME.AwayTeamId}`

/** Both teams of a match with their goals. */
export async function ReturnTeamStats(ExtGameId: string): Promise<Str_GameTeamStat> {
  const [found] = await find(select([GAME, Home, Away], sql`${withTeams} where ${GAME.ExternalId} = ${ExtGameId}`))
  if (!found) return blank(Str_GameTeamStat)
  const { GAME: game, Home: home, Away: away } = found
  return {
    Home_Name: home.Name,
    Home_Abbreviation: home.Abbreviation,
    Home_Image: home.Image,
    Home_OfflineURI: home.OfflineURI,
    Home_Score: game.HomeScore,
    Home_TotalScore: home.AggregatedScore,
    Home_Color: home.Color,
    Away_Name: away.Name,
    Away_Abbreviation: away.Abbreviation,
    Away_Image: away.Image,
    Away_OfflineURI: away.OfflineURI,
    Away_Score: game.AwayScore,
    Away_TotalScore: away.AggregatedScore,
    Away_Color: away.Color,
  }
}

export const ReturnTeamStatsByExtId = ReturnTeamStats

export async function ReturnGameScore(GameId: number) {
  const { HomeScore, AwayScore } = await first(GAME, sql`where ${GAME.Id} = ${GameId}`)
  return { HomeScore, AwayScore }
}

/** The addresses of both teams' logos, and how the match stands. */
export async function ReturnTeamURI(GameExtId: string, StatusExtId: string) {
  const { HomeLogo, AwayLogo } = await first(LASTEST, sql`where ${LASTEST.GameExtId} = ${GameExtId}`)
  return { HomeURI: HomeLogo, AwayURI: AwayLogo, StatusId: await ReturnStatus(StatusExtId) }
}

interface SoughtGame {
  /** Day and hour. */
  readonly Schedule: string
  /** The teams' ids at the provider. */
  readonly HomeTeam: string
  readonly AwayTeam: string
  /** "0" stands for none, too. */
  readonly TournamentExtId: string
  readonly TournamentDesignation: string
  readonly TicketingId: string
}

/** The number of the match that a season pass means; 0 if the device doesn't hold it. */
export async function GetGameByAPI(sought: SoughtGame): Promise<number> {
  const { Schedule, HomeTeam, AwayTeam, TournamentExtId, TournamentDesignation, TicketingId } = sought
  const ticketed = TicketingId && (await first(GAME, sql`where ${GAME.TicketingId} = ${TicketingId}`)).Id
  if (ticketed) return ticketed
  const date = parseDate(Schedule)
  const onDay = sql`${ScheduleTo} >= ${midnight(date)} and ${ScheduleTo} < ${midnight(date, 1)}`
  const isNamed = TournamentExtId !== '' && TournamentExtId !== '0'
  if (!isNamed && TournamentDesignation === '') return (await first(GAME, sql`where ${onDay}`)).Id
  const tournament = isNamed
    ? sql`${TOURNAMENT.ExternalId} = ${TournamentExtId}`
    : sql`upper(${TOURNAMENT.Name}) = upper(${TournamentDesignation})`
  const [found] = await find(
    select(
      [GAME, Home, Away],
      sql`join ${TOURNAMENT} on ${TOURNAMENT.Id} = ${GAME.TournamentId} ${withTeams}
        where ${tournament} and ${onDay} and ${Home.ExternalId} = ${HomeTeam} and ${Away.ExternalId} = ${AwayTeam}`,
    ),
  )
  return found?.GAME.Id ?? 0
}

/** Brings the teams of a tournament's matches; answers whether the device holds any of the matches. */
export async function HaveGame(TournamentId: number): Promise<boolean> {
  const { ExternalId } = await first(TOURNAMENT, sql`where ${TOURNAMENT.Id} = ${TournamentId}`)
  if (ExternalId === '') return false
  let isHeld = false
  for (const { id, teams } of await API_GetAllMatchSeasonByTournament(version, ExternalId)) {
    await LoadTeamByMatch(teams)
    const { Id } = await first(GAME, sql`where ${GAME.ExternalId} = ${id}`)
    isHeld ||= Id !== 0
  }
  return isHeld
}

interface GamesWithTop {
  readonly GameList: readonly GAMERec[]
  readonly TopGame: GAMERec
  readonly AllLoaded: boolean
}

/** The first matches of a tournament, 0 for all, and the one that matters now. */
export async function GetGameAndTop(TournamentId: number, ListSize = 0): Promise<GamesWithTop> {
  const games = await find(select(GAME, sql`where ${GAME.TournamentId} = ${TournamentId} order by ${ScheduleTo}`))
  const top = await GetClosestGame(TournamentId)
  return {
    GameList: ListSize > 0 ? games.slice(0, ListSize) : games,
    TopGame: games.find(({ Id }) => Id === top) ?? blank(GAME),
    AllLoaded: ListSize <= 0 || games.length <= ListSize,
  }
}
