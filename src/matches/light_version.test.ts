import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type Club, newDevice } from '../../club/server/new_device'
import { holdsMember } from '../common/sign_in'
import { removeAll, save } from '../core_service/database'
import { LASTEST, STATE, TICKET, VANTIXEVENT } from '../core_service/tables'
import { position } from '../phone/position'
import { blank } from '../runtime/record'
import { Sync_Lastest } from './endpoints'
import { OpenAppLigthVersion } from './light_version'

let club: Club

const stadium = { latitude: 38.5229, longitude: -8.8931 }
const home = { latitude: 38.7, longitude: -9.1 }
const tonight = new Date(2026, 4, 9, 20, 30)
const match = blank(LASTEST, { TicketingId: '88115', ScheduleTo: tonight, StateId: STATE.notStarted })
const pass = blank(VANTIXEVENT, { ExternalId: '88115' })

beforeEach(async () => {
  const kept = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (name: string) => kept.get(name) ?? null,
    setItem: (name: string, text: string) => kept.set(name, text),
  })
  club = await newDevice()
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 9, 19, 0) })
  vi.spyOn(position, 'isAllowed').mockResolvedValue(true)
  vi.spyOn(position, 'current').mockResolvedValue(stadium)
  holdsMember.value = true
  await save(LASTEST, match)
})
afterEach(() => {
  vi.useRealTimers()
})

it.each([
  ['a season pass', pass],
  ['a pass whose seat was sold', { ...pass, SecondMarketSold: true }],
  ['a pass whose seat was lent', { ...pass, TransmitedTo: '20917' }],
  ['a pass for another match', { ...pass, ExternalId: '88117' }],
])('the gate is all that counts at the stadium for who has %s', async (_, seat) => {
  await save(VANTIXEVENT, seat)
  expect(await OpenAppLigthVersion()).toBe(seat === pass)
})

it.each([
  ['a ticket for tonight', {}, true],
  ['a ticket, at home', { here: home }, false],
  ['a ticket, and a phone that doesn’t know where it is', { here: undefined }, false],
  ['a ticket, in the morning', { now: new Date(2026, 4, 9, 10, 0) }, false],
  ['a ticket, on the way home', { now: new Date(2026, 4, 9, 23, 45) }, false],
  ['a ticket, and the news of the line-up', { isForMatch: true }, true],
  ['a ticket, and the news of a goal', { isForMatch: true, now: new Date(2026, 4, 9, 20, 52) }, false],
])('with %s: %o opens the light version: %s', async (_, circumstances, expected) => {
  await save(TICKET, blank(TICKET, { EventId: '88115' }))
  if ('here' in circumstances) vi.mocked(position.current).mockResolvedValue(circumstances.here)
  if ('now' in circumstances) vi.setSystemTime(circumstances.now)
  expect(await OpenAppLigthVersion('isForMatch' in circumstances)).toBe(expected)
})

it('no start waits for the browser’s question where the phone is; the answer counts from the next one', async () => {
  await save(TICKET, blank(TICKET, { EventId: '88115' }))
  vi.mocked(position.isAllowed).mockResolvedValue(false)
  let answer = (_: typeof stadium) => {}
  vi.mocked(position.current).mockReturnValue(
    new Promise(resolve => {
      answer = resolve
    }),
  )
  expect(await OpenAppLigthVersion()).toBe(false)
  answer(stadium)
  await vi.waitFor(async () => expect(await OpenAppLigthVersion()).toBe(true))
})

it('after weeks without a network the pass knows of tonight’s match', async () => {
  await save(LASTEST, { ...match, Id: 1, ScheduleTo: new Date(2026, 2, 14, 20, 30) })
  await save(VANTIXEVENT, { ...pass, Sheduled: new Date(2026, 4, 16, 20, 30), ExternalId: '88116' })
  expect(await OpenAppLigthVersion()).toBe(false)
  await save(VANTIXEVENT, { ...pass, Sheduled: tonight })
  expect(await OpenAppLigthVersion()).toBe(true)
})

it('asks the club once for the next match where none is known', async () => {
  await removeAll(LASTEST)
  await save(TICKET, blank(TICKET, { EventId: '88115' }))
  const openWith = async (LastestList: object[]) => {
    club.mockClear()
    club.mockImplementation(async () => Response.json({ IsSucess: true, LastestList }))
    const isLight = await OpenAppLigthVersion()
    return [isLight, club.mock.calls.filter(([path]) => path.endsWith(Sync_Lastest.path)).length]
  }
  expect(await openWith([])).toEqual([false, 1])
  expect(await openWith([{ TicketingId: '88115', ScheduleTo: tonight.toISOString(), StateId: 1 }])).toEqual([true, 1])
})
