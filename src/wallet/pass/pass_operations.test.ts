import { beforeEach, expect, it, vi } from 'vitest'
import { homeMatches, league } from '../../../club/matches/season'
import { fetchFromClub, loseNextAnswer, signInAs } from '../../../club/server/new_device'
import { isSignedIn } from '../../common/sign_in'
import { find, first, save } from '../../core_service/database'
import { openDatabaseInMemory } from '../../core_service/memory'
import { select, sql } from '../../core_service/query'
import { CONTACTFREQUENT, VANTIX, VANTIXEVENT } from '../../core_service/tables'
import { message } from '../../runtime/messages'
import { blank } from '../../runtime/record'
import { LocalSync_VantixWallet } from '../sync'
import {
  CancelSecondaryMarket,
  PutOnSecondMarket,
  RecoverVantix,
  ReleaseVantix,
  requestLimit,
  ShareVantix,
  ShareVantixByTlm,
} from './pass_operations'

const toCome = homeMatches(league).filter(match => !match.score)
/** The seat of Inês; each test takes another match, for the club remembers. */
const seat = (match: number) => ({ VantixExtId: '70041', EventId: toCome[match]?.ticketingId ?? '' })

let club: ReturnType<typeof fetchFromClub>

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  club = fetchFromClub()
  await device('18442')
})

/** A phone of its own, on which a member has signed in. */
async function device(memberNumber: string): Promise<void> {
  await openDatabaseInMemory()
  await signInAs(memberNumber)
  await LocalSync_VantixWallet()
}

const rowOf = ({ EventId }: { EventId: string }) =>
  first(VANTIXEVENT, sql`where ${VANTIXEVENT.ExternalId} = ${EventId}`)

it.each([
  { way: 'member number', lent: seat(0), SharedWith: '20917' },
  { way: 'e-mail', lent: seat(1), SharedWith: 'tomas@quelmar.example' },
  { way: 'phone', lent: seat(2), PhoneNumber: '930000027' },
])('lends a seat by $way, the other member sees it, and the owner takes it back', async ({ lent, ...to }) => {
  const before = await rowOf(lent)
  const { SharedWith, PhoneNumber } = to
  const answer = PhoneNumber
    ? await ShareVantixByTlm({ ...lent, PhoneNumber })
    : await ShareVantix({ ...lent, SharedWith: SharedWith ?? '' })
  expect(answer).toMatchObject({ state: 'done' })
  expect(await rowOf(lent)).toEqual({ ...before, TransmitedTo: SharedWith ?? PhoneNumber })
  expect(await find(select(CONTACTFREQUENT))).toMatchObject(PhoneNumber ? [{ Id: PhoneNumber }] : [])

  await device('20917')
  const received = await find(select(VANTIX, sql`where ${VANTIX.IsOwner} = ${false}`))
  expect(received).toMatchObject([{ ExternalId: '70041', Name: 'Inês Barrocas', Place: '14' }])
  expect(received[0]?.Barcode).not.toBe('7004118442260714')

  await device('18442')
  expect(await RecoverVantix(lent)).toMatchObject({ state: 'done' })
  expect((await rowOf(lent)).TransmitedTo).toBe('')
  await device('20917')
  expect(await find(select(VANTIX, sql`where ${VANTIX.IsOwner} = ${false}`))).toEqual([])
})

it('the receiver gives seats back, also when an answer is lost, and the pass leaves the wallet with its last match', async () => {
  const [one, other] = [seat(3), seat(4)]
  for (const lent of [one, other]) await ShareVantix({ ...lent, SharedWith: '20917' })
  await device('20917')
  const lentPass = sql`where ${VANTIX.ExternalId} = ${one.VantixExtId}`
  expect(await ReleaseVantix(one)).toMatchObject({ state: 'done' })
  expect((await first(VANTIX, lentPass)).Id).not.toBe(0)
  expect((await rowOf(other)).Id).not.toBe(0)
  loseNextAnswer(club)
  expect(await ReleaseVantix(other)).toMatchObject({ state: 'done' })
  expect((await first(VANTIX, lentPass)).Id).toBe(0)
  // The member's own pass stays.
  expect(await find(select(VANTIX))).toHaveLength(1)
  await device('18442')
  expect((await rowOf(other)).TransmitedTo).toBe('')
})

it('puts a seat on sale and takes it off again; that is all the club allows for one match', async () => {
  const sold = seat(5)
  expect(await PutOnSecondMarket(sold)).toMatchObject({ state: 'done' })
  expect((await rowOf(sold)).OnSecondMarket).toBe(true)
  expect(await CancelSecondaryMarket(sold)).toMatchObject({ state: 'done' })
  const after = await rowOf(sold)
  expect(after.OnSecondMarket).toBe(false)
  expect(await PutOnSecondMarket(sold)).toEqual({ state: 'refused', why: requestLimit() })
  expect(await ShareVantix({ ...sold, SharedWith: '20917' })).toMatchObject({
    state: 'refused',
    why: expect.stringContaining('2 pedidos'),
  })
  expect(await rowOf(sold)).toEqual(after)
})

const tomas = { VantixExtId: '70052', EventId: seat(0).EventId }
const played = { VantixExtId: '70041', EventId: homeMatches(league)[0]?.ticketingId ?? '' }

it.each([
  ['an unknown receiver', '18442', () => ShareVantix({ ...seat(6), SharedWith: '99999' }), 'Não encontrámos'],
  ['nobody at all', '18442', () => ShareVantix({ ...seat(6), SharedWith: ' ' }), 'Não encontrámos'],
  ['oneself', '18442', () => ShareVantixByTlm({ ...seat(6), PhoneNumber: '930000018' }), 'contigo'],
  ["another member's seat", '18442', () => ShareVantix({ ...tomas, SharedWith: '20917' }), 'não é teu'],
  ['a match that was played', '18442', () => ShareVantix({ ...played, SharedWith: '20917' }), 'já começou'],
  ['a frozen seat', '20917', () => ShareVantix({ ...tomas, SharedWith: '18442' }), 'bloqueado até'],
  ['a seat that is not lent', '18442', () => RecoverVantix(seat(6)), 'não está partilhado'],
  ['a seat that was not received', '20917', () => ReleaseVantix(seat(6)), 'já não está emprestado'],
  ['a seat that is not on sale', '18442', () => CancelSecondaryMarket(seat(6)), 'não está à venda'],
])('the club refuses %s in its own words, and nothing changes', async (_, memberNumber, ask, words) => {
  await device(memberNumber)
  const before = await find(select(VANTIXEVENT))
  expect(await ask()).toMatchObject({ state: 'refused', why: expect.stringContaining(words) })
  expect(await find(select(VANTIXEVENT))).toEqual(before)
})

it('the club takes no seat for sale in the last hour before the match', async () => {
  const kickOff = toCome[9]?.kickOff.getTime() ?? 0
  vi.useFakeTimers({ toFake: ['Date'], now: kickOff - 30 * 60_000 })
  await device('18442')
  const answer = await PutOnSecondMarket(seat(9))
  vi.useRealTimers()
  expect(answer).toMatchObject({ state: 'refused', why: expect.stringContaining('prazo') })
})

it('a loan whose answer was lost on the way is told as done, and its number is among the frequent ones', async () => {
  loseNextAnswer(club)
  expect(await ShareVantixByTlm({ ...seat(7), PhoneNumber: '930000027' })).toMatchObject({ state: 'done' })
  expect((await rowOf(seat(7))).TransmitedTo).toBe('930000027')
  expect(await find(select(CONTACTFREQUENT))).toMatchObject([{ Id: '930000027' }])
  await RecoverVantix(seat(7))
})

it('an answer changes the match and the pass it is about, whatever else is in the wallet', async () => {
  const lent = seat(8)
  // Found before the right one.
  const sameMatch = blank(VANTIXEVENT, { Id: -1, ExternalId: lent.EventId, VantixExternalId: '70099' })
  await save(VANTIXEVENT, sameMatch)
  await ShareVantix({ ...lent, SharedWith: '20917' })
  const changed = await find(select(VANTIXEVENT, sql`where ${VANTIXEVENT.TransmitedTo} <> ${''}`))
  expect(changed).toMatchObject([{ ExternalId: lent.EventId, VantixExternalId: '70041' }])
  expect(await first(VANTIXEVENT, sql`where ${VANTIXEVENT.Id} = ${-1}`)).toEqual(sameMatch)
})

it('without an answer nothing is known to have changed; later, whoever has asked hears that it has, and no message lies over it', async () => {
  const before = await rowOf(seat(6))
  loseNextAnswer(club)
  club.mockRejectedValue(new TypeError('Failed to fetch'))
  const { state, later } = await ShareVantix({ ...seat(6), SharedWith: '20917' })
  expect(state).toBe('unknown')
  expect(await rowOf(seat(6))).toEqual(before)
  fetchFromClub()
  isSignedIn.value = true
  expect(await later).toMatchObject({ state: 'done' })
  expect(message.value).toBeUndefined()
})

it('a loan that is taken back while it is in doubt is told as made, not as lost', async () => {
  isSignedIn.value = true
  loseNextAnswer(club)
  club.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const { later } = await ShareVantix({ ...seat(7), SharedWith: '20917' })
  expect(await RecoverVantix(seat(7))).toMatchObject({ state: 'done' })
  expect(await later).toMatchObject({ state: 'done' })
  expect((await rowOf(seat(7))).TransmitedTo).toBe('')
})
