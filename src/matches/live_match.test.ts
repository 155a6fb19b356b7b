import { expect, it } from 'vitest'
import {
  afterMessage,
  afterTick,
  beforeFirstMessage,
  isTicking,
  type LiveMessage,
  minuteText,
  readMessage,
} from './live_match'

const at = (seconds: number) => new Date(Date.UTC(2026, 4, 9, 20, 0, seconds))
const kickOff = beforeFirstMessage('sr:match:1', at(0))
const after = (...messages: LiveMessage[]) =>
  messages.reduce((state, message) => afterMessage(state, message, at(0)), kickOff)

const score = { matchTime: 45, homeScore: 2, awayScore: 1 }

it.each([
  [
    { status: 'SecondHalf', matchTime: 67 },
    { gameTotalMinutes: 90, stoped: false, percentage: 74 },
  ],
  [
    { status: 'SecondHalf', matchTime: 93 },
    { gameTotalMinutes: 90, stoped: false, percentage: 103 },
  ],
  [
    { status: 'FirstExtraHalf', matchTime: 95 },
    { gameTotalMinutes: 120, stoped: false, percentage: 79 },
  ],
  [
    { status: 'Penalties', matchTime: 120 },
    { gameTotalMinutes: 120, stoped: true, percentage: 100 },
  ],
  [
    { status: 'Suspended', matchTime: 30 },
    { gameTotalMinutes: 90, stoped: true, percentage: 33 },
  ],
])('takes the length and the clock of the match from its period: %o', (message, expected) => {
  expect(after(score, message)).toMatchObject({ ...expected, homeScore: 2, awayScore: 1 })
})

it('keeps the length of the match in the break of extra time, and the period when a goal falls', () => {
  const halfTime = after({ status: 'FirstExtraHalf', matchTime: 105 }, { status: 'Break', matchTime: 105 })
  expect(halfTime).toMatchObject({ gameTotalMinutes: 120, stoped: true })
  expect(afterMessage(halfTime, { ...score, matchTime: 106 }, at(0))).toMatchObject({
    gameState: 'Break',
    gameTotalMinutes: 120,
    stoped: true,
    homeScore: 2,
    percentage: 88,
  })
})

it.each([
  [
    { matchTime: 12, homeScore: 1, awayScore: 0 },
    { currentMinute: 12, homeScore: 1, awayScore: 0 },
  ],
  [
    { matchTime: '12', homeScore: 'two', awayScore: -1 },
    { currentMinute: 12, homeScore: 2, awayScore: 1 },
  ],
  [{ matchTime: 1.5, homeScore: 1e21, awayScore: [1, 2] }, undefined],
  [null, undefined],
  [
    { status: 7, periodName: '<b>Golo</b>' },
    { currentMinute: 45, homeScore: 2 },
  ],
])('of %o it believes what can be so', (json, expected) => {
  const message = readMessage(json)
  if (expected) expect(after(score, message ?? {})).toMatchObject(expected)
  else expect(message).toBeUndefined()
})

it('counts a minute by itself only when no message has just told it', () => {
  const state = after({ status: 'FirstHalf', matchTime: 17 })
  expect(afterTick(state, at(54)).currentMinute).toBe(17)
  const next = afterTick(state, at(55))
  expect(next).toMatchObject({ currentMinute: 18, percentage: 20 })
  expect(afterTick(next, at(100)).currentMinute).toBe(18)
})

it.each([
  ['Penalties', true],
  ['Break', false],
  ['Ended', false],
])('moves the minute on in "%s": %s', (status, expected) => {
  expect(isTicking(after({ status, matchTime: 45 }))).toBe(expected)
})

it.each([
  ['FirstHalf', 0, '1′'],
  ['FirstHalf', 47, '45+2′'],
  ['SecondHalf', 47, '47′'],
  ['SecondExtraHalf', 121, '120+1′'],
  ['Break', 45, ''],
])('writes the minute of "%s" %i as "%s"', (status, matchTime, expected) => {
  expect(minuteText(after({ status, matchTime }))).toBe(expected)
})
