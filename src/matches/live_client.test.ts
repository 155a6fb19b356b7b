import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { followMatch, type HubListener, type LiveMatch } from './live_client'
import type { LiveMessage } from './live_match'

/** What was asked of the hub, in order. */
let asked: string[]
let isThere: boolean
let hub: HubListener
let shown: LiveMatch | undefined

const openHub = async (listener: HubListener) => {
  hub = listener
  return {
    async start() {
      asked.push('start')
      if (!isThere) throw new Error('The hub is away')
    },
    askStatus: async (matchId: string) => void asked.push(matchId),
    stop: async () => void asked.push('stop'),
  }
}

const follow = () =>
  followMatch('sr:match:1', openHub, live => {
    shown = live
  })

const say = (message: LiveMessage) => hub.onMessage(message)
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  asked = []
  isThere = true
  shown = undefined
})
afterEach(() => {
  vi.useRealTimers()
})

it('follows a match through a goal, a lost hub, the break and the end', async () => {
  const stop = follow()
  await wait(3)
  expect(asked).toEqual(['start', 'sr:match:1'])
  say({ status: 'FirstHalf', matchTime: 30, homeScore: 0, awayScore: 1 })
  await wait(20)
  say({ matchTime: 31, homeScore: 1, awayScore: 1 })
  expect(shown).toMatchObject({ homeScore: 1, awayScore: 1, currentMinute: 31, percentage: 34 })

  // After a minute without news the match goes on by itself, and the hub is asked.
  await wait(59)
  expect(shown?.currentMinute).toBe(31)
  await wait(1)
  expect(shown?.currentMinute).toBe(32)
  expect(asked.splice(0)).toEqual(['start', 'sr:match:1', 'sr:match:1'])

  isThere = false
  hub.onClose()
  const lostOn = shown?.heardOn
  await wait(12)
  expect(asked.splice(0)).toEqual(['start', 'stop', 'start', 'stop'])
  expect(shown).toMatchObject({ homeScore: 1, heardOn: lostOn })
  isThere = true
  await wait(5)
  expect(asked.splice(0)).toEqual(['start', 'sr:match:1'])

  say({ status: 'Break', matchTime: 45, homeScore: 2, awayScore: 1 })
  await wait(15 * 60)
  expect(shown).toMatchObject({ homeScore: 2, currentMinute: 45, stoped: true })
  say({ status: 'SecondHalf', matchTime: 46 })
  await wait(60)
  expect(shown).toMatchObject({ currentMinute: 47, stoped: false })
  say({ status: 'Ended', matchTime: 94 })
  await wait(60)
  expect(shown).toMatchObject({ gameState: 'Ended', currentMinute: 94, homeScore: 2 })
  stop()
})

it.each([
  ['before the connection has begun', 1, []],
  ['while it stands', 4, ['start', 'sr:match:1', 'stop']],
])('whoever stops %s hears nothing more of it', async (_, seconds, expected) => {
  const stop = follow()
  await wait(seconds)
  if (asked.length) say({ status: 'FirstHalf', matchTime: 1 })
  stop()
  shown = undefined
  if (asked.length) {
    say({ matchTime: 2, homeScore: 1, awayScore: 0 })
    hub.onClose()
  }
  await wait(600)
  expect([asked, shown]).toEqual([expected, undefined])
})
