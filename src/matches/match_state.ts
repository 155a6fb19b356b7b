/** How a match stands. */
import { STATE } from '../core_service/tables'

/** In milliseconds, the break and added time among them. */
export const longestMatch = 3 * 60 * 60 * 1000

/** A match whose kick-off has passed is being played, even if the club has not said so yet; but not for ever. */
export function SetMatchInfoState(ActualStateId: number, ScheduleOn: Date, now = new Date()): number {
  const since = now.getTime() - ScheduleOn.getTime()
  return ActualStateId === STATE.notStarted && since > 0 && since <= longestMatch ? STATE.live : ActualStateId
}

export const isOver = (StateId: number): boolean => StateId === STATE.ended || StateId === STATE.closed
