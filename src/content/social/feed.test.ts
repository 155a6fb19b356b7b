import { beforeEach, expect, it, vi } from 'vitest'
import { endless, IncrementRecords } from '../../common/endless'
import { scrollToEnd } from '../../common/test_scroll'
import { find, onCommit, save } from '../../core_service/database'
import { openDatabaseInMemory } from '../../core_service/memory'
import { select } from '../../core_service/query'
import { BINARY, MESSAGE, SOCIAL } from '../../core_service/tables'
import { nullDate } from '../../runtime/dates'
import { blank, fromJson, toJson } from '../../runtime/record'
import { ApiV_versionSocialhubPostsGet, SocialPost } from '../endpoints'
import { LoadSocial, postsOf, type WantedPosts } from './feed'
import { SocialNetworkFilter } from './post_view'

const { inputs, outputs } = ApiV_versionSocialhubPostsGet

/** What the club has, newest first. */
let posts: SocialPost[] = []

const post = (id: number, more: Partial<SocialPost> = {}) =>
  blank(SocialPost, {
    id,
    textContent: `Publicação ${id}`,
    dateCreated: new Date(2026, 0, 1, 0, id),
    dateUpdated: new Date(2026, 0, 1, 0, id, 0, 500),
    hashtags: id % 9 === 0 ? 'foz;golo' : 'foz',
    ...more,
  })
const numbered = (count: number) => Array.from({ length: count }, (_, index) => post(count - index))

beforeEach(async () => {
  await openDatabaseInMemory()
  vi.stubGlobal('fetch', async (_path: string, { body }: { body: string }) => {
    const { hashtag, page, count } = fromJson(inputs, JSON.parse(body))
    const found = posts.filter(({ hashtags }) => !hashtag || hashtags.split(';').includes(hashtag))
    return Response.json(toJson(outputs, { Response: found.slice(page * count, (page + 1) * count) }))
  })
})

const all: WantedPosts = { IsOfficialSource: false, Hashtag: '', SocialFilter: blank(SocialNetworkFilter) }
const shown = async (wanted: WantedPosts, limit = 1000) =>
  (await find(postsOf(wanted, limit))).map(({ SOCIAL }) => Number(SOCIAL.ExternalId))

/** Reads a feed as a person does who scrolls to its end. */
async function readToTheEnd(Hashtag = ''): Promise<number[]> {
  const list = endless(async Page =>
    (await LoadSocial({ IsOfficialSource: false, Hashtag, Count: IncrementRecords, Page })) > 0 ? 'more' : 'over',
  )
  await scrollToEnd(list)
  return shown({ ...all, Hashtag })
}

it('leaves out no post that came since the last visit, or beside those under a hashtag', async () => {
  posts = numbered(70)
  await LoadSocial({ IsOfficialSource: false, Hashtag: '', Count: 40, Page: 0 })
  posts = numbered(250)
  expect(await readToTheEnd('golo')).toEqual(posts.filter(({ id }) => id % 9 === 0).map(({ id }) => id))
  expect(await readToTheEnd()).toEqual(posts.map(({ id }) => id))
})

it('changes a post that was edited in its place, and leaves the others alone', async () => {
  const load = () => LoadSocial({ IsOfficialSource: false, Hashtag: '', Count: 40, Page: 0 })
  posts = [post(2), post(1)]
  await load()
  const before = await find(select(SOCIAL))
  const changed = vi.fn()
  const stop = onCommit(tables => changed(tables.size))
  await load()
  expect(changed).toHaveBeenLastCalledWith(0)

  posts = [post(2), post(1, { textContent: 'Corrigida', dateUpdated: new Date(2026, 0, 2) })]
  await load()
  stop()
  expect(await find(select(SOCIAL))).toEqual([before[0], { ...before[1], UpdatedOn: new Date(2026, 0, 2) }])
  expect((await find(select(MESSAGE))).map(({ Message }) => Message)).toEqual(['Publicação 2', 'Corrigida'])
})

it('keeps a post that does not tell its date or its author’s picture', async () => {
  await save(BINARY, blank(BINARY, { Binary: Uint8Array.of(1) }))
  posts = [post(1, { dateUpdated: nullDate })]
  await LoadSocial({ IsOfficialSource: false, Hashtag: '', Count: 40, Page: 0 })
  expect((await find(select(SOCIAL))).map(({ ProfilePhotoId }) => ProfilePhotoId)).toEqual([0])
})

it('shows the posts of a tab, of the networks that are on, and under a hashtag', async () => {
  posts = [
    post(7, { socialSourceId: 6 }),
    post(6, { socialSourceId: 5 }),
    post(5, { socialSourceId: 4 }),
    post(4, { socialSourceId: 1, hashtags: 'golos' }),
    post(3, { socialSourceId: 1, hashtags: 'golo' }),
    post(2, { isSourceOfficial: true }),
  ]
  await LoadSocial({ IsOfficialSource: false, Hashtag: '', Count: 40, Page: 0 })
  expect(await shown(all)).toEqual([7, 6, 5, 4, 3])
  expect(await shown({ ...all, IsOfficialSource: true })).toEqual([2])
  expect(await shown({ ...all, SocialFilter: { ...all.SocialFilter, youtube: false } })).toEqual([7, 4, 3])
  expect(await shown({ ...all, Hashtag: 'golo' })).toEqual([3])
})
