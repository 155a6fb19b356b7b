import { useRef } from 'preact/hooks'
import { type Change, changeBetween, type Point, type Size } from './zoom'

export interface Frame extends Size {
  /** Where an event took place, measured from the middle of the frame. */
  placeOf(event: MouseEvent): Point
}

/** Measures an element in pixels, or in units of which it is `units` wide. */
export function frameOf(element: Element, units?: number): Frame {
  const { left, top, width, height } = element.getBoundingClientRect()
  const unit = units ? width / units : 1
  return {
    width: width / unit,
    height: height / unit,
    placeOf: ({ clientX, clientY }) => ({
      x: (clientX - left - width / 2) / unit,
      y: (clientY - top - height / 2) / unit,
    }),
  }
}

/** Follows one or two fingers on an element, which is measured when the first comes down and not at every move. */
export function useFingers(report: (change: Change, frame: Frame, event: PointerEvent) => void, units?: number) {
  const touch = useRef<{ frame: Frame; fingers: Map<number, Point> } | undefined>(undefined)

  const onPointerDown = (event: PointerEvent & { currentTarget: Element }) => {
    touch.current ??= { frame: frameOf(event.currentTarget, units), fingers: new Map() }
    const { frame, fingers } = touch.current
    if (fingers.size === 2) return
    fingers.set(event.pointerId, frame.placeOf(event))
    event.currentTarget.setPointerCapture(event.pointerId)
  }

  const onPointerMove = (event: PointerEvent) => {
    if (!touch.current?.fingers.has(event.pointerId)) return
    const { frame, fingers } = touch.current
    const before = [...fingers.values()]
    fingers.set(event.pointerId, frame.placeOf(event))
    report(changeBetween(before, [...fingers.values()]), frame, event)
  }

  const onPointerEnd = (event: PointerEvent) => {
    touch.current?.fingers.delete(event.pointerId)
    if (touch.current?.fingers.size === 0) touch.current = undefined
  }

  return { onPointerDown, onPointerMove, onPointerUp: onPointerEnd, onPointerCancel: onPointerEnd }
}
