/** Tells the app the first team's matches. */
import {
  GAME_NEW,
  type GAME_NEWRec,
  LASTEST,
  type LASTESTRec,
  STATE,
  TEAM_NEW,
  type TEAM_NEWRec,
  TOURNAMENT_NEW,
} from '../../src/core_service/tables'
import {
  GetLightAppSettings,
  Sync_Lastest,
  Sync_MatchById,
  Sync_MatchsByTournament,
  Sync_Tournaments,
} from '../../src/matches/endpoints'
import { ReturnStatusFromExtId } from '../../src/matches/older/endpoints'
import { Tournament } from '../../src/matches/sports_records'
import { blank } from '../../src/runtime/record'
import { inLanguage } from '../common/in_language'
import { answer } from '../server/answers'
import { type Match, matches, tournaments } from './season'
import { quelmar, type Team } from './teams'

const football = 'sr:sport:1'
const day = 86_400_000
const stadium = { Vanue: 'Estádio da Foz', Latitude: '38.5229', Longitude: '-8.8931' }

/** Members buy first, two weeks before a match at home, until it begins. */
const ticketing = ({ ticketingId, home, kickOff }: Match) => ({
  TicketingId: ticketingId,
  ...(home === quelmar && {
    TicketingSellStartOn: new Date(kickOff.getTime() - 14 * day),
    TicketingSellEndOn: kickOff,
    TicketingURL: '/loja/bilhetes/jogos',
  }),
})

function gameOf(match: Match): GAME_NEWRec {
  const { id, tournament, round, home, away, kickOff, isTimeOpen, state, score } = match
  const [HomeScore = 0, AwayScore = 0] = score ?? []
  return blank(GAME_NEW, {
    Id: id,
    TournamentId: tournament.id,
    ScheduleTo: kickOff,
    IsUnknowSchedule: isTimeOpen,
    TVTransmition: 'Canal da Foz',
    ...ticketing(match),
    ...(home === quelmar && stadium),
    CupRoundMatch: round,
    Hashtag: '#ForcaQuelmar',
    HomeTeamExternalId: home.id,
    AwayTeamExternalId: away.id,
    StateId: state,
    IsCompleteLoad: true,
    HomeScore,
    AwayScore,
  })
}

function teamsOf({ id, home, away, score }: Match): TEAM_NEWRec[] {
  const rowOf = (team: Team, Score = 0) =>
    blank(TEAM_NEW, {
      Id: `${id}/${team.id}`,
      ExternalTeamId: team.id,
      GameId: id,
      Name: team.name,
      Abbreviation: team.shortName,
      Score,
      AggregatedScore: Score,
      Image: team.crest,
      SportId: football,
      Color: team.color,
    })
  return [rowOf(home, score?.[0]), rowOf(away, score?.[1])]
}

function latestOf(match: Match, language: string): LASTESTRec {
  const { id, tournament, roundName, home, away, kickOff, isTimeOpen, state, score } = match
  return blank(LASTEST, {
    GameExtId: id,
    TournamentExtId: tournament.id,
    TournamentName: `${inLanguage(tournament.name, language)}, ${inLanguage(roundName, language).toLowerCase()}`,
    ScheduleTo: kickOff,
    IsUnknowSchedule: isTimeOpen,
    ...ticketing(match),
    StateId: state,
    HomeAbbreviation: home.shortName,
    HomeLogo: home.crest,
    HomeScore: String(score?.[0] ?? ''),
    AwayAbbreviation: away.shortName,
    AwayLogo: away.crest,
    AwayScore: String(score?.[1] ?? ''),
  })
}

/** The last three matches and the next four, the one that is played among these. */
answer(Sync_Lastest, ({ Lang }) => {
  const behind = matches.filter(({ state, kickOff }) => state !== STATE.live && kickOff.getTime() <= Date.now()).length
  const chosen = matches.slice(Math.max(0, behind - 3), behind + 4)
  return { IsSucess: true, LastestList: chosen.map(match => latestOf(match, Lang)) }
})

answer(Sync_MatchsByTournament, ({ TournamentId }) => {
  const played = matches.filter(({ tournament }) => tournament.id === TournamentId)
  return { IsSucess: played.length > 0, Matchs: played.map(gameOf), Teams: played.flatMap(teamsOf) }
})

answer(Sync_MatchById, ({ MatchId }, { language }) => {
  const match = matches.find(({ id }) => id === MatchId)
  if (!match) return { IsSucess: false }
  const { id, name } = match.tournament
  const Tournament = blank(TOURNAMENT_NEW, { Id: id, SportId: football, Name: inLanguage(name, language) })
  return { IsSucess: true, Match: gameOf(match), Teams: teamsOf(match), Tournament }
})

answer(Sync_Tournaments, ({ teamId }, { language }) => ({
  IsSucess: teamId === quelmar.id,
  Tournament: tournaments.map(({ id, name }) =>
    blank(Tournament, {
      id,
      name: inLanguage(name, language),
      sport: 'Futebol',
      sportId: football,
      IsVisibleOnApp: true,
    }),
  ),
}))

answer(GetLightAppSettings, () => ({
  DistanceLigthApp: 0.5,
  StadiumLatitude: stadium.Latitude,
  StadiumLongitude: stadium.Longitude,
}))

/** The provider's own numbers for how a match stands. */
const states: Readonly<Record<string, number>> = {
  0: STATE.notStarted,
  6: STATE.live,
  7: STATE.live,
  31: STATE.live,
  100: STATE.ended,
  110: STATE.ended,
  120: STATE.ended,
  60: STATE.closed,
  70: STATE.closed,
}

answer(ReturnStatusFromExtId, ({ ExternalId }) => ({ StateId: states[ExternalId] ?? 0 }))
