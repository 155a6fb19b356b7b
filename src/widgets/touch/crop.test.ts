import { expect, it } from 'vitest'
import { firstCut, moveImage, rotateImage } from './crop'
import { atRest, type Change, centre, changeBetween, changed } from './zoom'

const nothing: Change = { at: centre, moved: centre, spread: 1 }
const photo = { width: 800, height: 400 }

it('two fingers that move apart enlarge around their middle', () => {
  const before = [centre, { x: 100, y: 0 }]
  const after = [centre, { x: 200, y: 0 }]
  expect(changeBetween(before, after)).toEqual({ at: { x: 100, y: 0 }, moved: { x: 50, y: 0 }, spread: 2 })
})

it('what was under the fingers stays there', () => {
  const at = { x: 50, y: -20 }
  const view = changed(atRest, { at, moved: { x: 10, y: 0 }, spread: 2 }, photo, photo, 4)
  // The point of the photo that was under the fingers, which have come 10 to the right.
  const before = { x: at.x - 10, y: at.y }
  expect(view).toEqual({ scale: 2, x: at.x - before.x * 2, y: at.y - before.y * 2 })
})

it.each([
  { what: 'moves no further than its edge', by: { moved: { x: 9000, y: 9000 } }, view: { x: 240, y: 0, scale: 1 } },
  { what: 'never leaves a part of the frame empty', by: { spread: 0.5 }, view: atRest },
  { what: 'grows no further than four times', by: { spread: 10 }, view: { ...atRest, scale: 4 } },
])('a photo twice as wide as high $what', ({ by, view }) => {
  expect(moveImage(firstCut, { ...nothing, ...by }, photo).view).toEqual(view)
})

it('a quarter turn keeps what is in the middle, and the edges turn with the photo', () => {
  const moved = moveImage(firstCut, { ...nothing, moved: { x: 50, y: 25 }, spread: 2 }, photo)
  const turned = rotateImage(moved, 'right')
  expect([moved.view, turned.view]).toEqual([
    { x: 100, y: 50, scale: 2 },
    { x: -50, y: 100, scale: 2 },
  ])
  expect(rotateImage(turned, 'left')).toEqual(moved)
  expect(moveImage(turned, { ...nothing, moved: { x: 9000, y: 9000 } }, photo).view).toEqual({
    x: 240,
    y: 720,
    scale: 2,
  })
})
