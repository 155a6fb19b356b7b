/** How a match stands. */
import { STATE } from '../core_service/tables'
import { call } from '../runtime/server_action'
import { ReturnStatusFromExtId } from './endpoints'

/** In milliseconds, the break and added time among them. */
export const longestMatch = 3 * 60 * 60 * 1000

/** A device that has been offline since a match must not show it as the one that is played. */
const liveUntil = 12 * 60 * 60 * 1000

/** A match whose kick-off has passed is being played, even if the club has not said so yet; but not for ever. */
export function SetMatchInfoState(ActualStateId: number, ScheduleOn: Date, now = new Date()): number {
  const since = now.getTime() - ScheduleOn.getTime()
  if (ActualStateId === STATE.notStarted && since > 0 && since <= longestMatch) return STATE.live
  return ActualStateId === STATE.live && since > liveUntil ? STATE.closed : ActualStateId
}

export const isOver = (StateId: number): boolean => StateId === STATE.ended || StateId === STATE.closed

/** The state that stands for one in the provider's words; 0 for one that the club doesn't know. */
export const ReturnStatus = async (StatusExtId: string): Promise<number> =>
  (await call(ReturnStatusFromExtId, { ExternalId: StatusExtId })).StateId
