/** The whole league: what all eighteen teams have played, and the table that follows from it. */
import { league, matches, nextRound, rounds, type Score } from './season'
import { opponents, quelmar, type Team, teams } from './teams'

export interface LeagueMatch {
  readonly round: number
  readonly home: Team
  readonly away: Team
  readonly score?: Score | undefined
}

/** Those that Quelmar meets one after the other; standing in a circle, they meet each other in the same rounds. */
const circle = Object.values(opponents)
const at = (place: number): Team => circle[(place + circle.length) % circle.length] ?? quelmar

/** How strong the teams are, the best first. */
const strength = [
  ...[opponents.portazul, quelmar, opponents.valeCerdo, opponents.ribadouca, opponents.serralume, opponents.torrebela],
  ...[opponents.vilarem, opponents.serra, opponents.fontarem, opponents.lagomar, opponents.moinhal, opponents.cerzeda],
  ...[opponents.montefoz, opponents.oliqueira, opponents.vilanova, opponents.arcozelha, opponents.castroLuzim],
]
const placeOf = (team: Team): number => (strength.includes(team) ? strength.indexOf(team) : strength.length)

const likely = [0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 3, 4]

/** The goals of one team against another in a round: always the same, more for a strong team against a weak one. */
function goalsOf(team: Team, against: Team, round: number): number {
  const luck = (circle.indexOf(team) * 5 + circle.indexOf(against) * 3 + round * 7) % 9
  const advantage = Math.round((placeOf(against) - placeOf(team)) / 5)
  return likely[Math.max(0, luck + advantage)] ?? 4
}

function roundOf(round: number): LeagueMatch[] {
  const isSecondLeg = round > rounds / 2
  const turn = (round - 1) % circle.length
  return Array.from({ length: (circle.length - 1) / 2 }, (_, index) => {
    const pair = [at(turn + index + 1), at(turn - index - 1)] as const
    const [home, away] = (index % 2 === 0) !== isSecondLeg ? pair : ([pair[1], pair[0]] as const)
    const score: Score = [goalsOf(home, away, round), goalsOf(away, home, round)]
    return { round, home, away, score: round < nextRound ? score : undefined }
  })
}

const withoutQuelmar = Array.from({ length: rounds }, (_, index) => roundOf(index + 1)).flat()

/** Every match of the league, Quelmar's among them as they stand now. */
export const leagueMatches = (): LeagueMatch[] => [
  ...matches.filter(({ tournament }) => tournament === league),
  ...withoutQuelmar,
]

export interface Standing {
  readonly team: Team
  readonly played: number
  readonly won: number
  readonly drawn: number
  readonly lost: number
  readonly scored: number
  readonly conceded: number
  readonly points: number
}

function standingOf(team: Team, all: readonly LeagueMatch[]): Standing {
  const results = all.flatMap(({ home, away, score }) => {
    if (!score || (home !== team && away !== team)) return []
    return [{ ours: score[home === team ? 0 : 1], theirs: score[home === team ? 1 : 0] }]
  })
  const won = results.filter(({ ours, theirs }) => ours > theirs).length
  const drawn = results.filter(({ ours, theirs }) => ours === theirs).length
  return {
    team,
    played: results.length,
    won,
    drawn,
    lost: results.length - won - drawn,
    scored: results.reduce((sum, { ours }) => sum + ours, 0),
    conceded: results.reduce((sum, { theirs }) => sum + theirs, 0),
    points: won * 3 + drawn,
  }
}

/** The league's table, the first team first. A match that is being played counts as it stands. */
export function leagueTable(): Standing[] {
  const all = leagueMatches()
  return teams
    .map(team => standingOf(team, all))
    .sort(
      (one, other) =>
        other.points - one.points ||
        other.scored - other.conceded - (one.scored - one.conceded) ||
        other.scored - one.scored,
    )
}
