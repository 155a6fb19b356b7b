import { beforeEach, expect, it, vi } from 'vitest'
import { type Club, holdNextAnswer, loseNextAnswer, newDevice, signInAs } from '../../club/server/new_device'
import { LoadMember } from '../common/account/member'
import { CheckLogin } from '../common/sign_in'
import { DeleteAllData } from '../common/wipe'
import { change, find, first } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { NOTIFICATION, SETTING } from '../core_service/tables'
import { nullDate } from '../runtime/dates'
import { Notification_Topics, UpdateTagsToNewst } from './endpoints'
import {
  Notification_UpdateDataBase,
  Notification_UpdateTagsToNewst,
  SetAllTags,
  SetTag,
  SyncApplicationReady,
} from './notifications'

const push = vi.hoisted(() => {
  const push = {
    isRegistered: false,
    permission: () => 'granted',
    askPermission: async () => 'granted',
    async register() {
      push.isRegistered = true
      return JSON.stringify({ endpoint: 'https://push.example/phone', keys: { p256dh: '', auth: '' } })
    },
    async unregister() {
      push.isRegistered = false
    },
  }
  Object.assign(globalThis, { quelmarPhone: { push, device: { id: async () => 'this phone' } } })
  return push
})

const chosen = async () =>
  (await find(select(NOTIFICATION, sql`where ${NOTIFICATION.IsSelected} = ${true}`))).map(({ Tag }) => Tag)

async function signIn(memberNumber: string): Promise<void> {
  await signInAs(memberNumber)
  await LoadMember()
  await CheckLogin()
  await SyncApplicationReady(true)
}

let club: Club
beforeEach(async () => {
  club = await newDevice()
  await signIn('18442')
})

it('keeps the topics of each member when the club changes its list, and when another one used the phone meanwhile', async () => {
  const news = await first(NOTIFICATION, sql`where ${NOTIFICATION.Tag} = ${'noticias'}`)
  expect(await SetTag(news, true)).toBe('')
  await change(SETTING, { NotificationUpdatedOn: nullDate })
  await Notification_UpdateDataBase()
  expect(await chosen()).toEqual(['noticias'])

  await DeleteAllData()
  await signIn('20917')
  expect(await chosen()).toEqual([])
  await DeleteAllData()
  await signIn('18442')
  expect(await chosen()).toEqual(['noticias'])
})

it('leaves an opted-out member’s phone silent after clearing it and signing in again', async () => {
  expect(await SetAllTags(true)).toBe('')
  expect(push.isRegistered).toBe(true)
  expect(await SetAllTags(false)).toBe('')
  expect(push.isRegistered).toBe(false)
  await DeleteAllData()
  await signIn('18442')
  expect(push.isRegistered).toBe(false)
  expect([await first(SETTING), await chosen()]).toMatchObject([{ SendNotification: false }, []])
})

it('keeps what the member switches while the phone still reports its old topics', async () => {
  const answer = club.getMockImplementation()
  let isFirst = true
  club.mockImplementation(async (path, init) => {
    const isLate = isFirst && path.endsWith('UpdateTagsToNewst')
    if (isLate) {
      isFirst = false
      await new Promise(resolve => setTimeout(resolve, 50))
    }
    return answer?.(path, init) ?? Response.error()
  })
  const news = await first(NOTIFICATION, sql`where ${NOTIFICATION.Tag} = ${'noticias'}`)
  const reported = Notification_UpdateTagsToNewst()
  await SetTag(news, true)
  await reported
  await DeleteAllData()
  await signIn('18442')
  expect(await chosen()).toEqual(['noticias'])
})

it.each([
  ['waits for a report', () => Notification_UpdateTagsToNewst(), false],
  ['is on its way', async () => {}, true],
])('switches nothing for the next member when the switch %s', async (_, report, isOn) => {
  await DeleteAllData()
  await signIn('20917')
  await SetAllTags(!isOn)
  const before = await chosen()
  await DeleteAllData()
  await signIn('18442')

  const arrive = holdNextAnswer(UpdateTagsToNewst)
  const asked = club.mock.calls.length
  const answers = [report(), SetAllTags(isOn)]
  await vi.waitFor(() => expect(club.mock.calls.length).toBeGreaterThan(asked + 1))
  await DeleteAllData()
  await signIn('20917')
  arrive()
  await Promise.all(answers)
  expect([await chosen(), await first(SETTING)]).toMatchObject([before, { SendNotification: !isOn }])
})

it.each([
  ['a start that began before the sign-in is still on its way', true],
  ['the club’s answer to the sign-in is lost', false],
])('forgets no choice at the club when %s', async (_, isStarting) => {
  await SetTag(await first(NOTIFICATION, sql`where ${NOTIFICATION.Tag} = ${'noticias'}`), true)
  await DeleteAllData()
  const arrive = holdNextAnswer(Notification_Topics)
  const started = isStarting && SyncApplicationReady()
  await signInAs('18442')
  await LoadMember()
  arrive()
  await started
  if (!isStarting) {
    await Notification_UpdateDataBase()
    loseNextAnswer(club)
    await Notification_UpdateTagsToNewst(true)
    await SyncApplicationReady()
  }
  await SyncApplicationReady(true)
  expect(await chosen()).toEqual(['noticias'])
})

it('stores nothing that the club has not taken', async () => {
  await SetAllTags(true)
  const before = await chosen()
  club.mockResolvedValue(new Response(null, { status: 503 }))
  expect(await SetAllTags(false)).toContain('Não sabemos')
  expect(await first(SETTING)).toMatchObject({ SendNotification: true })
  expect(await chosen()).toEqual(before)
  expect(push.isRegistered).toBe(true)
})
