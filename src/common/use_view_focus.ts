import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { giveFocusBack, markFocus, type Trace, traceOfTapped } from '../runtime/focus'
import { pause } from '../runtime/in_time'
import { untilDrawn } from './until_drawn'

interface Place {
  readonly scroll: number
  readonly tapped: Trace | undefined
}

/**
 * For what opens in the place of a part of the screen, and gives the screen its heading meanwhile: whoever goes by keyboard
 * or by ear begins there. Once it has closed, everybody goes on from where they were. The component that holds both calls
 * it. `closing`: how long it still covers the rest then, in milliseconds.
 */
export function useViewFocus(isOpen: boolean, closing = 0): void {
  const wasOpen = useRef(isOpen)
  const before = useRef<Place>(undefined)
  // While this is drawn, what was tapped is still there.
  if (isOpen && !wasOpen.current) before.current = { scroll: scrollY, tapped: traceOfTapped() }
  useLayoutEffect(() => {
    if (!isOpen && before.current) scrollTo(0, before.current.scroll)
  }, [isOpen])
  useEffect(() => {
    if (isOpen === wasOpen.current) return
    wasOpen.current = isOpen
    const tapped = isOpen ? undefined : before.current?.tapped
    const isFocusLeft = markFocus()
    let isOver = false
    pause(isOpen ? 0 : closing)
      .then(untilDrawn)
      .then(() => isOver || !isFocusLeft() || giveFocusBack(tapped))
    return () => {
      isOver = true
    }
  }, [isOpen])
}
