/** How a match stands, by all that the phone has been told. */
import { played } from '../common/match_day'
import { type GAME_NEWRec, type LASTESTRec, STATE } from '../core_service/tables'
import { dayText, isNullDate } from '../runtime/dates'
import { isLate } from './late_starts'

export type Score = readonly [home: number, away: number]

/** A match as the device lists it. */
export interface Listed {
  readonly id: string
  readonly kickOff: Date
  /** The day is known, the hour is not. */
  readonly isTimeOpen: boolean
  /** One of STATE. */
  readonly state: number
  /** None before the match, nor of one that was called off. */
  readonly score?: Score | undefined
}

export const listedLatest = (match: LASTESTRec): Listed => ({
  id: match.GameExtId,
  kickOff: match.ScheduleTo,
  isTimeOpen: match.IsUnknowSchedule,
  state: match.StateId,
  score: match.HomeScore === '' ? undefined : [Number(match.HomeScore), Number(match.AwayScore)],
})

export const listedGame = (match: GAME_NEWRec): Listed => ({
  id: match.Id,
  kickOff: match.ScheduleTo,
  isTimeOpen: match.IsUnknowSchedule,
  state: match.StateId,
  score: [match.HomeScore, match.AwayScore],
})

/** A match whose kick-off has passed is being played, even if the club has not said so yet; but not for ever. */
export function SetMatchInfoState(ActualStateId: number, ScheduleOn: Date, now = new Date()): number {
  const since = now.getTime() - ScheduleOn.getTime()
  return ActualStateId === STATE.notStarted && since > 0 && since <= played ? STATE.live : ActualStateId
}

export const isOver = (StateId: number): boolean => StateId === STATE.ended || StateId === STATE.closed

/**
 * The hour of the kick-off has come, and nobody has said yet that the match has begun. A screen is drawn again in the very
 * moment that a minute begins, which counts, too: then the club is asked.
 */
export const isDue = ({ state, kickOff }: Listed, now: Date): boolean =>
  state === STATE.notStarted &&
  (kickOff.getTime() === now.getTime() || SetMatchInfoState(state, kickOff, now) === STATE.live)

const aMinute = 60 * 1000
const shortest = 90 * aMinute

/** The season's list holds 0-0 for a match that was called off. Nobody can have played it by then. */
const isTooSoon = ({ state, score, kickOff }: Listed, now: Date): boolean =>
  state === STATE.closed && score?.join() === '0,0' && now.getTime() - kickOff.getTime() < shortest

/** A phone that was away since holds the match as it was then; nobody has told it how that ended. */
function isOfEarlierDay({ state, kickOff }: Listed, now: Date): boolean {
  if (isNullDate(kickOff) || dayText(kickOff) === dayText(now)) return false
  return now.getTime() - kickOff.getTime() > (state === STATE.live ? 2 * played : played)
}

/** How a match stands now. It has a score only when somebody has told one that still holds. */
export function standing(match: Listed, now: Date): Pick<Listed, 'state' | 'score'> {
  const { state, score, isTimeOpen } = match
  if (isOver(state)) return isTooSoon(match, now) ? { state } : { state, score }
  if (isOfEarlierDay(match, now)) return { state: STATE.closed }
  if (state === STATE.live) return { state, score }
  // In the first minute the club's answer is on its way: a screen that didn't wait for it would light up before each late start.
  const isAnswered = now.getTime() - match.kickOff.getTime() >= aMinute
  const isPlayed = isDue(match, now) && isAnswered && !isTimeOpen && !isLate(match, now)
  return { state: isPlayed ? STATE.live : state }
}
