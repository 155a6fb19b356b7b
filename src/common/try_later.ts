import { effect } from '@preact/signals'
import { isOnline } from './connectivity'
import { isInFront } from './present_time'

/** In milliseconds. */
const firstWait = 10_000

/**
 * Asks again for what the club has left unanswered, after a while in which the phone was online and the person there: few
 * phones tell when a weak signal is over. The wait doubles with each try that was `inVain`. Answers how to call it off.
 */
export function tryLater(work: () => unknown, inVain = 1): () => void {
  const callOff = effect(() => {
    if (!isOnline.value || !isInFront.value) return
    const next = () => {
      callOff()
      work()
    }
    const timer = setTimeout(next, firstWait * 2 ** (inVain - 1))
    return () => clearTimeout(timer)
  })
  return callOff
}
