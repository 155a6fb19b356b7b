import { beforeEach, expect, it, vi } from 'vitest'
import { members } from '../../club/common/members'
import { type Club, newDevice } from '../../club/server/new_device'
import { ApiV_versionUsersMeGet, ApiV_versionUsersUserPhotoGet } from '../common/account/endpoints'
import { LoadMember, PutMember } from '../common/account/member'
import { ChangePassword, EnrollMember } from '../common/account/membership'
import { callAsMember } from '../common/sign_in'
import { find, first } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { BINARY, NEWSLETTER, NOTIFICATION, PLAYER } from '../core_service/tables'
import { LoadFavorites, UpdatePlayerFavorite } from './favorites_sync'
import { LoadNewsletter, PostNewsletter } from './newsletter_choice'
import { SetTag, SyncApplicationReady } from './notifications'
import { SaveProfilePicture } from './picture'
import { formOf, profileOf } from './profile_fields'
import { profileRows } from './queries'

vi.hoisted(() => {
  const push = {
    permission: () => 'granted',
    askPermission: async () => 'granted',
    register: async () => JSON.stringify({ endpoint: 'https://push.example/phone', keys: { p256dh: '', auth: '' } }),
    unregister: async () => {},
  }
  Object.assign(globalThis, { quelmarPhone: { push, device: { id: async () => 'this phone' } } })
})

const rita = () => members.find(({ email }) => email === 'rita@quelmar.example')

let club: Club
beforeEach(async () => {
  club = await newDevice(rita()?.memberNumber)
  await LoadMember()
})

const account = async () => (await callAsMember('Test', ApiV_versionUsersMeGet, {})).Response
const png = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 7)

interface Kind {
  /** The server action whose first answer is lost. */
  readonly action: string
  readonly prepare?: () => Promise<unknown>
  readonly change: () => Promise<{ readonly why: string } | string>
  /** Told by the club and by the phone, which must agree. */
  readonly truth: () => Promise<readonly [atClub: unknown, onPhone: unknown]>
}

const kinds: Readonly<Record<string, Kind>> = {
  profile: {
    action: 'ApiV_versionUsersMePut',
    async change() {
      const [rows] = await find(profileRows)
      if (!rows) throw new Error('The member did not come')
      return PutMember(profileOf(rows, { ...formOf(rows, []), Region: 'Beja' }, []))
    },
    truth: async () => [rita()?.region, (await find(profileRows))[0]?.REGION.Name],
  },
  password: {
    action: 'ApiV_versionUsersMeChangepasswordPost',
    change: () => ChangePassword({ old: 'Farol-1912', new: 'Maresia-7' }),
    truth: async () => [rita()?.password, 'Maresia-7'],
  },
  membership: {
    action: 'ApiV_versionUsersMeEnrollPut',
    change: () => EnrollMember({ memberId: '31007', documentId: '11223344' }),
    truth: async () => [(await account()).MemberNumber, '31007'],
  },
  photo: {
    action: 'ApiV_versionUsersUserPhotoPost',
    change: () => SaveProfilePicture(png),
    truth: async () => [
      (await callAsMember('Test', ApiV_versionUsersUserPhotoGet, {})).ImageJPG,
      (await first(BINARY)).Binary,
    ],
  },
  newsletter: {
    action: 'ApiV_versionUsersMeNewslettersPost',
    prepare: LoadNewsletter,
    change: () => PostNewsletter({ Keys: ['loja'], IsSubscribed: true }),
    truth: async () => [
      (await account()).Newsletters.map(({ newsletterId }) => newsletterId),
      (await find(select(NEWSLETTER))).flatMap(({ Key, IsSubscribed }) => (IsSubscribed ? [Key] : [])),
    ],
  },
  favourite: {
    action: 'ApiV_versionUsersMeFavoritesPost',
    prepare: LoadFavorites,
    change: async () => UpdatePlayerFavorite((await first(PLAYER)).Id),
    truth: async () => [
      (await account()).Favorites.map(({ entityId }) => entityId),
      (await find(select(PLAYER))).flatMap(({ ExternalId, IsFavorite }) => (IsFavorite ? [ExternalId] : [])),
    ],
  },
  topic: {
    action: 'Notification_UpdateTags',
    prepare: () => SyncApplicationReady(true),
    change: async () => SetTag(await first(NOTIFICATION, sql`where ${NOTIFICATION.Tag} = ${'noticias'}`), true),
    async truth() {
      const isOn = async () => (await first(NOTIFICATION, sql`where ${NOTIFICATION.Tag} = ${'noticias'}`)).IsSelected
      const onPhone = await isOn()
      await SyncApplicationReady(true)
      return [await isOn(), onPhone]
    },
  },
}

it.each(Object.entries(kinds))('shows what the club has after a lost answer: %s', async (_, kind) => {
  await kind.prepare?.()
  const answer = club.getMockImplementation()
  let sent = 0
  club.mockImplementation(async (path, init) => {
    const answered = (await answer?.(path, init)) ?? Response.error()
    if (!path.endsWith(`Action${kind.action}`) || ++sent > 1) return answered
    throw new TypeError('The answer is lost')
  })
  const before = await kind.truth()
  const ending = await kind.change()
  expect(typeof ending === 'string' ? ending : ending.why).toBe('')
  const [atClub, onPhone] = await kind.truth()
  expect(atClub).toEqual(onPhone)
  expect(atClub).not.toEqual(before[0])
})
