import { useSignal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { isInFront, isWithin, usePresentMinute } from '../common/present_time'
import { STATE } from '../core_service/tables'
import { loadPart } from '../phone/lost_files'
import { guarded } from '../runtime/errors'
import { lastWordOn, noteWord } from './last_word'
import type { LiveMatch } from './live_client'
import { hasBegun } from './live_match'
import { isDue, isOver, type Listed, type Score, standing } from './match_state'

/** What the hub told last, for the next screen that shows the match: it hears nothing itself for some seconds. */
let toldLast: LiveMatch | undefined

/** After so long without a word from the hub, the club's own answers know more. In milliseconds. */
const silence = 2 * 60 * 1000
const isFresh = ({ heardOn }: LiveMatch): boolean => isWithin(heardOn, silence)

/** Notes in all lists how a match stands. */
const noteCourse = (matchId: string, StateId: number, [HomeScore, AwayScore]: Score) =>
  guarded('LiveMatch.UpdateGameLive', undefined, async () =>
    (await import('./playing')).UpdateGameLive(matchId, { StateId, HomeScore, AwayScore }),
  )

/**
 * What the hub tells of a match, as soon as it has told something. A page that nobody sees holds no connection; it
 * keeps the last that it knew, and catches up when the person returns.
 */
function useHub({ id: matchId, state }: Listed, isPlayed: boolean): LiveMatch | undefined {
  const [before] = useState(toldLast && isFresh(toldLast) ? toldLast : undefined)
  const latest = useSignal(before)
  const isFollowed = isPlayed && isOnline.value && isInFront.value
  useEffect(() => {
    if (!isFollowed) return
    let isLeft = false
    let stop = () => {}
    guarded('LiveMatch.followMatch', undefined, async () => {
      const { followMatch, openHub } = await loadPart(() => import('./playing'))
      const show = (live: LiveMatch) => {
        latest.value = toldLast = live
        noteWord(matchId, live.heardOn.getTime())
      }
      if (!isLeft) stop = followMatch(matchId, openHub, show)
    })
    return () => {
      isLeft = true
      stop()
    }
  }, [matchId, isFollowed])

  const last = latest.value
  const isTold = last?.matchId === matchId && (state === STATE.live || hasBegun(last))
  const live = isTold ? last : undefined
  const isEnded = live?.gameState === 'Ended'
  // What the screen before was told stands in the tables, where the club may have put something newer since.
  const isNews = live !== before
  useEffect(() => {
    if (!live || !isNews) return
    noteCourse(matchId, isEnded ? STATE.ended : STATE.live, [live.homeScore, live.awayScore])
  }, [matchId, live?.homeScore, live?.awayScore, isEnded, isNews])
  return live
}

/** Between two questions to the club about a match of which the hub tells nothing, in milliseconds. */
const untilNextQuestion = 5 * 60 * 1000

export interface Course {
  readonly now: Date
  /** One of STATE. */
  readonly state: number
  /** None while nobody has told one. */
  readonly score: Score | undefined
  /** While it is played, as long as the hub tells. */
  readonly live: LiveMatch | undefined
}

/**
 * How a match stands now, minute by minute while it is played. Only one that is seen is worth a connection. `refresh`
 * asks the club about it: when its hour has come, only the club knows whether it begins late, and when the hub has fallen
 * silent, how it goes on.
 */
export function useCourse(match: Listed, refresh: () => unknown, isSeen = true): Course {
  const now = usePresentMinute()
  const { state, score } = standing(match, now)
  const isExpected = isDue(match, now)
  const isFollowed = isExpected || state === STATE.live
  const heard = useHub(match, isFollowed && isSeen)
  const live = heard && isFresh(heard) ? heard : undefined

  // The club has told the end before the hub could, and only in the list that is shown here.
  useEffect(() => {
    if (!isOver(state) || !score || toldLast?.matchId !== match.id || toldLast.gameState === 'Ended') return
    toldLast = undefined
    noteCourse(match.id, state, score)
  }, [match.id, state])

  const wordOn = lastWordOn(match.id)
  const isSilent = state === STATE.live && wordOn !== undefined && !isWithin(wordOn, silence)
  const turn = (isExpected || isSilent) && isSeen ? Math.floor(now.getTime() / untilNextQuestion) : 0
  useEffect(() => {
    if (turn) refresh()
  }, [match.id, turn])

  if (!isFollowed || !live) return { now, state, score, live: undefined }
  const isEnded = live.gameState === 'Ended'
  return { now, live, state: isEnded ? STATE.ended : STATE.live, score: [live.homeScore, live.awayScore] }
}
