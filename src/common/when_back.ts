import { effect, untracked } from '@preact/signals'
import { isOnline } from './connectivity'
import { returned } from './present_time'
import { tryLater } from './try_later'

/**
 * Runs at once if there is a connection, and then each time that the connection or the person comes back; work that answers
 * false also runs again in between. Answers how to end that. Signals that `work` reads are no reason to run it again.
 *
 *   whenBack(tellSignOut)
 */
export const whenBack = (work: () => Promise<unknown>): (() => void) =>
  effect(() => {
    if (!isOnline.value || !returned.value) return
    let inVain = 0
    let isOver = false
    let callOff = () => {}
    const run = async () => {
      if ((await work()) === false && !isOver) callOff = tryLater(run, ++inVain)
    }
    untracked(run)
    return () => {
      isOver = true
      callOff()
    }
  })
