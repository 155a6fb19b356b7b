import type { TargetedTouchEvent } from 'preact'
import { useRef } from 'preact/hooks'

interface Swipes {
  readonly onLeft?: () => void
  readonly onRight?: () => void
}

/** Shorter movements are taps, steeper ones scroll the page. */
const shortest = 40

/** Tells sideways swipes on an element: `<div {...useSwipe({ onLeft: next })}>`. */
export function useSwipe({ onLeft, onRight }: Swipes) {
  const start = useRef({ x: 0, y: 0 })
  return {
    onTouchStart: ({ touches: [finger] }: TargetedTouchEvent<HTMLElement>) => {
      if (finger) start.current = { x: finger.clientX, y: finger.clientY }
    },
    onTouchEnd: ({ changedTouches: [finger] }: TargetedTouchEvent<HTMLElement>) => {
      if (!finger) return
      const aside = finger.clientX - start.current.x
      const along = finger.clientY - start.current.y
      if (Math.abs(aside) < Math.max(shortest, Math.abs(along) * 2)) return
      if (aside < 0) onLeft?.()
      else onRight?.()
    },
  }
}
