/** The server's actions for content that nothing calls yet. What the app asks stands in `content/endpoints.ts`. */
import { boolean, dateTime, integer, list, type RecordOf, record, shape, text } from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'
import { MediaItem } from '../../structures/content'

/** A tag, a newsletter: its id and its name. */
export const KeyValue = shape({ key: text(), value: text() })
export type KeyValue = RecordOf<typeof KeyValue>

/** The front page of a newspaper. */
export const NewsCover = shape({
  imageUrl: text(),
  thumbUrl: text(),
  date: dateTime(),
  newsSource: text(),
  description: text(),
})

/** An article, or another item of the timeline. */
export const TimelineItem = shape({
  id: text(),
  title: text(),
  shortTitle: text(),
  intro: text(),
  body: text(),
  lastUpdatedOn: dateTime(),
  sourceName: text(),
  sourceType: text(),
  isOfficialSource: boolean(),
  isMostRead: boolean(),
  hashtag: text(),
  mediaGalleryId: text(),
  itemType: text(),
  path: text(),
  mediaUrl: text(),
})
export type TimelineItem = RecordOf<typeof TimelineItem>

export const ApiV_versionContentKeymessagesGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentKeymessagesGet',
  { version: text(), channel: text(), language: text() },
  { Response: list(MediaItem) },
)

const contentPage = {
  channel: text(),
  language: text(),
  olderThan: dateTime(),
  maxCount: integer(),
  matchId: text(),
  tagId: text(),
  version: text(),
}

export const ApiV_versionContentMediagalleriesGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentMediagalleriesGet',
  contentPage,
  { Response: list(MediaItem) },
)

export const ApiV_versionContentNewsByIdGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentNewsByIdGet',
  { id: text(), channel: text(), language: text(), version: text() },
  { Response: record(TimelineItem) },
)

export const ApiV_versionContentNewsGet = serverAction('QMR_Library', 'ApiV_versionContentNewsGet', contentPage, {
  Response: list(TimelineItem),
})

export const ApiV_versionContentNewslettersGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentNewslettersGet',
  { language: text(), version: text() },
  { Response: list(KeyValue) },
)

export const ApiV_versionContentTagsGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentTagsGet',
  { language: text(), mediaOnly: boolean(), version: text() },
  { Response: list(KeyValue) },
)

export const ApiV_versionContentTimelineGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentTimelineGet',
  {
    version: text(),
    channel: text(),
    language: text(),
    olderThan: text(),
    maxCount: integer(),
    itemTypesFilter: text(),
    includeNewsDetail: text(),
  },
  { Response: list(TimelineItem) },
)

export const ApiV_versionNewsCoversGet = serverAction(
  'QMR_Library',
  'ApiV_versionNewsCoversGet',
  { maxCount: integer(), lastDayOnly: boolean(), version: text() },
  { Response: list(NewsCover) },
)

export const API_GetMediaDetail = serverAction(
  'QMR_Library',
  'GetMediaDetail',
  { version: text(), id: text(), language: text() },
  { Response: list(MediaItem) },
)
