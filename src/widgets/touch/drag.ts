import { useRef } from 'preact/hooks'

interface Drag {
  /** What encloses the element doesn't notice the drag. */
  readonly isPrivate: boolean
  /** Runs at every sideways move, with the way from where the finger came down. */
  readonly follow: (offset: number) => void
  /** Runs once the finger has gone; the offset is 0 when the drag came to nothing. */
  readonly release: (offset: number, duration: number) => void
}

/** A finger that moves less was a tap. */
const tapSlack = 5
/** What was dragged comes to rest before it takes another drag. */
const restTime = 300

/** Follows one finger that drags something sideways; up and down stay the page's. */
export function useDrag({ isPrivate, follow, release }: Drag) {
  const drag = useRef<{ id: number; x: number; y: number; since: number; offset: number } | undefined>(undefined)
  const restsAt = useRef(0)

  const onPointerDown = (event: PointerEvent) => {
    if (isPrivate) event.stopPropagation()
    // A second finger means something else: the drag is over.
    if (drag.current) release(0, 0)
    const { pointerId: id, clientX: x, clientY: y, timeStamp: since } = event
    drag.current = event.isPrimary && event.button === 0 ? { id, x, y, since, offset: 0 } : undefined
  }

  const onPointerMove = (event: PointerEvent) => {
    const now = drag.current
    if (now?.id !== event.pointerId || event.timeStamp < restsAt.current) return
    const offset = event.clientX - now.x
    if (Math.abs(offset) < Math.abs(event.clientY - now.y)) return
    now.offset = offset
    follow(offset)
  }

  const onPointerEnd = (event: PointerEvent) => {
    const done = drag.current
    if (done?.id !== event.pointerId) return
    drag.current = undefined
    const isTap = Math.abs(done.offset) < tapSlack
    if (!isTap) restsAt.current = event.timeStamp + restTime
    release(isTap || event.type === 'pointercancel' ? 0 : done.offset, event.timeStamp - done.since)
  }

  /** Whether an event only follows from the drag that has just ended. */
  const isAfterDrag = (event: Event) => event.timeStamp < restsAt.current

  /** With a mouse a click comes after the drag; it is not meant for what was dragged. */
  const onClickCapture = (event: MouseEvent) => {
    if (!isAfterDrag(event)) return
    event.preventDefault()
    event.stopPropagation()
  }

  const onTouchEnd = (event: TouchEvent) => {
    if (isPrivate && isAfterDrag(event)) event.stopPropagation()
  }

  return {
    isHeld: () => drag.current !== undefined,
    handlers: {
      onPointerDown,
      onPointerMove,
      onPointerUp: onPointerEnd,
      onPointerCancel: onPointerEnd,
      onPointerLeave: onPointerEnd,
      onClickCapture,
      onTouchEnd,
    },
  }
}
