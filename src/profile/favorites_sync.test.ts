import { beforeEach, expect, it, vi } from 'vitest'
import { type Club, fetchFromClub, newDevice, signInAs } from '../../club/server/new_device'
import { LoadMember } from '../common/account/member'
import { holdsMember } from '../common/sign_in'
import { DeleteAllData } from '../common/wipe'
import { find, first } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { PLAYER, SPORT } from '../core_service/tables'
import {
  IsFavoritePlayer,
  IsFavoriteSport,
  LoadFavorites,
  UpdatePlayerFavorite,
  UpdateSportFavorite,
} from './favorites_sync'

let club: Club

/** A phone that the member has just signed in on. */
async function newPhone() {
  club = await newDevice('18442')
  await LoadMember()
}
beforeEach(newPhone)

const player = (name: string) => first(PLAYER, sql`where ${PLAYER.Name} like ${`${name}%`}`)
const football = () => first(SPORT, sql`where ${SPORT.Name} = ${'Futebol'}`)
const marked = async () =>
  [
    ...(await find(select(PLAYER, sql`where ${PLAYER.IsFavorite} = ${true} order by ${PLAYER.Name}`))),
    ...(await find(select(SPORT, sql`where ${SPORT.IsFavorite} = ${true}`))),
  ].map(({ ExternalId }) => ExternalId)

it('sends the whole set after each change, players before sports, and finds it again on a new phone', async () => {
  expect(await LoadFavorites()).toBe(true)
  const [selas, football1, resende] = [await player('Selas'), await football(), await player('Resende')]
  await Promise.all([
    UpdatePlayerFavorite(selas.Id),
    UpdateSportFavorite(football1.Id),
    UpdatePlayerFavorite(resende.Id),
  ])
  const sent = JSON.parse(String(club.mock.lastCall?.[1]?.body)).favorites
  expect(sent).toEqual(
    [resende, selas, football1].map(({ ExternalId, Name }) => ({
      userId: 'u-18442',
      entityId: ExternalId,
      entityName: Name,
    })),
  )
  await newPhone()
  expect(await marked()).toEqual([])
  await LoadFavorites()
  expect(await marked()).toEqual([resende, selas, football1].map(({ ExternalId }) => ExternalId))
})

it('keeps a mark that was made while the club was still telling the older ones', async () => {
  await LoadFavorites()
  const before = (await marked()).length
  const refresh = LoadFavorites()
  await Promise.all([refresh, UpdatePlayerFavorite((await player('Tinoco')).Id)])
  expect(await marked()).toHaveLength(before + 1)
  await LoadFavorites()
  expect(await marked()).toHaveLength(before + 1)
})

it('takes a mark away that the club turns out to have', async () => {
  await LoadFavorites()
  const before = await marked()
  const { Id } = await player('Seixo')
  const answer = club.getMockImplementation()
  let isLost = false
  club.mockImplementation(async (path, init) => {
    const answered = isLost || (await answer?.(path, init))
    isLost ||= path.includes('FavoritesPost')
    if (isLost || !(answered instanceof Response)) throw new TypeError('The answer is lost')
    return answered
  })
  expect(await UpdatePlayerFavorite(Id)).toMatchObject({ state: 'unknown' })
  if (answer) club.mockImplementation(answer)
  await LoadFavorites()
  expect(await marked()).toHaveLength(before.length + 1)
  expect(await UpdatePlayerFavorite(Id)).toMatchObject({ state: 'done' })
  expect(await marked()).toEqual(before)
})

it('turns a mark back that the club has not taken', async () => {
  await LoadFavorites()
  const before = await marked()
  club.mockResolvedValue(new Response(null, { status: 503 }))
  expect(await UpdatePlayerFavorite((await player('Penedo')).Id)).toMatchObject({ state: 'unknown' })
  expect(await marked()).toEqual(before)
  expect(await LoadFavorites()).toBe(false)
})

it('tells players from sports by their ids alone', () => {
  const list = ['sr:player:7', 'sr:sport:1', 'other'].map(entityId => ({ userId: '', entityId, entityName: '' }))
  const ids = ['sr:player:7', 'SR:PLAYER:7', 'sr:sport:1', 'other']
  expect(ids.map(id => IsFavoritePlayer(list, id))).toEqual([true, false, false, false])
  expect(ids.map(id => IsFavoriteSport(list, id))).toEqual([false, false, true, false])
})

it('leaves the next member’s marks as they are when the one before has left during a change', async () => {
  const mark = async (name: string) => UpdatePlayerFavorite((await player(name)).Id)
  await signInAs('20917')
  await LoadFavorites()
  await mark('Seixo')
  await newPhone()
  holdsMember.value = true
  await LoadFavorites()
  await mark('Penedo')
  let lose = () => {}
  const answer = new Promise<Response>((_, reject) => {
    lose = () => reject(new TypeError('No signal'))
  })
  club.mockClear().mockReturnValue(answer)
  const change = mark('Penedo')
  await vi.waitFor(() => expect(club).toHaveBeenCalled())

  await DeleteAllData()
  fetchFromClub()
  await signInAs('20917')
  await LoadFavorites()
  lose()
  await change
  expect(await marked()).toEqual([(await player('Seixo')).ExternalId])
})
