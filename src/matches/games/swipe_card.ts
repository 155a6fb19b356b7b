/** How a card that a finger moves sideways comes to lie: its face rests over the actions, or leaves them open. */

/** "left": the face has gone there, and the actions show; "right": what stands on the left shows. */
export type Rest = 'closed' | 'left' | 'right'

/** What each side takes of the card's width. */
const actions = 2 / 3
const notes = 1 / 2
/** A finger that goes less far has changed its mind. */
const decided = 1 / 8

export const restingOffset = (rest: Rest, width: number): number =>
  ({ closed: 0, left: -width * actions, right: width * notes })[rest]

/** Where the face is while a finger moves it; a step that would lead beyond either end leaves it where it was. */
export function followed(before: number, wanted: number, width: number): number {
  const isWithin = wanted > restingOffset('left', width) && wanted < restingOffset('right', width)
  return isWithin ? wanted : before
}

/** Where the face comes to rest when the finger that has moved it so far is gone. */
export function restAfter(rest: Rest, moved: number, width: number): Rest {
  if (Math.abs(moved) < width * decided) return rest
  if (moved < 0) return rest === 'right' ? 'closed' : 'left'
  return rest === 'left' ? 'closed' : 'right'
}
