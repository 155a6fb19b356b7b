import { beforeEach, expect, it } from 'vitest'
import { pageOf } from '../../../club/content/news'
import { type Club, newDevice } from '../../../club/server/new_device'
import { endless } from '../../common/endless'
import { scrollToEnd } from '../../common/test_scroll'
import { find, onCommit } from '../../core_service/database'
import { MEDIA } from '../../core_service/tables'
import { blank, fromJson, toJson } from '../../runtime/record'
import { Sync_MediaGalleries } from '../endpoints'
import { LoadGalleryMediaById, mediaOf, mediaPages, type WantedMedia } from './galleries'

let club: Club

beforeEach(async () => {
  club = await newDevice()
})

async function readToTheEnd(wanted: WantedMedia) {
  const list = endless(mediaPages(wanted))
  await scrollToEnd(list)
  return find(mediaOf(wanted, list.limit.value))
}

it('lists what a tag, a match and a kind of media leave, the newest first', async () => {
  const all = await readToTheEnd({ TagKey: 'ALL', GameId: '', TypeMedia: '' })
  const ids = (filter: Partial<WantedMedia>) =>
    find(mediaOf({ TagKey: 'ALL', GameId: '', TypeMedia: '', ...filter }, 100)).then(rows => rows.map(({ Id }) => Id))
  const expected = (isAsked: (item: (typeof all)[number]) => boolean) => all.filter(isAsked).map(({ Id }) => Id)

  expect(all.length).toBeGreaterThan(20)
  expect(all).toEqual(all.toSorted((one, other) => other.LastUpdatedOn.getTime() - one.LastUpdatedOn.getTime()))
  expect(await ids({ TypeMedia: 'Video' })).toEqual(expected(item => item.TypeMedia === 'Video'))
  expect(await ids({ TagKey: 'clube' })).toEqual(expected(item => item.TagId === 'clube'))
  const GameId = all.find(item => item.GameId !== '')?.GameId ?? 'none'
  expect(await ids({ TagKey: 'GAME', GameId })).toEqual(expected(item => item.GameId === GameId))
})

it('brings only the media of a match when they are asked for', async () => {
  const found = await readToTheEnd({ TagKey: 'GAME', GameId: 'sr:match:4114', TypeMedia: '' })
  expect(found.map(({ TypeMedia }) => TypeMedia).sort()).toEqual(['Gallery', 'Video'])
  expect(await find(mediaOf({ TagKey: 'ALL', GameId: '', TypeMedia: '' }, 100))).toHaveLength(2)
})

it('loads the photos of a gallery, and none for an unknown one', async () => {
  const photos = await LoadGalleryMediaById('galeria-1')
  expect(photos.map(({ ExternalId }) => ExternalId)).toEqual(photos.map((_, index) => `galeria-1-${index + 1}`))
  expect(photos.length).toBeGreaterThan(3)
  expect(await LoadGalleryMediaById('galeria-0')).toEqual([])
})

it('goes on from page to page without leaving anything out, and changes nothing the second time', async () => {
  const media = Array.from({ length: 130 }, (_, day) =>
    blank(MEDIA, { Id: `${day}`, LastUpdatedOn: new Date(2026, 0, -day, 0, 0, 0, 500) }),
  )
  club.mockImplementation(async (_path, init) => {
    const Media = pageOf(media, fromJson(Sync_MediaGalleries.inputs, JSON.parse(String(init?.body))))
    return Response.json(toJson(Sync_MediaGalleries.outputs, { IsSucess: true, NoDiff: Media.length === 0, Media }))
  })
  const all = { TagKey: 'ALL', GameId: '', TypeMedia: '' }
  expect((await readToTheEnd(all)).map(({ Id }) => Id)).toEqual(media.map(({ Id }) => Id))
  expect(club).toHaveBeenCalledTimes(5)
  const changed: string[] = []
  const stop = onCommit(tables => changed.push(...tables))
  await readToTheEnd(all)
  stop()
  expect(changed).toEqual([])
})
