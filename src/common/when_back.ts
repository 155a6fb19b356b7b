import { effect, untracked } from '@preact/signals'
import { isOnline } from './connectivity'
import { returned } from './present_time'
import { tryLater } from './try_later'

/**
 * Runs at once if there is a connection, and then each time that the connection or the person comes back; work that answers
 * false also runs again in between, less and less often. Answers how to end that. Signals that `work` reads are no reason
 * to run it again. What has just been tried `inVain` is not run at once.
 *
 *   whenBack(tellSignOut)
 */
export const whenBack = (work: () => Promise<unknown>, inVain = 0): (() => void) =>
  effect(() => {
    let tries = inVain
    // Whenever this runs again, something has come back.
    inVain = 0
    if (!isOnline.value || !returned.value) return
    let isOver = false
    let callOff = () => {}
    const run = async () => {
      if ((await work()) === false && !isOver) callOff = tryLater(run, ++tries)
    }
    if (tries > 0) callOff = tryLater(run, tries)
    else untracked(run)
    return () => {
      isOver = true
      callOff()
    }
  })

/** The same for work that is needed once: it ends by itself as soon as that has answered true. */
export function untilDone(work: () => Promise<boolean>): () => void {
  const stop = whenBack(async () => {
    const isDone = await work()
    if (isDone) stop()
    return isDone
  })
  return stop
}
