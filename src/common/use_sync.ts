/**
 * A screen's refresh from the club's server: it runs when the screen appears, when the person comes back
 * to the app or into the reach of a network, and on request; one that has failed, a few times more by itself. What
 * it brings shows by itself, through the live queries.
 *
 *   const refresh = useSync(refreshReferees)
 *   <Layout onPullToRefresh={refresh.again}> … <Pending refresh={refresh} rows={5} />
 *
 * It keeps the first work that it is given: what that depends on belongs into the component's `key`.
 *
 *   <TournamentGames key={TournamentId} TournamentId={TournamentId} />
 */
import { type ReadonlySignal, signal } from '@preact/signals'
import type { RefObject } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import { allRead } from '../core_service/live'
import { loadPart } from '../phone/lost_files'
import { untilMoving } from '../runtime/motion'
import { shared } from '../runtime/shared'
import { isOnline } from './connectivity'
import { returned } from './present_time'
import { tryLater } from './try_later'
import { untilDrawn } from './until_drawn'

/**
 * Where a part of a screen leaves the `again` of its own refresh, for a pull on the whole screen. Whoever loaded the same
 * past the refresh would leave its `hasFailed` as it was.
 *
 *   const games = useRef(async () => {})
 *   <Layout onPullToRefresh={() => games.current()}> … <TournamentGames again={games} />
 */
export type Again = RefObject<() => Promise<void>>

/** A weak signal may last for a minute. What has not come by then may not be there at all. */
const mostTriesMore = 3

interface Refresh {
  /** Whether the first run has ended, well or not: what is missing then stays missing for now. */
  readonly isOver: ReadonlySignal<boolean>
  /** Whether the last run has not brought what it should. */
  readonly hasFailed: ReadonlySignal<boolean>
  /** Asked during a run, it starts no other and answers when that one ends. */
  again(): Promise<void>
  /** The same for who comes back: what is under way may have begun long before, so another run follows it. */
  afresh(): Promise<void>
  /** Nobody waits for another try any more. */
  end(): void
}

/**
 * Answers whether all has come, as a `sync` does. Work that leaves the club alone while the phone's own is fresh asks it all
 * the same when that `isWanted`: a person has pulled the screen down, or tapped "Tentar de novo".
 */
type Work = (isWanted: boolean) => Promise<boolean>

export function refreshBy(work: Work): Refresh {
  const isOver = signal(false)
  const hasFailed = signal(false)
  let running: Promise<void> = Promise.resolve()
  let callOff = () => {}
  let hasEnded = false

  const run = shared(async (isWanted: boolean, inVain: number) => {
    callOff()
    let hasCome = false
    try {
      hasCome = await work(isWanted)
    } finally {
      await allRead()
      hasFailed.value = !hasCome
      isOver.value = true
      if (!hasCome && !hasEnded && inVain < mostTriesMore) {
        callOff = tryLater(() => run(isWanted, inVain + 1), inVain + 1)
      }
    }
  })
  const begin = (isWanted: boolean) => {
    running = run(isWanted, 0)
    return running
  }
  const comeBack = () => begin(false)
  return {
    isOver,
    hasFailed,
    again: () => begin(true),
    afresh: () => running.then(comeBack, comeBack),
    end: () => {
      hasEnded = true
      callOff()
    },
  }
}

export interface Refreshed {
  readonly isOver: boolean
  readonly hasFailed: boolean
  again(): Promise<void>
}

export function useSync(work: Work): Refreshed {
  // On a first visit the part of the app that does the work may have been lost on the way.
  const [refresh] = useState(() => refreshBy(isWanted => loadPart(() => work(isWanted))))
  useEffect(() => {
    if (isOnline.value || !refresh.isOver.value) untilMoving().then(untilDrawn).then(refresh.afresh)
  }, [isOnline.value, returned.value])
  useEffect(() => refresh.end, [])
  return { isOver: refresh.isOver.value, hasFailed: refresh.hasFailed.value, again: refresh.again }
}
