import { binary, boolean, dateTime, type RecordOf, text } from '../../runtime/record'
import { entity, key, reference, referenceKey, textKey } from '../entity'

/** The articles of the news, under the server's own ids. */
export const PRESSRELEASE_NEW = entity('PRESSRELEASE_NEW', {
  Id: textKey(50),
  Title: text(),
  ShortTitle: text(),
  LastUpdatedOn: dateTime(),
  SourceName: text(),
  SourceType: text(),
  IsOfficialSource: boolean(),
  IsMostRead: boolean(),
  // The server's number of the picture.
  AuthorProfilePhotoId: reference(),
  Hashtag: text(),
  MediaGalleryId: text(),
  // "InternalContent" opens in the app, all else is a link to Path.
  ItemType: text(),
  Path: text(),
  MediaURL: text(),
  // The match that the article is about.
  GameId: reference(text()),
})
export type PRESSRELEASE_NEWRec = RecordOf<typeof PRESSRELEASE_NEW>

/** The long texts of an article, under the article's id. */
export const NEWSMESSAGE = entity('NEWSMESSAGE', {
  Id: referenceKey(50),
  Intro: text(999999),
  Body: text(999999),
})
export type NEWSMESSAGERec = RecordOf<typeof NEWSMESSAGE>

/** The articles as the older interface lists them; their texts are in MESSAGE. */
export const PRESSRELEASE = entity('PRESSRELEASE', {
  Id: key(),
  ExternalId: text(),
  Title: text(),
  ShortTitle: text(),
  IntroId: reference(),
  BodyId: reference(),
  LastUpdatedOn: dateTime(),
  SourceName: text(),
  SourceType: text(),
  IsOfficialSource: boolean(),
  IsMostRead: boolean(),
  // In BINARY.
  AuthorProfilePhotoId: reference(),
  Hashtag: text(),
  MediaGalleryId: text(),
  ItemType: text(),
  Path: text(),
  MediaURL: text(),
  OfflineURI: text(),
  OfflineBlob: text(),
})
export type PRESSRELEASERec = RecordOf<typeof PRESSRELEASE>

/** What the home screen tells, newest first. */
export const TIMELINE = entity(
  'TIMELINE',
  {
    Id: textKey(),
    Title: text(),
    ShortTitle: text(),
    LastUpdatedOn: dateTime(),
    // "InternalContent", "ExternalNews" or "Social".
    ItemType: text(),
    SourceName: text(),
    // "News", "Video", "Gallery", "FlashNews" or "Ad".
    SourceType: text(),
    IsOfficialSource: boolean(),
    Hashtag: text(),
    Path: text(),
    AuthorName: text(),
    AuthorAccount: text(),
    authorDisplayPicture: text(),
    MediaURL: text(),
    MediaThumbnailURL: text(),
    Text: text(),
    MediaItemUrl: text(),
  },
  'TIMELINE_NEW',
)
export type TIMELINERec = RecordOf<typeof TIMELINE>

/** The pictures of the timeline, under their addresses. */
export const NEWSBINARY = entity('NEWSBINARY', { Id: textKey(350), Binary: binary() }, 'TIMELINEBINARY')
export type NEWSBINARYRec = RecordOf<typeof NEWSBINARY>
