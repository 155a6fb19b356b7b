/** What the content screens ask of the club's server, and the records it answers with. */
import { MEDIA, MEDIAGALLERY, NEWSMESSAGE, PRESSRELEASE_NEW, TAG_NEW, TIMELINE } from '../core_service/tables'
import { boolean, dateTime, integer, list, named, type RecordOf, record, shape, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { MediaItem } from '../structures/content'

/*
 * The answers that only hold what is new to the device. `NoDiff` tells that nothing is; a success that
 * an answer does not state is none.
 */
const outcome = { IsSucess: boolean(), NoDiff: boolean() }

/** The part of a long list that is asked for: of one match, under one tag, between two dates. */
const page = {
  GameId: text(),
  language: text(),
  version: text(),
  channel: text(),
  OlderThan: dateTime(),
  MaxCount: integer(),
  Tag: text(),
  NewerThan: dateTime(),
}

export const Sync_PressRelease = serverAction('QMR_Common', 'Sync_PressRelease', page, {
  PressRelease: list(PRESSRELEASE_NEW),
  ...outcome,
})

export const Sync_PressReleaseById = serverAction(
  'QMR_Common',
  'Sync_PressReleaseById',
  {
    PressReleaseId: text(),
    GameId: text(),
    language: text(),
    version: text(),
    channel: text(),
    Tag: text(),
    UpdatedOn: dateTime(),
    IgnoreUpdateOn: boolean(),
  },
  { PressRelease: record(PRESSRELEASE_NEW), NewsMessage: record(NEWSMESSAGE), ...outcome },
)

export const Sync_TimeLine = serverAction(
  'QMR_Common',
  'Sync_TimeLine',
  {
    version: text(),
    channel: text(),
    language: text(),
    OlderThan: dateTime(),
    NewerThan: dateTime(),
    maxCount: integer(),
    itemTypesFilter: text(),
    includeNewsDetail: boolean(),
  },
  { ErrorMsg: text(), TimeLineList: list(TIMELINE), ...outcome },
)

export const Sync_MediaGalleries = serverAction('QMR_Common', 'Sync_MediaGalleries', page, {
  Media: list(MEDIA),
  ...outcome,
})

export const Sync_GalleryByNewsId = serverAction(
  'QMR_Common',
  'Sync_GalleryByNewsId',
  { PressReleaseId: text(), language: text(), version: text(), channel: text(), Galleries: list(MEDIAGALLERY) },
  { HasGallery: boolean(), GalleriesToCreateUpdate: list(MEDIAGALLERY), ...outcome },
)

/** What the device holds of a slide: its id alone would not tell the club that it was edited since. */
const ItemUpdateStamp = shape({ Id: text(), LastUpdate: dateTime(), OrderNumber: integer() })

export const Sync_KeyMessages = serverAction(
  'QMR_BusinessLogic',
  'Sync_KeyMessages',
  { version: text(), channel: text(), language: text(), KeyMessageExternalId: list(ItemUpdateStamp) },
  { KeyMessages: list(MediaItem), ErrorMsg: text(), ...outcome },
)

export const Sync_Tags = serverAction(
  'QMR_BusinessLogic',
  'Sync_Tags',
  {
    version: named('Version', text()),
    language: named('Language', text()),
    MediaOnly: boolean(),
    TagsExternal: list(TAG_NEW),
  },
  { Tags: list(TAG_NEW), ...outcome },
)

/*
 * All that the club's editorial system answers directly. The screens ask it for a gallery's photos, hashtags
 * and posts; nothing calls the others yet.
 */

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

/** A post on a social network, by the club or by a supporter. */
export const SocialPost = shape({
  id: integer(),
  profilePicture: text(),
  socialSourceId: integer(),
  socialSourceName: text(),
  socialFeedId: integer(),
  socialFeedName: text(),
  socialFeedAlias: text(),
  language: text(),
  contentType: text(),
  postType: text(),
  textContent: text(),
  mediaContent: text(),
  link: text(),
  status: text(),
  dateCreated: dateTime(),
  dateUpdated: dateTime(),
  likes: integer(),
  shares: integer(),
  hashtags: text(),
  isSourceOfficial: boolean(),
  parentId: integer(),
  externalId: text(),
})
export type SocialPost = RecordOf<typeof SocialPost>

export const ApiV_versionContentKeymessagesGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentKeymessagesGet',
  { version: text(), channel: text(), language: text() },
  { Response: list(MediaItem) },
)

export const ApiV_versionContentMediagalleriesByIdGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentMediagalleriesByIdGet',
  { id: text(), channel: text(), language: text(), version: text() },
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

export const ApiV_versionContentPopularhashtagsGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentPopularhashtagsGet',
  { language: text(), type: text(), version: text() },
  { Response: list(text()) },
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

export const ApiV_versionSocialhubPostsGet = serverAction(
  'QMR_Library',
  'ApiV_versionSocialhubPostsGet',
  {
    isSourceOfficial: text(),
    hashtag: text(),
    count: integer(),
    page: integer(),
    socialSources: text(),
    language: text(),
    playersOnly: boolean(),
    playerId: text(),
    version: text(),
  },
  { Response: list(SocialPost) },
)
