import { effect, untracked } from '@preact/signals'
import { isOnline } from './connectivity'
import { returned } from './present_time'

/**
 * Runs at once if there is a connection, and then each time that the connection or the person comes back. Answers how to
 * end that. Signals that `work` reads are no reason to run it again.
 *
 *   whenBack(tellSignOut)
 */
export const whenBack = (work: () => unknown): (() => void) =>
  effect(() => {
    if (isOnline.value && returned.value) untracked(work)
  })
