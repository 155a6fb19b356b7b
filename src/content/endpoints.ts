/** What the content screens ask of the club's server, and the records it answers with. */
import { MEDIA, MEDIAGALLERY, NEWSMESSAGE, PRESSRELEASE_NEW, TAG_NEW, TIMELINE } from '../core_service/tables'
import { boolean, dateTime, integer, list, named, type RecordOf, record, shape, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { ItemUpdateStamp, MediaItem } from '../structures/content'

/*
 * The answers that only hold what is new to the device. `NoDiff` tells that nothing is; a success that
 * an answer does not state is none.
 */
const outcome = { IsSucess: boolean(), NoDiff: boolean() }

/** The part of a long list that is asked for: of one match, under one tag, between two dates. */
export const page = {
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

/* What the club's editorial system answers directly: a gallery's photos, hashtags and posts. */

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

export const ApiV_versionContentMediagalleriesByIdGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentMediagalleriesByIdGet',
  { id: text(), channel: text(), language: text(), version: text() },
  { Response: list(MediaItem) },
)

export const ApiV_versionContentPopularhashtagsGet = serverAction(
  'QMR_Library',
  'ApiV_versionContentPopularhashtagsGet',
  { language: text(), type: text(), version: text() },
  { Response: list(text()) },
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
