/**
 * The match that is played here, from the kick-off to the end. It begins at its hour, or when the newsroom wants it to,
 * and can run faster than the clock.
 */
import { STATE } from '../../src/core_service/tables/lists'
import { SportsHubURL } from '../../src/matches/endpoints'
import { answer } from '../server/answers'
import { hangUp, hubAt, type Listener, send, sendToAll } from '../server/hub'
import { page } from '../server/pages'
import { addressOf } from '../server/security'
import { flash } from './flashes'
import { type Match, matches, type Score } from './season'

interface Phase {
  /** In minutes since the kick-off, the break of a quarter of an hour among them. */
  readonly from: number
  readonly status: string
  /** What the clock in the stadium shows at its beginning. */
  readonly minute: number
}

const phases: readonly [Phase, ...Phase[]] = [
  { from: 0, status: 'FirstHalf', minute: 1 },
  { from: 48, status: 'Break', minute: 45 },
  { from: 63, status: 'SecondHalf', minute: 46 },
  { from: 112, status: 'Ended', minute: 94 },
]
/** By the same minutes. */
const goals: Readonly<Record<number, Score>> = { 22: [0, 1], 46: [1, 1], 84: [2, 1], 105: [3, 1] }

const match = matches.find(({ state }) => state === STATE.notStarted) as Match

let minutes = 0
let clock: NodeJS.Timeout
/** How many minutes of the match pass in one. */
let speed = 1
let isInHurryForGoal = false

function status() {
  const [homeScore, awayScore] = match.score ?? [0, 0]
  const { from, status, minute } = phases.findLast(({ from }) => from <= minutes) ?? phases[0]
  return { status, matchTime: minute + (status.endsWith('Half') ? minutes - from : 0), homeScore, awayScore }
}

/** Whether the hub tells what happens: it may fall silent, or be away altogether. */
let hub: 'there' | 'silent' | 'away' = 'there'

export function setHub(to: typeof hub): void {
  hub = to
  if (hub === 'away') hangUp()
}

function tell(event: string): void {
  if (hub === 'there') sendToAll(event, status())
}

function playMinute(): void {
  minutes++
  const goal = goals[minutes]
  const phase = phases.find(({ from }) => from === minutes)
  if (goal) {
    const isOurs = goal[0] > (match.score?.[0] ?? 0)
    match.score = goal
    flash(match, 'golos', isOurs ? ['Golo!', 'Goal!', '¡Gol!'] : ['Golo sofrido:', 'Goal conceded:', 'Gol encajado:'])
    if (isInHurryForGoal) playAt(1)
  }
  if (phase?.status === 'Ended') {
    match.state = STATE.ended
    clearInterval(clock)
    flash(match, 'inicio_fim', ['Final:', 'Full time:', 'Final:'])
  }
  if (goal) tell('scoreChanged')
  else if (phase) tell('matchStatusChanged')
  // Phones count the minutes themselves, but only as fast as their clocks run.
  else if (speed > 1) tell('matchStatusReceived')
}

/** Changes the speed; `untilGoal` only until the next goal. */
export function playAt(times: number, { untilGoal = false } = {}): void {
  speed = times
  isInHurryForGoal = untilGoal
  if (match.state !== STATE.live) return
  clearInterval(clock)
  clock = setInterval(playMinute, 60_000 / speed).unref()
}

export function kickOff(): void {
  if (match.state !== STATE.notStarted) return
  clearTimeout(clock)
  Object.assign(match, { state: STATE.live, kickOff: new Date(), score: [0, 0] })
  tell('matchStatusChanged')
  flash(match, 'inicio_fim', ['Começou:', 'Kick-off:', 'Ha empezado:'])
  playAt(speed)
}

clock = setTimeout(kickOff, match.kickOff.getTime() - Date.now()).unref()

function getMatchStatus(caller: Listener, matchId: string): void {
  const isTold = hub === 'there' && matchId === match.id && match.state !== STATE.notStarted
  if (isTold) send(caller, 'matchStatusReceived', status())
}

const answerHub = hubAt('/live', { getMatchStatus })
for (const path of ['/live', '/live/']) {
  page(path, request => (hub === 'away' ? new Response(null, { status: 503 }) : answerHub(request)))
}

answer(SportsHubURL, () => ({ URL: addressOf('LIVE_HUB', '/live') }))

/** The minute that is played, without the added time of the first half. */
export function playedMinute(): number {
  const { status: phase, matchTime } = status()
  return phase === 'FirstHalf' ? Math.min(matchTime, 45) : matchTime
}

/** "Quelmar 1–1 Vilarém, 45′" */
export function standing(): string {
  const { home, away, state } = match
  if (state === STATE.notStarted) return `${home.shortName} – ${away.shortName}`
  const { homeScore, awayScore, matchTime } = status()
  return `${home.shortName} ${homeScore}–${awayScore} ${away.shortName}, ${matchTime}′`
}
