import { expect, it } from 'vitest'
import { isInView, leadsOn, neighbour, restAt, scaleOf } from './carousel_geometry'

it.each([
  [{ width: 340, items: 2, margin: 10 }, 3, -525],
  [{ width: 330, items: 3, margin: 10 }, 2, -226.67],
  [{ width: 300, items: 1, margin: 12 }, 1, -312],
])('the strip of %o rests at item %i with a shift of %d', (arrangement, position, shift) => {
  expect(restAt(position, arrangement)).toBeCloseTo(shift, 2)
})

it.each([
  { position: 1, way: 1, count: 3, loop: false, leadsTo: 2 },
  { position: 2, way: 1, count: 3, loop: false, leadsTo: undefined },
  { position: 2, way: 1, count: 3, loop: true, leadsTo: 0 },
  { position: 0, way: -1, count: 3, loop: false, leadsTo: undefined },
  { position: 0, way: -1, count: 3, loop: true, leadsTo: 2 },
  { position: 0, way: 1, count: 0, loop: true, leadsTo: undefined },
] as const)('from $position by $way of $count, loop $loop: $leadsTo', ({ position, way, count, loop, leadsTo }) => {
  expect(neighbour(position, way, count, loop)).toBe(leadsTo)
})

it.each([
  { what: 'at rest', position: 1, offset: 0, scales: [0.9, 1, 0.9] },
  { what: 'a little towards the next', position: 1, offset: -30, scales: [0.9, 0.96, 0.94] },
  { what: 'far towards the next', position: 1, offset: -200, scales: [0.9, 0.9, 1] },
  { what: 'towards the one before', position: 1, offset: 45, scales: [0.955, 0.945, 0.9] },
  { what: 'beyond the last', position: 2, offset: -30, scales: [1, 0.9, 0.96] },
  { what: 'beyond the first', position: 0, offset: 30, scales: [0.96, 0.9, 1] },
])('sizes of three items, $what', ({ position, offset, scales }) => {
  expect([0, 1, 2].map(item => Number(scaleOf(item, position, 3, offset).toFixed(3)))).toEqual(scales)
})

it.each([
  { what: 'a third of the item, slowly', offset: -110, duration: 2000, leads: true },
  { what: 'less, slowly', offset: -90, duration: 2000, leads: false },
  { what: 'a flick', offset: 40, duration: 80, leads: true },
  { what: 'a tremble', offset: 10, duration: 10, leads: false },
])('a drag of $what leads on: $leads', ({ offset, duration, leads }) => {
  expect(leadsOn(offset, duration, { width: 300, items: 1, margin: 0 })).toBe(leads)
})

it.each([
  { what: 'one item', items: 1, isCentred: false, looksIn: false, seen: [2] },
  { what: 'one item with its neighbours looking in', items: 1, isCentred: false, looksIn: true, seen: [1, 2, 3] },
  { what: 'two side by side', items: 2, isCentred: false, looksIn: false, seen: [2, 3] },
  { what: 'two with the active one in the middle', items: 2, isCentred: true, looksIn: false, seen: [1, 2, 3] },
  { what: 'three with the active one in the middle', items: 3, isCentred: true, looksIn: false, seen: [1, 2, 3] },
])('$what: $seen can be touched', ({ items, isCentred, looksIn, seen }) => {
  expect([0, 1, 2, 3, 4].filter(item => isInView(item, 2, items, isCentred, looksIn))).toEqual(seen)
})
