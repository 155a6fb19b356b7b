/**
 * Press releases in the tables that an article had before it was kept whole: a row of its own, and one more for each of
 * its two texts. Nothing calls for them yet: the news go by `content/news/sync.ts`.
 */
import { callInLanguage } from '../../common/language'
import { sync } from '../../common/sync'
import type { Database } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { MESSAGE, PRESSRELEASE, type PRESSRELEASERec } from '../../core_service/tables'
import { nullDate } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { ApiV_versionContentNewsByIdGet, ApiV_versionContentNewsGet, type TimelineItem } from './endpoints'
import type { PressReleaseWithUrl } from './records'

interface Wanted {
  readonly OlderThan?: Date
  readonly MaxCount?: number
  readonly GameExtId?: string
  readonly Tags?: string
}

async function newsAtClub({ OlderThan = nullDate, MaxCount = 0, GameExtId = '', Tags = '' }: Wanted) {
  const asked = { olderThan: OlderThan, maxCount: MaxCount, matchId: GameExtId, tagId: Tags }
  const { Response } = await callInLanguage(ApiV_versionContentNewsGet, asked)
  return Response
}

const columnsOf = (item: TimelineItem) => ({
  ExternalId: item.id,
  Title: item.title,
  ShortTitle: item.shortTitle,
  LastUpdatedOn: item.lastUpdatedOn,
  SourceName: item.sourceName,
  SourceType: item.sourceType,
  IsOfficialSource: item.isOfficialSource,
  IsMostRead: item.isMostRead,
  Hashtag: item.hashtag,
  MediaGalleryId: item.mediaGalleryId,
  ItemType: item.itemType,
  Path: item.path,
  MediaURL: item.mediaUrl,
})

/** Keeps an article with its texts in the rows that it has already, or in new ones. */
async function keep(database: Database, item: TimelineItem): Promise<PRESSRELEASERec> {
  const held = await database.first(PRESSRELEASE, sql`where ${PRESSRELEASE.ExternalId} = ${item.id}`)
  const row = {
    ...held,
    ...columnsOf(item),
    IntroId: await database.save(MESSAGE, { Id: held.IntroId, Message: item.intro }),
    BodyId: await database.save(MESSAGE, { Id: held.BodyId, Message: item.body }),
  }
  return { ...row, Id: await database.save(PRESSRELEASE, row) }
}

/** Brings a page of articles to the device, and answers it. */
export async function Async_PressRelease(wanted: Wanted = {}): Promise<PressReleaseWithUrl[]> {
  const PressReleaseList: PressReleaseWithUrl[] = []
  await sync('News.Async_PressRelease', async write => {
    const items = await newsAtClub(wanted)
    await write(async database => {
      for (const item of items) PressReleaseList.push({ PRESSRELEASE: await keep(database, item), URL: item.mediaUrl })
    })
    return true
  })
  return PressReleaseList
}

/** Brings one article to the device. */
export const Async_LoadPressReleaseById = (ExternalId: string): Promise<boolean> =>
  sync('News.Async_LoadPressReleaseById', async write => {
    const { Response: item } = await callInLanguage(ApiV_versionContentNewsByIdGet, { id: ExternalId })
    if (item.id === '') return false
    await write(database => keep(database, item))
    return true
  })

/** Answers a page of articles without keeping it. */
export async function LoadPressRelease(wanted: Wanted) {
  const items = await newsAtClub(wanted)
  const PressReleaseList: PressReleaseWithUrl[] = items.map(item => ({
    PRESSRELEASE: blank(PRESSRELEASE, columnsOf(item)),
    URL: item.mediaUrl,
  }))
  return { IsRefresh: PressReleaseList.length > 0, PressReleaseList }
}
