import { boolean, dateTime, integer, named, type RecordOf, shape, text } from '../runtime/record'

/** A piece of content as the club's server sends it: a slide, a photo, a video, an offer of the store. */
export const MediaItem = shape({
  mediaUrl: text(),
  mediaThumbnailUrl: text(),
  mediaContentType: text(),
  updated: dateTime(),
  id: text(),
  name: text(),
  path: text(),
  parentId: text(),
  templateId: text(),
  title: text(),
  text: text(),
  shortTitle: text(),
  SportsRadarId: named('sportsRadarId', text()),
  MatchCenterNewsItem: named('matchCenterNewsItem', boolean()),
  isRedirect: boolean(),
  OrderNumber: integer(),
  ForRegisteredOnly: named('forRegisteredOnly', boolean()),
  MediaItemUrl: text(),
})
export type MediaItem = RecordOf<typeof MediaItem>

/** A photo or a video of a gallery. */
export const GalleryMedia = shape({
  ExternalId: text(),
  Name: text(),
  Path: text(),
  ParentId: text(),
  TemplateId: text(),
  Title: text(),
  Text: text(),
  ShortTitle: text(),
  SportsRadarId: text(),
  IsMatchCenterNews: boolean(),
  URL: text(),
  URLThumbnail: text(),
  MediaType: text(),
  MediaItemUrl: text(),
})
export type GalleryMedia = RecordOf<typeof GalleryMedia>

/** What the phone holds of a list, for the club to tell what has changed. */
export const ItemUpdateStamp = shape({ Id: text(), LastUpdate: dateTime(), OrderNumber: integer() })
