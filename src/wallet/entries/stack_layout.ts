/** The height of an entry's head, and of the strip at the foot of the stack that the closed entries share. */
export const head = 50

/**
 * Where the entries lie, in pixels from the top of the stack, which is `height` high. Closed, they are fanned so that
 * each head stays in view. An open one stands at the top, and the others have dropped into the strip.
 */
export function stackLayout(count: number, height: number, opened = -1): number[] {
  const entries = Array.from({ length: count }, (_, index) => index)
  if (opened < 0) return entries.map(index => index * Math.min(head, height / count))
  const apart = count > 1 ? head / (count - 1) : 0
  return entries.map(index => (index === opened ? 0 : height - head + apart * (index > opened ? index - 1 : index)))
}
