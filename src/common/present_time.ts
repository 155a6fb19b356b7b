import { signal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { midnight } from '../runtime/dates'

/** When the person last came back to the app. */
export const returned = signal(Date.now())
/** Whether the app is what the person looks at. */
export const isInFront = signal(globalThis.document?.visibilityState !== 'hidden')
globalThis.document?.addEventListener('visibilitychange', () => {
  isInFront.value = document.visibilityState === 'visible'
  if (isInFront.value) returned.value = Date.now()
})

/** Whether something was done within the last so many milliseconds; what a wrong clock has put into the future was not. */
export const isWithin = (done: Date, milliseconds: number): boolean => {
  const passed = Date.now() - done.getTime()
  return passed >= 0 && passed <= milliseconds
}

/** The present time, for what is drawn with it: it is drawn again when the person comes back to the app. */
export const presentTime = (): Date => new Date(Math.max(returned.value, Date.now()))

/** Draws a component again each time that the wait has passed. */
function useClock(waitOf: () => number): void {
  const [, redraw] = useState(0)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const wait = () => {
      timer = setTimeout(() => {
        redraw(Date.now())
        wait()
      }, waitOf())
    }
    wait()
    return () => clearTimeout(timer)
  }, [])
}

const aMinute = 60_000
const untilNextMinute = () => aMinute - (Date.now() % aMinute)
const untilMidnight = () => midnight(new Date(), 1).getTime() - Date.now()

/** The present time, for what changes with the clock: it is drawn again at every full minute. */
export function usePresentMinute(): Date {
  useClock(untilNextMinute)
  return presentTime()
}

/** The midnight with which today began: what is drawn with it is drawn again when the next day begins. */
export function useToday(): Date {
  useClock(untilMidnight)
  return midnight(presentTime())
}
