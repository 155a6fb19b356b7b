/**
 * The season of the first team. It always stands at the same point: the league match against Vilarém is the next one,
 * this evening, or tomorrow when the evening has come too near.
 */
import { STATE } from '../../src/core_service/tables/lists'
import type { Titles } from '../common/in_language'
import { opponents, quelmar, type Team } from './teams'

export interface Tournament {
  readonly id: string
  readonly name: Titles
}

export type Score = readonly [home: number, away: number]

export interface Match {
  readonly id: string
  /** The same match in the ticketing system. */
  readonly ticketingId: string
  readonly tournament: Tournament
  /** Counted from the first round of the tournament. */
  readonly round: number
  /** "15.ª jornada" */
  readonly roundName: Titles
  readonly home: Team
  readonly away: Team
  /** The day is known, the hour is not. */
  readonly isTimeOpen: boolean
  /** This and what follows changes with the match that is played here. */
  kickOff: Date
  /** One of STATE. */
  state: number
  /** Once the match has begun. */
  score?: Score
}

export const league: Tournament = { id: 'sr:tournament:52', name: ['Campeonato', 'League', 'Liga'] }
export const cup: Tournament = { id: 'sr:tournament:420', name: ['Taça da Costa', 'Coast Cup', 'Copa de la Costa'] }
const lighthouseCup: Tournament = {
  id: 'sr:tournament:430',
  name: ['Taça do Farol', 'Lighthouse Cup', 'Copa del Faro'],
}
export const tournaments: readonly Tournament[] = [league, cup, lighthouseCup]

type Venue = 'home' | 'away'

/** Quelmar's goals, and the other team's. */
type Result = readonly [ours: number, theirs: number]

/** Who is met in the first half of the league, where, and how it ended. */
const firstHalf: readonly (readonly [Team, Venue, Result?])[] = [
  [opponents.montefoz, 'home', [2, 0]],
  [opponents.ribadouca, 'away', [1, 1]],
  [opponents.oliqueira, 'away', [3, 1]],
  [opponents.arcozelha, 'home', [1, 0]],
  [opponents.valeCerdo, 'away', [0, 2]],
  [opponents.lagomar, 'home', [3, 2]],
  [opponents.torrebela, 'away', [2, 2]],
  [opponents.vilanova, 'home', [1, 0]],
  [opponents.cerzeda, 'away', [2, 1]],
  [opponents.penhavela, 'home', [4, 0]],
  [opponents.fontarem, 'home', [0, 0]],
  [opponents.serra, 'away', [1, 1]],
  [opponents.portazul, 'away', [0, 1]],
  [opponents.castroLuzim, 'home', [2, 0]],
  [opponents.vilarem, 'home'],
  [opponents.moinhal, 'away'],
  [opponents.serralume, 'home'],
]

/** The round that is played on match day. */
export const nextRound = 15
export const rounds = 2 * firstHalf.length

const today = new Date()
/** Leaves enough time to lend or sell a seat before the match starts. */
const latestStart = new Date(today).setHours(17, 30, 0, 0)
const matchDay = today.getDate() + (today.getTime() > latestStart ? 1 : 0)

const inDays = (days: number, hours: number, minutes: number): Date =>
  new Date(today.getFullYear(), today.getMonth(), matchDay + days, hours, minutes)

type Drawn = Pick<Match, 'tournament' | 'round' | 'roundName' | 'kickOff'> & { readonly isTimeOpen?: boolean }

/** `number` tells it apart from all others. */
function matchOf(number: number, opponent: Team, venue: Venue, result: Result | undefined, drawn: Drawn): Match {
  const isAtHome = venue === 'home'
  return {
    id: `sr:match:${number}`,
    ticketingId: `${84000 + number}`,
    home: isAtHome ? quelmar : opponent,
    away: isAtHome ? opponent : quelmar,
    isTimeOpen: false,
    state: result ? STATE.closed : STATE.notStarted,
    ...(result && { score: isAtHome ? result : [result[1], result[0]] }),
    ...drawn,
  }
}

const leagueMatches = Array.from({ length: rounds }, (_, index) => {
  const round = index + 1
  const [opponent, firstVenue, result] = firstHalf[index % firstHalf.length] ?? [opponents.vilarem, 'home']
  const isSecondLeg = index >= firstHalf.length
  const isAtHome = (firstVenue === 'home') !== isSecondLeg
  const days = (round - nextRound) * 7
  return matchOf(4100 + round, opponent, isAtHome ? 'home' : 'away', round < nextRound ? result : undefined, {
    tournament: league,
    round,
    roundName: [`${round}.ª jornada`, `Matchday ${round}`, `Jornada ${round}`],
    kickOff: isAtHome ? inDays(days, 20, 30) : inDays(days, 18, 0),
    isTimeOpen: round > nextRound + 6,
  })
})

const quarterFinal: Titles = ['Quartos de final', 'Quarter-final', 'Cuartos de final']
const lastSixteen: Titles = ['Oitavos de final', 'Round of 16', 'Octavos de final']
const thirdRound: Titles = ['3.ª eliminatória', 'Third round', '3.ª eliminatoria']
const semiFinal: Titles = ['Meia-final', 'Semi-final', 'Semifinal']

const cupMatches: readonly Match[] = [
  matchOf(4201, opponents.lagomar, 'away', [2, 1], {
    tournament: cup,
    round: 1,
    roundName: thirdRound,
    kickOff: inDays(-73, 19, 45),
  }),
  matchOf(4202, opponents.moinhal, 'home', [3, 0], {
    tournament: cup,
    round: 2,
    roundName: lastSixteen,
    kickOff: inDays(-38, 19, 45),
  }),
  matchOf(4203, opponents.cerzeda, 'home', undefined, {
    tournament: cup,
    round: 3,
    roundName: quarterFinal,
    kickOff: inDays(4, 19, 45),
  }),
  matchOf(4301, opponents.serralume, 'home', [2, 1], {
    tournament: lighthouseCup,
    round: 1,
    roundName: quarterFinal,
    kickOff: inDays(-94, 20, 0),
  }),
  matchOf(4302, opponents.portazul, 'away', undefined, {
    tournament: lighthouseCup,
    round: 2,
    roundName: semiFinal,
    kickOff: inDays(25, 20, 0),
  }),
]

/** All matches of the season, in the order in which they are played. */
export const matches: readonly Match[] = [...leagueMatches, ...cupMatches].sort(
  (one, other) => one.kickOff.getTime() - other.kickOff.getTime(),
)

export const homeMatches = (tournament: Tournament): Match[] =>
  matches.filter(match => match.tournament === tournament && match.home === quelmar)

/** Those that are still to come, the next one first; at the end of the season there are none. */
export const matchesAhead = (): Match[] => matches.filter(({ kickOff }) => kickOff.getTime() > Date.now())
