import { useSignal } from '@preact/signals'
import { useEffect } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { isInFront } from '../common/present_time'
import { STATE } from '../core_service/tables'
import { guarded } from '../runtime/errors'
import { openHub } from './hub'
import { followMatch, type LiveMatch } from './live_client'
import { UpdateGameLive } from './update_game'

/**
 * How a match stands while it is played, as soon as the hub has told. A page that nobody sees holds no connection,
 * and keeps showing the last that it knew until it has caught up.
 *
 *   const live = useLiveMatch(GameExtId, isPlayedNow(match, now))
 */
export function useLiveMatch(matchId: string, isPlayed: boolean): LiveMatch | undefined {
  const latest = useSignal<LiveMatch | undefined>(undefined)
  const isFollowed = isPlayed && isOnline.value && isInFront.value
  useEffect(() => {
    if (!isFollowed) return
    return followMatch(matchId, openHub, live => {
      latest.value = live
    })
  }, [matchId, isFollowed])

  const live = latest.value?.matchId === matchId ? latest.value : undefined
  const isEnded = live?.gameState === 'Ended'
  useEffect(() => {
    if (!live) return
    const { homeScore: HomeScore, awayScore: AwayScore } = live
    const course = { StateId: isEnded ? STATE.ended : STATE.live, HomeScore, AwayScore }
    guarded('LiveMatch.UpdateGameLive', undefined, () => UpdateGameLive(matchId, course))
  }, [matchId, live?.homeScore, live?.awayScore, isEnded])
  return live
}
