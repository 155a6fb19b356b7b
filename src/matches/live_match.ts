import {
  type Attribute,
  blank,
  boolean,
  fromJson,
  integer,
  type Json,
  type RecordOf,
  shape,
  text,
} from '../runtime/record'

/** How a match stands while it is played. */
export const LiveGameState = shape({
  // The hub's word: "FirstHalf", "Break", "Ended" …
  gameState: text(),
  // An instant in ISO 8601.
  lastUpdated: text(),
  matchId: text(),
  stoped: boolean(),
  awayScore: integer(),
  currentMinute: integer(),
  extendedTime: integer(),
  gameTotalMinutes: integer(),
  homeScore: integer(),
  // Above 100 in added time.
  percentage: integer(),
})
export type LiveGameState = RecordOf<typeof LiveGameState>

/** A whole number from 0 up; anything else counts as not told. */
const count = (): Attribute<number | undefined> => ({
  type: 'integer',
  blank: () => undefined,
  fromJson: json => (/^\d{1,3}$/.test(String(json)) ? Number(json) : undefined),
  toJson: value => value ?? null,
})

/** What the live-match hub tells: always the minute, and whatever else has changed. */
const LiveMessage = shape({ matchTime: count(), homeScore: count(), awayScore: count(), status: text() })
export type LiveMessage = Partial<RecordOf<typeof LiveMessage>>

/** Answers nothing for a message that makes no sense at all. */
export function readMessage(json: Json): LiveMessage | undefined {
  const message = fromJson(LiveMessage, json)
  const { matchTime, homeScore, awayScore, status } = message
  return status || [matchTime, homeScore, awayScore].some(told => told !== undefined) ? message : undefined
}

export const beforeFirstMessage = (matchId: string, now: Date): LiveGameState =>
  blank(LiveGameState, { matchId, lastUpdated: now.toISOString(), extendedTime: 10, gameTotalMinutes: 90 })

function clockIn(gameState: string): Partial<LiveGameState> {
  switch (gameState) {
    case 'FirstHalf':
    case 'SecondHalf':
      return { gameTotalMinutes: 90, stoped: false }
    case 'FirstExtraHalf':
    case 'SecondExtraHalf':
      return { gameTotalMinutes: 120, stoped: false }
    case 'Penalties':
      return { gameTotalMinutes: 120, stoped: true }
    default:
      return { stoped: true }
  }
}

function changed(state: LiveGameState, change: Partial<LiveGameState>, now: Date): LiveGameState {
  const next = { ...state, ...change, lastUpdated: now.toISOString() }
  return { ...next, percentage: Math.floor((next.currentMinute * 100) / next.gameTotalMinutes) }
}

export function afterMessage(state: LiveGameState, message: LiveMessage, now: Date): LiveGameState {
  const { matchTime: currentMinute = state.currentMinute, status } = message
  const { homeScore = state.homeScore, awayScore = state.awayScore } = message
  const period = status ? { gameState: status, ...clockIn(status) } : {}
  return changed(state, { currentMinute, homeScore, awayScore, ...period }, now)
}

/** Between messages the minute moves on by itself, except in a break and after the end. */
export const isTicking = ({ gameState }: LiveGameState): boolean => gameState !== 'Break' && gameState !== 'Ended'

/** To be called once a minute: a minute that a message has just told is not counted again. */
export function afterTick(state: LiveGameState, now: Date): LiveGameState {
  const isMinuteOver = now.getTime() - Date.parse(state.lastUpdated) >= 55_000
  return isMinuteOver ? changed(state, { currentMinute: state.currentMinute + 1 }, now) : state
}

/** The last minute of each period, before added time. */
const periodEnds: Readonly<Record<string, number>> = {
  FirstHalf: 45,
  SecondHalf: 90,
  FirstExtraHalf: 105,
  SecondExtraHalf: 120,
}

/** A hub may tell of a match before the kick-off, too. A goal can come before it has named a period. */
export const hasBegun = ({ gameState }: LiveGameState): boolean =>
  gameState in periodEnds || ['', 'Break', 'Penalties', 'Ended'].includes(gameState)

/** "71′", "45+2′"; nothing while no period is played. */
export function minuteText({ gameState, currentMinute }: LiveGameState): string {
  const end = periodEnds[gameState]
  if (end === undefined) return ''
  return currentMinute > end ? `${end}+${currentMinute - end}′` : `${Math.max(currentMinute, 1)}′`
}
