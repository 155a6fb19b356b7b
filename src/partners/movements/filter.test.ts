import { expect, it } from 'vitest'
import { lastMonth } from './filter'

it.each([
  [new Date(2026, 4, 15, 18, 30), new Date(2026, 3, 15)],
  [new Date(2026, 0, 15, 18, 30), new Date(2025, 11, 15)],
  [new Date(2026, 2, 31, 18, 30), new Date(2026, 1, 28)],
])('begins at %s a month earlier', (now, from) => {
  const filter = lastMonth(now)
  expect(filter.DateFrom).toEqual(from)
  expect(filter.DateFromComp.Day).toBe(from.getDate())
  expect(filter.DateTo).toEqual(new Date(now.getFullYear(), now.getMonth(), now.getDate()))
})
