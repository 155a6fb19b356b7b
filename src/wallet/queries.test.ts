import { expect, test } from 'vitest'
import { nullDate } from '../runtime/dates'
import { comingFirst } from './queries'

test('what is being played comes first, then the next matches, those without a date, and what is over', () => {
  const now = new Date(2026, 11, 23, 21, 50)
  const matches = {
    lastWeek: new Date(2026, 11, 16, 20, 30),
    lastMonth: new Date(2026, 10, 20, 20, 30),
    undated: nullDate,
    nextWeek: new Date(2026, 11, 30, 20, 30),
    secondHalfNow: new Date(2026, 11, 23, 20, 30),
    tomorrow: new Date(2026, 11, 24, 18, 0),
  }
  const ordered = comingFirst(Object.entries(matches), ([, date]) => date, now)
  expect(ordered.map(([name]) => name)).toEqual([
    'secondHalfNow',
    'tomorrow',
    'nextWeek',
    'undated',
    'lastWeek',
    'lastMonth',
  ])
})
