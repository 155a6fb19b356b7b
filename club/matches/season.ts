/**
 * The season of the first team. It always stands at the same point: the league match against Vilarém is the next one,
 * this evening, or tomorrow when the evening has come too near.
 */
import { crestOf, type Drawing } from '../common/crests'

export interface Team {
  /** At the provider of sports data. */
  readonly id: string
  readonly name: string
  readonly shortName: string
  readonly color: string
  /** The address of its picture. */
  readonly crest: string
}

export interface Tournament {
  readonly id: string
  readonly name: string
}

export interface Match {
  readonly id: string
  /** The same match in the ticketing system. */
  readonly ticketingId: string
  readonly tournament: Tournament
  /** "15.ª jornada" */
  readonly round: string
  readonly home: Team
  readonly away: Team
  readonly kickOff: Date
  /** The day is known, the hour is not. */
  readonly isTimeOpen: boolean
  /** Of the home team and the away team, once the match was played. */
  readonly score?: readonly [number, number]
}

function team(number: number, shortName: string, name: string, color: string, drawing: Drawing): Team {
  return { id: `sr:competitor:${number}`, name, shortName, color, crest: crestOf(shortName, color, drawing) }
}

export const quelmar = team(7100, 'Quelmar', 'QM Quelmar', '#c30000', 'beam')

const opponents = {
  montefoz: team(7101, 'Montefoz', 'Clube Montefoz', '#1d4e89', 'disc'),
  ribadouca: team(7102, 'Ribadouça', 'União de Ribadouça', '#e07a1f', 'shield'),
  oliqueira: team(7103, 'Oliqueira', 'Oliqueira Futebol Clube', '#5a7d2a', 'shield'),
  arcozelha: team(7104, 'Arcozelha', 'Grupo Arcozelha', '#6b3fa0', 'square'),
  valeCerdo: team(7105, 'Vale Cerdo', 'Desportivo de Vale Cerdo', '#222222', 'disc'),
  lagomar: team(7106, 'Lagomar', 'Clube Naval Lagomar', '#0f7c8a', 'diamond'),
  torrebela: team(7107, 'Torrebela', 'Sociedade Torrebela', '#8a5a1f', 'square'),
  vilanova: team(7108, 'Vilanova', 'Vilanova da Costa', '#20639b', 'shield'),
  cerzeda: team(7109, 'Cerzeda', 'Cerzeda Atlético', '#b5338a', 'disc'),
  penhavela: team(7110, 'Penhavela', 'União Penhavela', '#3c6e47', 'square'),
  fontarem: team(7111, 'Fontarém', 'Clube de Fontarém', '#2b9eb3', 'disc'),
  serra: team(7112, 'Atl. Serra', 'Atlético da Serra', '#444b6e', 'diamond'),
  portazul: team(7113, 'Portazul', 'Portazul Sport', '#0b4fd6', 'shield'),
  castroLuzim: team(7114, 'Castro Luzim', 'Castro Luzim Futebol', '#a23b12', 'diamond'),
  vilarem: team(7115, 'Vilarém', 'União de Vilarém', '#1f5c4a', 'diamond'),
  moinhal: team(7116, 'Moinhal', 'Grupo do Moinhal', '#7a7a1f', 'disc'),
  serralume: team(7117, 'Serralume', 'Serralume Desportivo', '#d1495b', 'square'),
}

export const teams: readonly Team[] = [quelmar, ...Object.values(opponents)]

export const league: Tournament = { id: 'sr:tournament:410', name: 'Campeonato' }
export const cup: Tournament = { id: 'sr:tournament:420', name: 'Taça da Costa' }
export const tournaments: readonly Tournament[] = [league, cup]

/** Who is met in the first half of the league, where, and how it ended: Quelmar's goals come first. */
const firstHalf: readonly (readonly [Team, 'home' | 'away', number?, number?])[] = [
  [opponents.montefoz, 'home', 2, 0],
  [opponents.ribadouca, 'away', 1, 1],
  [opponents.oliqueira, 'away', 3, 1],
  [opponents.arcozelha, 'home', 1, 0],
  [opponents.valeCerdo, 'away', 0, 2],
  [opponents.lagomar, 'home', 3, 2],
  [opponents.torrebela, 'away', 2, 2],
  [opponents.vilanova, 'home', 1, 0],
  [opponents.cerzeda, 'away', 2, 1],
  [opponents.penhavela, 'home', 4, 0],
  [opponents.fontarem, 'home', 0, 0],
  [opponents.serra, 'away', 1, 1],
  [opponents.portazul, 'away', 0, 1],
  [opponents.castroLuzim, 'home', 2, 0],
  [opponents.vilarem, 'home'],
  [opponents.moinhal, 'away'],
  [opponents.serralume, 'home'],
]

const nextRound = 15

const today = new Date()
/** Leaves enough time to lend or sell a seat before the match starts. */
const latestStart = new Date(today).setHours(17, 30, 0, 0)
const matchDay = today.getDate() + (today.getTime() > latestStart ? 1 : 0)

const inDays = (days: number, hours: number, minutes: number): Date =>
  new Date(today.getFullYear(), today.getMonth(), matchDay + days, hours, minutes)

function leagueMatch(round: number): Match {
  const [opponent, firstVenue, ours, theirs] = firstHalf[(round - 1) % firstHalf.length] ?? [opponents.vilarem, 'home']
  const isSecondLeg = round > firstHalf.length
  const isAtHome = (firstVenue === 'home') !== isSecondLeg
  const days = (round - nextRound) * 7
  const isPlayed = round < nextRound && ours !== undefined && theirs !== undefined
  return {
    id: `sr:match:${4100 + round}`,
    ticketingId: `${88100 + round}`,
    tournament: league,
    round: `${round}.ª jornada`,
    home: isAtHome ? quelmar : opponent,
    away: isAtHome ? opponent : quelmar,
    kickOff: isAtHome ? inDays(days, 20, 30) : inDays(days, 18, 0),
    isTimeOpen: round > nextRound + 6,
    ...(isPlayed && { score: isAtHome ? [ours, theirs] : [theirs, ours] }),
  }
}

const cupMatch: Match = {
  id: 'sr:match:4203',
  ticketingId: '88203',
  tournament: cup,
  round: 'Quartos de final',
  home: quelmar,
  away: opponents.cerzeda,
  kickOff: inDays(4, 19, 45),
  isTimeOpen: false,
}

/** All matches of the season, in the order in which they are played. */
export const matches: readonly Match[] = [
  ...Array.from({ length: 2 * firstHalf.length }, (_, index) => leagueMatch(index + 1)),
  cupMatch,
].sort((one, other) => one.kickOff.getTime() - other.kickOff.getTime())

export const homeMatches = (tournament: Tournament): Match[] =>
  matches.filter(match => match.tournament === tournament && match.home === quelmar)
