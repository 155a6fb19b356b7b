import { beforeEach, expect, it, vi } from 'vitest'
import { type Club, newDevice, signInAs } from '../../club/server/new_device'
import { change, connectDatabase, find, first, save } from '../core_service/database'
import { openDatabaseInMemory } from '../core_service/memory'
import { select } from '../core_service/query'
import { ADDRESS, entities, MEMBER, REGION, SETTING, TICKET } from '../core_service/tables'
import { nullDate } from '../runtime/dates'
import { message } from '../runtime/messages'
import { blank } from '../runtime/record'
import { holdsMember, isSignedIn } from './sign_in'
import { UserLogout } from './sign_out'
import { DeleteAllData, DeleteAllDataByLanguage, finishWipe, onLeave, unlessWiped } from './wipe'

let club: Club
let run: Awaited<ReturnType<typeof openDatabaseInMemory>>

/** Gives each table a row. */
const fill = () => run(entities.map(({ table }) => ({ sql: `insert or ignore into ${table} (Id) values (1)` })))

/** The tables that still hold the row that each of them was given. */
function left(): string[] {
  const counts = run(entities.map(({ table }) => ({ sql: `select count(*) from ${table} where Id = 1` })))
  return entities.flatMap(({ name }, index) => (counts[index]?.rows[0]?.[0] ? [name] : [])).sort()
}

const written = [
  ...['KEYMESSAGE', 'KEYMESSAGEBINARY', 'MEDIA', 'MEDIAGALLERY', 'NEWSBINARY', 'NEWSMESSAGE'],
  ...['PRESSRELEASE_NEW', 'TAG_NEW', 'TIMELINE'],
]
const matches = ['GAME_NEW', 'LASTEST', 'SPORT_NEW', 'TEAMBINARY', 'TEAM_NEW', 'TOURNAMENT_NEW']
const phone = ['BROWSER', 'LANGUAGE']
const sharing = ['CONTACTFREQUENT', 'CONTACTREGISTER', 'CONTACTUSER']
const members = ['ADDRESS', 'BINARY', 'CONTACT', 'COUNTRY', 'MEMBER', 'MEMBERBALANCE', 'SETTING', 'TICKET', 'TOKEN']
const passes = ['NEWSLETTER', 'NOTIFICATION', 'VANTIX', 'VANTIXEVENT']

beforeEach(async () => {
  vi.stubGlobal('document', { documentElement: { dataset: {} } })
  club = await newDevice()
  run = await openDatabaseInMemory()
  fill()
  await signInAs('18442')
  await change(MEMBER, { FirstName: 'Inês', AddressId: 1, ContactId: 1, Photo: 1 })
  isSignedIn.value = true
  holdsMember.value = true
})

it('signs out on the device even if the club can’t be reached, and says so', async () => {
  club.mockResolvedValue(new Response(null, { status: 503 }))
  await UserLogout()
  expect(left()).toEqual([...written, ...matches, ...phone].sort())
  expect(isSignedIn.value).toBe(false)
  await vi.waitFor(() => expect(message.value?.text).toContain('Não foi possível avisar o clube'))
})

it('signs out with a database that does not open, says so, and wipes it when it does, now or at the next start', async () => {
  const { kept } = localStorage as unknown as { kept: Map<string, string> }
  kept.set('remembered:member', 'Inês')
  connectDatabase(undefined)
  vi.useFakeTimers()
  await Promise.all([UserLogout(), vi.advanceTimersByTimeAsync(4000)])
  vi.useRealTimers()
  expect(message.value?.text).toContain('Ainda não foi possível apagar')
  expect(isSignedIn.value).toBe(false)
  const beside = [...kept]
  expect(beside.join()).not.toContain('Inês')

  const asItIs = async (text: string) => text
  connectDatabase({ run: async work => run(work), encrypt: asItIs, decrypt: asItIs })
  await vi.waitFor(() => expect(left()).not.toContain('TICKET'))
  await finishWipe()
  fill()
  await finishWipe()
  expect(left()).toContain('TICKET')
  for (const [name, text] of beside) kept.set(name, text)
  await finishWipe()
  expect(left()).not.toContain('TICKET')
})

it('what was on its way when the member signed out is not written', async () => {
  const load = unlessWiped(async write => {
    await UserLogout()
    await write(database => database.save(TICKET, blank(TICKET, { Barcode: '123' })))
  })
  await expect(load).rejects.toThrow('wiped')
  expect(await find(select(TICKET))).toEqual([])
})

it('whoever leaves takes along what they typed; the phone keeps its silence', async () => {
  const forget = vi.fn()
  onLeave(forget)
  await change(SETTING, { SendNotification: false })
  await DeleteAllData()
  expect(forget).toHaveBeenCalled()
  expect(await find(select(SETTING))).toMatchObject([{ SendNotification: false }])
})

it('another language replaces what was written in the old one, and nothing of the member', async () => {
  await save(ADDRESS, blank(ADDRESS, { Address: 'Of a partner' }))
  await change(SETTING, { Language: 'pt-PT', NotificationUpdatedOn: new Date() })
  await DeleteAllDataByLanguage('en-US')
  expect(await first(SETTING)).toMatchObject({ Language: 'en-US', NotificationUpdatedOn: nullDate })
  expect(left()).toEqual([...members, ...passes, ...matches, ...phone, ...sharing].sort())
  expect(await find(select(ADDRESS))).toHaveLength(1)
  expect((await find(select(REGION))).map(({ Name }) => Name)).toContain('Setúbal')

  // The town in the member's address never goes, however late the club answers.
  const RegionId = await save(REGION, blank(REGION, { Name: 'Cáceres' }))
  await change(ADDRESS, { RegionId })
  await DeleteAllDataByLanguage('es-ES')
  const regions = await find(select(REGION))
  expect(regions.find(({ Id }) => Id === RegionId)?.Name).toBe('Cáceres')
  expect(regions.map(({ Name }) => Name)).toContain('Setúbal')
})
