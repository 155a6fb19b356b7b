import { beforeEach, expect, it, vi } from 'vitest'
import { type Club, newDevice, signInAs } from '../../club/server/new_device'
import { DeleteAllData } from '../common/wipe'
import { find, first, save } from '../core_service/database'
import { select } from '../core_service/query'
import { CONTACT, MEMBER, MEMBERBALANCE, TICKET, VANTIX, VANTIXEVENT } from '../core_service/tables'
import { network } from '../phone/network'
import { blank } from '../runtime/record'
import { RecoverVantix, ShareVantix } from './pass/pass_operations'
import { LoadSync_MemberBalanceWallet, LocalSync_MemberWallet, LocalSync_Ticket, LocalSync_VantixWallet } from './sync'

let club: Club

beforeEach(async () => {
  vi.restoreAllMocks()
  vi.stubGlobal('localStorage', { setItem: () => {}, clear: () => {} })
  vi.stubGlobal('document', { documentElement: {} })
  club = await newDevice('18442')
})

const held = async () => ({
  member: await find(select(MEMBER)),
  contacts: await find(select(CONTACT)),
  passes: await find(select(VANTIX)),
  matches: await find(select(VANTIXEVENT)),
  tickets: await find(select(TICKET)),
  balance: await find(select(MEMBERBALANCE)),
})

const syncs = { LocalSync_MemberWallet, LocalSync_VantixWallet, LocalSync_Ticket, LoadSync_MemberBalanceWallet }

async function syncAll() {
  const done = []
  for (const sync of Object.values(syncs)) done.push(await sync())
  return done
}

it('fills the wallet, and the next refresh finds nothing to write', async () => {
  expect(await syncAll()).toEqual([true, true, true, true])
  const wallet = await held()
  expect(wallet.passes).toMatchObject([{ ExternalId: '70041', IsOwner: true, Sector: 'N12', Row: 'Q', Place: '14' }])
  expect(wallet.matches).toHaveLength(17)
  expect(new Set(wallet.matches.map(match => match.VantixExternalId))).toEqual(new Set(['70041']))
  expect(wallet.tickets).toHaveLength(2)
  expect(wallet.balance).toMatchObject([{ MemberExtId: '18442', AvailableBalance: 12.84 }])

  expect(await syncAll()).toEqual([true, true, true, true])
  const { passes, matches, tickets } = await held()
  expect({ passes, matches, tickets }).toEqual({
    passes: wallet.passes,
    matches: wallet.matches,
    tickets: wallet.tickets,
  })
})

const json = (answer: object) => async () => Response.json(answer)

it.each([
  ['nobody answers', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['the server fails', async () => new Response(null, { status: 500 })],
  ['the answer is cut off', async () => new Response('{"IsSucess":true,"HasDiff":true,"Vantix')],
  ['the server could not do it', json({ IsSucess: false, HasDiff: true })],
  ['the answer does not say that it succeeded', json({ HasDiff: true, MemberInfo: { ExternalId: 'u-1' } })],
  ['the answer lacks the data', json({ IsSucess: true })],
])('keeps the wallet when %s', async (_, answer) => {
  await syncAll()
  const before = await held()
  club.mockImplementation(answer)
  await syncAll()
  expect(await held()).toEqual(before)
})

it('asks nobody offline, keeps what is held, and does not call that a success', async () => {
  await syncAll()
  const before = await held()
  vi.spyOn(network, 'type').mockReturnValue('none')
  club.mockClear()
  expect(await syncAll()).toEqual([false, false, false, false])
  expect(club).not.toHaveBeenCalled()
  expect(await held()).toEqual(before)
})

it('writes nothing for a member who signed out while the club answered', async () => {
  const answer = club.getMockImplementation()
  for (const sync of Object.values(syncs)) {
    await signInAs('18442')
    // The club tells the balance only to whom it belongs.
    await LocalSync_MemberWallet()
    club.mockImplementationOnce(async (path, init) => {
      await DeleteAllData()
      return answer?.(path, init) ?? Response.error()
    })
    expect(await sync()).toBe(false)
  }
  expect(Object.values(await held()).flat()).toEqual([])
})

it('does not undo a loan that was made while the club answered', async () => {
  await LocalSync_VantixWallet()
  const match = (await find(select(VANTIXEVENT))).at(-1)
  const seat = { VantixExtId: '70041', EventId: match?.ExternalId ?? '' }
  // The answer is about the passes as they were before, and there is a difference to write.
  await save(VANTIX, blank(VANTIX, { ExternalId: '1' }))
  const answer = club.getMockImplementation()
  let isFirst = true
  club.mockImplementation(async (path, init) => {
    const reply = (await answer?.(path, init)) ?? Response.error()
    if (isFirst && path.includes('Sync_Vantix')) {
      isFirst = false
      expect(await ShareVantix({ ...seat, SharedWith: '20917' })).toMatchObject({ state: 'done' })
    }
    return reply
  })
  expect(await LocalSync_VantixWallet()).toBe(true)
  const { passes, matches } = await held()
  expect(passes.map(pass => pass.ExternalId)).toEqual(['70041'])
  expect(matches.find(({ ExternalId }) => ExternalId === seat.EventId)?.TransmitedTo).toBe('20917')
  await RecoverVantix(seat)
})

it("refreshes the member's own contact, and leaves the partners' alone", async () => {
  const partner = { ...blank(CONTACT), Prefix: '1', Phone: '212000000', Email: 'padaria@molhe.example' }
  const partnerId = await save(CONTACT, partner)
  const ContactId = await save(CONTACT, blank(CONTACT, { Prefix: '351', Phone: '911111111' }))
  await save(MEMBER, blank(MEMBER, { ExternalId: 'u-18442', ContactId, AddressId: 5, Photo: 7 }))
  expect(await LocalSync_MemberWallet()).toBe(true)
  const { member, contacts } = await held()
  expect(member).toMatchObject([{ ContactId, AddressId: 5, Photo: 7, MemberNumber: '18442', FirstName: 'Inês' }])
  expect(contacts).toMatchObject([
    { ...partner, Id: partnerId },
    { Id: ContactId, Phone: '930000018', Email: 'ines@quelmar.example' },
  ])
})

it('a supporter without a membership has no card', async () => {
  await save(MEMBER, blank(MEMBER, { ExternalId: 'u-40213', MemberNumber: '18442' }))
  await signInAs('')
  expect(await LocalSync_MemberWallet()).toBe(true)
  expect(await first(MEMBER)).toMatchObject({ FirstName: 'Rita', MemberNumber: '' })
})
