import { expect, it } from 'vitest'
import { stackLayout } from './stack_layout'

it.each([
  ['fanned, each head in view', { count: 3 }, [0, 50, 100]],
  ['with the first one open', { count: 3, opened: 0 }, [0, 500, 525]],
  ['with the middle one open, the others close up behind it', { count: 3, opened: 1 }, [500, 0, 525]],
  ['with the last one open', { count: 3, opened: 2 }, [500, 525, 0]],
  ['alone', { count: 1 }, [0]],
  ['alone and open', { count: 1, opened: 0 }, [0]],
])('places the entries %s', (_, { count, opened }: { count: number; opened?: number }, tops) => {
  expect(stackLayout(count, 550, opened)).toEqual(tops)
})

it('fans entries closer where they would not fit otherwise', () => {
  expect(stackLayout(20, 600).slice(0, 3)).toEqual([0, 30, 60])
})
