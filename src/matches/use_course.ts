import { useSignal } from '@preact/signals'
import { useEffect } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { isInFront, usePresentMinute } from '../common/present_time'
import { STATE } from '../core_service/tables'
import { guarded } from '../runtime/errors'
import type { LiveMatch } from './live_client'
import { SetMatchInfoState } from './match_state'

/**
 * What the hub tells of a match, as soon as it has told something. A page that nobody sees holds no connection; it
 * keeps the last that it knew, and catches up when the person returns.
 */
function useHub(matchId: string, isPlayed: boolean): LiveMatch | undefined {
  const latest = useSignal<LiveMatch | undefined>(undefined)
  const isFollowed = isPlayed && isOnline.value && isInFront.value
  useEffect(() => {
    if (!isFollowed) return
    let isLeft = false
    let stop = () => {}
    guarded('LiveMatch.followMatch', undefined, async () => {
      const { followMatch, openHub } = await import('./playing')
      const show = (live: LiveMatch) => {
        latest.value = live
      }
      if (!isLeft) stop = followMatch(matchId, openHub, show)
    })
    return () => {
      isLeft = true
      stop()
    }
  }, [matchId, isFollowed])

  const live = latest.value?.matchId === matchId ? latest.value : undefined
  const isEnded = live?.gameState === 'Ended'
  useEffect(() => {
    if (!live) return
    const { homeScore: HomeScore, awayScore: AwayScore } = live
    const course = { StateId: isEnded ? STATE.ended : STATE.live, HomeScore, AwayScore }
    guarded('LiveMatch.UpdateGameLive', undefined, async () =>
      (await import('./playing')).UpdateGameLive(matchId, course),
    )
  }, [matchId, live?.homeScore, live?.awayScore, isEnded])
  return live
}

/** A match as the device lists it. */
interface Listed {
  readonly id: string
  readonly kickOff: Date
  /** One of STATE. */
  readonly state: number
  readonly score: Score
}

export type Score = readonly [home: number, away: number]

export interface Course {
  readonly now: Date
  readonly state: number
  readonly score: Score
  /** While it is played, once the hub has told. */
  readonly live: LiveMatch | undefined
}

/** How a match stands now, minute by minute while it is played. Only one that is seen is worth a connection. */
export function useCourse({ id, kickOff, state, score }: Listed, isSeen = true): Course {
  const now = usePresentMinute()
  const stateNow = SetMatchInfoState(state, kickOff, now)
  const isPlayed = stateNow === STATE.live
  const live = useHub(id, isPlayed && isSeen)
  if (!isPlayed || !live) return { now, state: stateNow, score, live: undefined }
  const isEnded = live.gameState === 'Ended'
  return { now, live, state: isEnded ? STATE.ended : STATE.live, score: [live.homeScore, live.awayScore] }
}
