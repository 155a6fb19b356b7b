/**
 * A photo that fingers move and enlarge behind a frame. Places are measured from the middle of the
 * frame, and a scale of 1 is the photo at rest.
 */
export interface Size {
  readonly width: number
  readonly height: number
}

export interface Point {
  readonly x: number
  readonly y: number
}

export interface View extends Point {
  readonly scale: number
}

export const centre: Point = { x: 0, y: 0 }
export const atRest: View = { ...centre, scale: 1 }

/** What fingers did: where their middle is now, how far it has come, and how many times further apart they are. */
export interface Change {
  readonly at: Point
  readonly moved: Point
  readonly spread: number
}

const middle = ([first, second = first]: readonly Point[]): Point =>
  first && second ? { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 } : centre

const distance = ([first, second]: readonly Point[]) =>
  first && second ? Math.max(1, Math.hypot(first.x - second.x, first.y - second.y)) : 1

/** The change between two moments with the same fingers, one or two. */
export function changeBetween(before: readonly Point[], after: readonly Point[]): Change {
  const from = middle(before)
  const at = middle(after)
  return { at, moved: { x: at.x - from.x, y: at.y - from.y }, spread: distance(after) / distance(before) }
}

const between = (least: number, value: number, most: number) => Math.min(Math.max(value, least), most)

/** A photo larger than the frame keeps filling it; a smaller one stays in the middle. */
function keptIn(place: number, length: number, frame: number): number {
  const play = Math.max(0, length - frame) / 2
  return between(-play, place, play)
}

/** The view after a change: what was under the fingers is still there, as far as the frame allows. */
export function changed(view: View, { at, moved, spread }: Change, photo: Size, frame: Size, most: number): View {
  const scale = between(1, view.scale * spread, most)
  const growth = scale / view.scale
  return {
    scale,
    x: keptIn(at.x + (view.x + moved.x - at.x) * growth, photo.width * scale, frame.width),
    y: keptIn(at.y + (view.y + moved.y - at.y) * growth, photo.height * scale, frame.height),
  }
}

const scaled = ({ width, height }: Size, by: number): Size => ({ width: width * by, height: height * by })

/** The largest size at which a photo shows whole in a frame. */
export const whole = (photo: Size, frame: Size) =>
  scaled(photo, Math.min(frame.width / photo.width, frame.height / photo.height))

/** The smallest size at which a photo covers a frame. */
export const covering = (photo: Size, frame: Size) =>
  scaled(photo, Math.max(frame.width / photo.width, frame.height / photo.height))
