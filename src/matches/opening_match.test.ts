import { expect, it } from 'vitest'
import { STATE } from '../core_service/tables'
import { openingMatch } from './opening_match'

const now = new Date(2026, 4, 9, 20, 0)
const on = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute)
const { notStarted, live, ended, closed } = STATE

it.each([
  [
    'the first of two that are played',
    1,
    [
      [ended, on(2, 20)],
      [live, on(9, 18)],
      [live, on(9, 19)],
    ],
  ],
  [
    'one whose hour has come, though the club has not said so',
    1,
    [
      [ended, on(9, 11)],
      [notStarted, on(9, 19)],
    ],
  ],
  [
    'today’s, before its hour',
    1,
    [
      [ended, on(8, 20)],
      [notStarted, on(9, 21)],
      [notStarted, on(16, 20)],
    ],
  ],
  [
    'today’s result rather than the next match',
    0,
    [
      [ended, on(9, 15)],
      [notStarted, on(12, 20)],
    ],
  ],
  [
    'the next one',
    2,
    [
      [closed, on(2, 20)],
      [closed, on(10, 20)],
      [notStarted, on(12, 20)],
    ],
  ],
  [
    'the last one',
    1,
    [
      [closed, on(1, 20)],
      [ended, on(8, 20)],
    ],
  ],
] as const)('the home screen begins with %s', (_, expected, list) => {
  const matches = list.map(([state, kickOff], id) => ({ id: String(id), state, kickOff, isTimeOpen: false }))
  expect(openingMatch(matches, now)).toBe(expected)
})
