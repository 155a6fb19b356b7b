/** What has happened in a match, and the same in figures. */
import { STATE } from '../../../src/core_service/tables'
import { goals, theirGoals } from '../goals'
import { type Footballer, lineUpOf, playersOf } from '../people'
import { playedMinute } from '../played_match'
import type { Match } from '../season'
import { quelmar, type Team } from '../teams'

export interface Happening {
  readonly minute: number
  readonly kind: 'goal' | 'yellowCard' | 'substitution'
  readonly team: Team
  readonly player: Footballer
  /** Who comes for the player, or gave the ball. */
  readonly other?: Footballer | undefined
}

export const numberOf = ({ id }: Pick<Match, 'id'>): number => Number(id.split(':').at(-1))
export const hasBegun = ({ state }: Pick<Match, 'state'>): boolean => state !== STATE.notStarted

/** One of a list, chosen by a number that may be larger than it. */
export const pick = <T>(from: readonly T[], by: number): T => from[by % from.length] as T

const scored = (match: Match, team: Team): number => match.score?.[team === match.home ? 0 : 1] ?? 0

/** In the match that is played here, those that are still to fall are among them. */
function goalsOf(match: Match, team: Team): Happening[] {
  const [front = [], middle = []] = lineUpOf(team).lines
  const scorers = [...front, ...middle]
  const ours = team === quelmar ? (goals[match.id] ?? []) : []
  const minutes = team === quelmar ? ours.map(([, minute]) => minute) : (theirGoals[match.id] ?? [])
  return Array.from({ length: Math.max(scored(match, team), minutes.length) }, (_, index) => {
    const [name] = ours[index] ?? []
    const minute = minutes[index] ?? ((numberOf(match) * 7 + index * 31) % 86) + 3
    const player = playersOf(team).find(player => player.name === name) ?? pick(scorers, numberOf(match) + index * 2)
    const others = scorers.filter(other => other !== player)
    return { minute, kind: 'goal', team, player, other: pick(others, numberOf(match) + index) }
  })
}

function changesOf(match: Match, team: Team): Happening[] {
  const { lines, substitutes } = lineUpOf(team)
  const leaving = lines.slice(0, -1).flat()
  const turn = numberOf(match) + (team === match.home ? 0 : 3)
  const gone = new Set<string>()
  return [61, 74, 82].map((from, index) => {
    const minute = from + (turn % 5)
    // Whoever has a part in a later goal is still on the pitch.
    const later = goalsOf(match, team).filter(goal => goal.minute >= minute)
    const needed = new Set(later.flatMap(({ player, other }) => [player.id, other?.id]))
    const player = pick(
      leaving.filter(({ id }) => !needed.has(id) && !gone.has(id)),
      turn + index * 3,
    )
    gone.add(player.id)
    // The second keeper stays on the bench.
    return { minute, kind: 'substitution', team, player, other: substitutes[index + 1] }
  })
}

function cardsOf(match: Match, team: Team): Happening[] {
  const turn = numberOf(match) + (team === match.home ? 5 : 2)
  return Array.from({ length: turn % 3 }, (_, index) => ({
    minute: ((turn * 11 + index * 23) % 40) + 20,
    kind: 'yellowCard',
    team,
    player: pick(lineUpOf(team).lines.slice(0, -1).flat(), turn + index * 5 + 1),
  }))
}

/** How far a match has come. */
export function minuteOf(match: Match): number {
  if (!hasBegun(match)) return 0
  return match.state === STATE.live ? playedMinute() : Number.POSITIVE_INFINITY
}

/** The latest first; nothing before the match has begun, and nothing that is still to come. */
export function courseOf(match: Match): Happening[] {
  if (!hasBegun(match)) return []
  const now = minuteOf(match)
  return [match.home, match.away]
    .flatMap(team => [
      ...goalsOf(match, team).slice(0, scored(match, team)),
      ...changesOf(match, team),
      ...cardsOf(match, team),
    ])
    .filter(({ minute, kind }) => kind === 'goal' || minute <= now)
    .sort((one, other) => other.minute - one.minute)
}

export type Figure = 'possession' | 'shots' | 'onTarget' | 'corners' | 'fouls' | 'yellowCards'

/** Of the home team and the away team. */
export function figuresOf(match: Match): Readonly<Record<Figure, readonly [number, number]>> {
  const number = numberOf(match)
  const [home = 0, away = 0] = match.score ?? []
  const possession = 39 + ((number * 7) % 23)
  const cards = courseOf(match).filter(({ kind }) => kind === 'yellowCard')
  const cardsOfTeam = (team: Team) => cards.filter(card => card.team === team).length
  const onTarget = [home + 2 + (number % 4), away + 1 + (number % 3)] as const
  return {
    possession: [possession, 100 - possession],
    shots: [onTarget[0] + 4 + (number % 5), onTarget[1] + 3 + (number % 6)],
    onTarget,
    corners: [3 + (number % 6), 2 + (number % 5)],
    fouls: [8 + (number % 7), 9 + (number % 5)],
    yellowCards: [cardsOfTeam(match.home), cardsOfTeam(match.away)],
  }
}
