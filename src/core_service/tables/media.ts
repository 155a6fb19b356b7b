import { binary, boolean, dateTime, integer, type RecordOf, text } from '../../runtime/record'
import { entity, key, reference, textKey } from '../entity'

/** The slides of the home screen. */
export const KEYMESSAGE = entity(
  'KEYMESSAGE',
  {
    Id: textKey(),
    Title: text(),
    ContentType: text(),
    MediaURL: text(),
    Path: text(),
    // Not empty for a slide about a match.
    RadarSportId: text(),
    IsMatchCenterNews: boolean(),
    Updated: dateTime(),
    VideoThumbnail: text(),
    // The slide opens its Path, if it has one.
    isRedirect: boolean(true),
    OrderNumber: integer(),
  },
  'KEYMESSAGE_NEW',
)
export type KEYMESSAGERec = RecordOf<typeof KEYMESSAGE>

/** The pictures of the slides, under their addresses. */
export const KEYMESSAGEBINARY = entity('KEYMESSAGEBINARY', { Id: textKey(350), Binary: binary() })
export type KEYMESSAGEBINARYRec = RecordOf<typeof KEYMESSAGEBINARY>

/** Videos and galleries. */
export const MEDIA = entity('MEDIA', {
  Id: textKey(),
  TypeMedia: text(),
  MediaUrl: text(),
  MediaThumbnailUrl: text(),
  ShortTitle: text(),
  // The match it was taken at.
  GameId: reference(text()),
  LastUpdatedOn: dateTime(),
  TagId: reference(text(50)),
  Text: text(),
  Title: text(),
  MediaItemUrl: text(),
})
export type MEDIARec = RecordOf<typeof MEDIA>

/** The pictures in an article's gallery. */
export const MEDIAGALLERY = entity('MEDIAGALLERY', {
  Id: textKey(),
  Title: text(),
  MediaContentType: text(),
  MediaURL: text(),
  MediaThumbnailURL: text(),
  MatchCenterNewsItem: boolean(),
  MediaGalleryId: text(),
  IsRedirect: boolean(),
  ForRegisteredOnly: boolean(),
  Updated: dateTime(),
  OrderNumber: integer(),
  IsActive: boolean(true),
})
export type MEDIAGALLERYRec = RecordOf<typeof MEDIAGALLERY>

/** The tags by which media are listed, under the server's own ids. */
export const TAG_NEW = entity('TAG_NEW', {
  Id: textKey(50),
  Value: text(50),
  Order: integer(),
})
export type TAG_NEWRec = RecordOf<typeof TAG_NEW>

/** The tags as the older interface lists them. */
export const TAG = entity('TAG', {
  Id: key(),
  Key: text(50),
  Value: text(50),
})
export type TAGRec = RecordOf<typeof TAG>

/** The posts of the social hub. */
export const SOCIAL = entity('SOCIAL', {
  Id: key(),
  ExternalId: text(),
  // The network: "1" Facebook, "2" Instagram, "3" Twitter, "4" and "5" YouTube, "6" a news site.
  SourceId: text(),
  SourceName: text(),
  IsOfficialSource: boolean(),
  FeedName: text(),
  FeedAlias: text(),
  // Separated by ";".
  Hashtag: text(),
  Link: text(),
  CreatedOn: dateTime(),
  UpdatedOn: dateTime(),
  // "POST" or "VIDEO".
  ContentType: text(),
  MediaContent: text(),
  // The post's text, in MESSAGE.
  PostCommentId: reference(),
  // In BINARY.
  ProfilePhotoId: reference(),
  State: text(),
})
export type SOCIALRec = RecordOf<typeof SOCIAL>
