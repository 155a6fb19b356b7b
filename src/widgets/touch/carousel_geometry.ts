/** Where the strip of a carousel stands. Lengths are in pixels; an offset to the left is negative. */
export interface Arrangement {
  /** What the strip fills at rest. */
  readonly width: number
  /** How many items share that width. */
  readonly items: number
  /** The gap after each item. */
  readonly margin: number
}

/** From the left edge of one item to that of the next. */
export const stepOf = ({ width, items, margin }: Arrangement) => (width + margin) / items

export const restAt = (position: number, arrangement: Arrangement) => -stepOf(arrangement) * position

/** The item after or before the active one; none where the carousel ends. */
export function neighbour(position: number, way: 1 | -1, count: number, loop: boolean): number | undefined {
  const next = position + way
  if (next >= 0 && next < count) return next
  return loop && count > 0 ? (next + count) % count : undefined
}

/**
 * Whether any of an item can be seen while the strip rests. With space beside the strip the items
 * next to it look in from there.
 */
export function isInView(item: number, position: number, items: number, isCentred: boolean, looksIn: boolean): boolean {
  const first = position - (isCentred ? (items - 1) / 2 : 0)
  const beside = looksIn ? 1 : 0
  return item > first - 1 - beside && item < first + items + beside
}

const small = 0.9

/**
 * The size of an item beside the active one's. While a finger drags the strip, the active item
 * shrinks and the one that comes into view grows; both have arrived after 90 pixels.
 */
export function scaleOf(item: number, position: number, count: number, offset = 0): number {
  if (offset === 0) return item === position ? 1 : small
  const progress = Math.min(Math.abs(offset) / 1000, 0.09) + 0.01
  const coming = position - Math.sign(offset)
  const isBeyondEnd = coming < 0 || coming >= count
  if (item === (coming + count) % count) return isBeyondEnd ? 1 : small + progress
  return item === position ? 1 - progress : small
}

/** Whether a drag that has ended leads on to the neighbour: it went far enough, or it was a quick flick. */
export function leadsOn(offset: number, duration: number, arrangement: Arrangement): boolean {
  const distance = Math.abs(offset)
  return distance > stepOf(arrangement) / 3 || (distance > 20 && distance / duration > 0.3)
}
