/**
 * A screen's refresh from the club's server: it runs when the screen appears, when the person comes back
 * to the app or into the reach of a network, and on request; one that has failed, a few times more by itself. What
 * it brings shows by itself, through the live queries.
 *
 *   const refresh = useSync(refreshReferees)
 *   <Layout onPullToRefresh={refresh.again}> … <Pending refresh={refresh} rows={5} />
 */
import { type ReadonlySignal, signal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { allRead } from '../core_service/live'
import { loadPart } from '../phone/lost_files'
import { untilMoving } from '../runtime/motion'
import { shared } from '../runtime/shared'
import { isOnline } from './connectivity'
import { returned } from './present_time'
import { tryLater } from './try_later'
import { untilDrawn } from './until_drawn'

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

/** `work` answers whether all has come, as a `sync` does. */
export function refreshBy(work: () => Promise<boolean>): Refresh {
  const isOver = signal(false)
  const hasFailed = signal(false)
  let running: Promise<void> = Promise.resolve()
  let callOff = () => {}
  let hasEnded = false

  const run = shared(async (inVain: number) => {
    callOff()
    let hasCome = false
    try {
      hasCome = await work()
    } finally {
      await allRead()
      hasFailed.value = !hasCome
      isOver.value = true
      if (!hasCome && !hasEnded && inVain < mostTriesMore) callOff = tryLater(() => run(inVain + 1), inVain + 1)
    }
  })
  const again = () => {
    running = run(0)
    return running
  }
  return {
    isOver,
    hasFailed,
    again,
    afresh: () => running.then(again, again),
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

export function useSync(work: () => Promise<boolean>): Refreshed {
  // On a first visit the part of the app that does the work may have been lost on the way.
  const [refresh] = useState(() => refreshBy(() => loadPart(work)))
  useEffect(() => {
    if (isOnline.value || !refresh.isOver.value) untilMoving().then(untilDrawn).then(refresh.afresh)
  }, [isOnline.value, returned.value])
  useEffect(() => refresh.end, [])
  return { isOver: refresh.isOver.value, hasFailed: refresh.hasFailed.value, again: refresh.again }
}
