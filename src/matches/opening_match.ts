import { STATE } from '../core_service/tables'
import { dayText } from '../runtime/dates'
import { isOver, type Listed, standing } from './match_state'

/**
 * The position of the match that a person wants to see first: the one that is played, or else today's, which stays
 * after its end, or else the next one, or else the last.
 */
export function openingMatch(matches: readonly Listed[], now: Date): number {
  const today = dayText(now)
  const stateOf = (match: Listed) => standing(match, now).state
  const isToday = ({ kickOff }: Listed) => dayText(kickOff) === today
  const isComing = (match: Listed) => !isOver(stateOf(match)) && dayText(match.kickOff) >= today
  const isPlayed = (match: Listed) => stateOf(match) === STATE.live
  const wishes = [isPlayed, (match: Listed) => isToday(match) && isComing(match), isToday, isComing]
  return wishes.map(wish => matches.findIndex(wish)).find(position => position >= 0) ?? matches.length - 1
}
