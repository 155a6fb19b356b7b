/** Records of content that nothing uses yet: the screens read the rows of the tables. */
import { PRESSRELEASE } from '../../core_service/tables'
import { binary, boolean, dateTime, type RecordOf, record, shape, text } from '../../runtime/record'
import { MediaItem } from '../../structures/content'

/** A picture or a video with what a list shows of it. */
export const GameMedia = shape({
  GalleryId: text(),
  TypeMedia: text(),
  MediaUrl: text(),
  MediaThumbnail: text(),
  ShortTitle: text(),
  UpdatedOn: dateTime(),
  MediaItemUrl: text(),
})
export type GameMedia = RecordOf<typeof GameMedia>

export const gameMedia = (item: MediaItem): GameMedia => ({
  GalleryId: item.id,
  TypeMedia: item.mediaContentType,
  MediaUrl: item.mediaUrl,
  MediaThumbnail: item.mediaThumbnailUrl,
  ShortTitle: item.shortTitle,
  UpdatedOn: item.updated,
  MediaItemUrl: item.MediaItemUrl,
})

export const MediaItemWithText = shape({ MediaItem: record(MediaItem), Text: text() })
export type MediaItemWithText = RecordOf<typeof MediaItemWithText>

/** A press release with the address of its picture. */
export const PressReleaseWithUrl = shape({ PRESSRELEASE: record(PRESSRELEASE), URL: text() })
export type PressReleaseWithUrl = RecordOf<typeof PressReleaseWithUrl>

/** The article before or after the one that is read. */
export const Str_NewNavigation = shape({ NewsExtId: text(), NewTitle: text() })
export type Str_NewNavigation = RecordOf<typeof Str_NewNavigation>

/** A slide of the home screen, with the article, the match or the page that it leads to. */
export const Str_KeyMessage = shape({
  ExternalId: text(),
  MediaURL: text(),
  ContentType: text(),
  OfflineURI: text(),
  Title: text(),
  Binary: binary(),
  RadarSportId: text(),
  IsMatchCenterNews: boolean(),
  Path: text(),
  isRedirect: boolean(),
})
export type Str_KeyMessage = RecordOf<typeof Str_KeyMessage>
