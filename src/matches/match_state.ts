/** How a match stands. */

import { played } from '../common/light'
import { STATE } from '../core_service/tables'
import { dayText } from '../runtime/dates'

/** A match whose kick-off has passed is being played, even if the club has not said so yet; but not for ever. */
export function SetMatchInfoState(ActualStateId: number, ScheduleOn: Date, now = new Date()): number {
  const since = now.getTime() - ScheduleOn.getTime()
  if (ActualStateId === STATE.notStarted && since > 0 && since <= played) return STATE.live
  // A device that has been offline since yesterday's match still holds it as live.
  const isOfYesterday = since > 2 * played && dayText(ScheduleOn) !== dayText(now)
  return ActualStateId === STATE.live && isOfYesterday ? STATE.closed : ActualStateId
}

export const isOver = (StateId: number): boolean => StateId === STATE.ended || StateId === STATE.closed
