import { type LASTESTRec, STATE } from '../core_service/tables'
import { dayText } from '../runtime/dates'
import { isOver, SetMatchInfoState } from './match_state'

type Listed = Pick<LASTESTRec, 'StateId' | 'ScheduleTo'>

/**
 * The position of the match that a person wants to see first: the one that is played, or else today's, which stays
 * after its end, or else the next one, or else the last.
 */
export function openingMatch(matches: readonly Listed[], now: Date): number {
  const today = dayText(now)
  const isToday = ({ ScheduleTo }: Listed) => dayText(ScheduleTo) === today
  const isComing = ({ StateId, ScheduleTo }: Listed) => !isOver(StateId) && dayText(ScheduleTo) >= today
  const isPlayed = ({ StateId, ScheduleTo }: Listed) => SetMatchInfoState(StateId, ScheduleTo, now) === STATE.live
  const wishes = [isPlayed, (match: Listed) => isToday(match) && isComing(match), isToday, isComing]
  return wishes.map(wish => matches.findIndex(wish)).find(position => position >= 0) ?? matches.length - 1
}
