import { expect, it } from 'vitest'
import { STATE } from '../core_service/tables'
import { noteAnswer } from './late_starts'
import { isDue, type Listed, SetMatchInfoState, standing } from './match_state'

const now = new Date(2026, 4, 9, 20, 0)
const on = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute)
const { notStarted, live, ended, closed } = STATE

it.each([
  [notStarted, now, notStarted],
  [notStarted, on(9, 19, 59), live],
  [notStarted, on(9, 17), live],
  [notStarted, on(9, 16, 59), notStarted],
  [live, on(8, 20), live],
  [ended, on(9, 19), ended],
])('by the clock alone, state %i with a kick-off at %o counts as %i', (state, kickOff, expected) => {
  expect(SetMatchInfoState(state, kickOff, now)).toBe(expected)
})

const match = (state: number, kickOff: Date, rest: Partial<Listed> = {}): Listed => ({
  ...{ id: 'sr:match:1', isTimeOpen: false, state, kickOff },
  ...rest,
})
const score = [2, 1] as const

it.each<[string, Listed, ReturnType<typeof standing>, saidOn?: Date]>([
  ['before its hour', match(notStarted, on(9, 20, 30)), { state: notStarted }],
  ['whose hour has just come, while the club is asked', match(notStarted, now), { state: notStarted }],
  ['whose hour has come a minute ago, without an answer', match(notStarted, on(9, 19, 59)), { state: live }],
  ['of another day', match(notStarted, on(10, 20)), { state: notStarted }],
  ['that should have begun, and of which nobody has told', match(notStarted, on(9, 19, 30)), { state: live }],
  ['that the club called late', match(notStarted, on(9, 19, 30)), { state: notStarted }, on(9, 19, 50)],
  ['that the club called late long ago', match(notStarted, on(9, 19, 30)), { state: live }, on(9, 19, 31)],
  ['asked about before its hour', match(notStarted, on(9, 19, 30)), { state: live }, on(9, 19, 29)],
  ['without a fixed hour', match(notStarted, on(9, 19, 30), { isTimeOpen: true }), { state: notStarted }],
  ['that is played', match(live, on(9, 19), { score }), { state: live, score }],
  ['that is over', match(closed, on(9, 15), { score }), { state: closed, score }],
  ['that was called off', match(closed, on(9, 20, 30)), { state: closed }],
  ['called off by the season’s list', match(closed, on(9, 20, 30), { score: [0, 0] }), { state: closed }],
  ['last seen while it was played, the day before', match(live, on(8, 20), { score }), { state: closed }],
  ['last seen before it, the day before', match(notStarted, on(8, 20)), { state: closed }],
])('a match %s stands so', (_, listed, expected, saidOn) => {
  noteAnswer([listed], (saidOn ?? on(1, 0)).getTime())
  expect(standing(listed, now)).toEqual(expected)
})

it('the club is asked about a match from the very moment of its kick-off on', () => {
  expect([on(9, 19, 59), now].map(time => isDue(match(notStarted, now), time))).toEqual([false, true])
})
