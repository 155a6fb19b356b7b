import { atRest, type Change, changed, covering, type Size, type View } from './zoom'

/** The square that is cut out of a photo, in pixels. */
export const side = 480

const frame = { width: side, height: side }
export const mostZoom = 4

/** How a photo lies behind the frame. */
export interface Cut {
  readonly view: View
  /** Quarter turns clockwise. */
  readonly turns: number
}

export const firstCut: Cut = { view: atRest, turns: 0 }

/** Turns the photo a quarter around the middle of the frame. */
export function rotateImage({ view, turns }: Cut, way: 'left' | 'right'): Cut {
  const { x, y, scale } = view
  return way === 'left'
    ? { view: { x: y, y: -x, scale }, turns: turns - 1 }
    : { view: { x: -y, y: x, scale }, turns: turns + 1 }
}

export function moveImage(cut: Cut, change: Change, photo: Size): Cut {
  const { width, height } = covering(photo, frame)
  const seen = cut.turns % 2 === 0 ? { width, height } : { width: height, height: width }
  return { ...cut, view: changed(cut.view, change, seen, frame, mostZoom) }
}

/** Draws what the frame shows: what a person sees is what is cut out. A phone without memory for it draws nothing, and throws. */
export function drawCut(canvas: HTMLCanvasElement, photo: ImageBitmap, { view, turns }: Cut): void {
  const context = canvas.getContext('2d')
  if (!context) throw new Error('The photo could not be drawn')
  const { width, height } = covering(photo, frame)
  context.resetTransform()
  context.clearRect(0, 0, side, side)
  context.imageSmoothingQuality = 'high'
  context.translate(side / 2 + view.x, side / 2 + view.y)
  context.rotate((turns * Math.PI) / 2)
  context.scale(view.scale, view.scale)
  context.drawImage(photo, -width / 2, -height / 2, width, height)
}

export async function pngOf(canvas: HTMLCanvasElement): Promise<Uint8Array> {
  const blob = await new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(png => (png ? resolve(png) : reject(new Error('The photo could not be written'))), 'image/png'),
  )
  return new Uint8Array(await blob.arrayBuffer())
}
