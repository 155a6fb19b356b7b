import { useLive } from '../../core_service/live'
import type { GAME_NEWRec } from '../../core_service/tables'
import { type Listed, listedGame } from '../match_state'
import { calledOff } from '../queries'

/** Answers how to read a match of the season's list: one that was called off has no score. */
export function useListedGame(): (match: GAME_NEWRec) => Listed {
  const { rows } = useLive(calledOff)
  return match => {
    const isCalledOff = rows.some(({ Id }) => Id === match.Id)
    return { ...listedGame(match), ...(isCalledOff && { score: undefined }) }
  }
}
