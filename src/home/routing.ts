/** Where the taps of the home screen lead. */
import { InAppBrowserOpen } from '../common/browser'
import { Gallery, GamesList, NewsDetails, Video } from '../common/routes'
import type { KEYMESSAGERec, TIMELINERec } from '../core_service/tables'
import { open, type Place, place } from '../runtime/router'

/** The screen or the web page of a slide; nothing for one that only shows. */
export function targetOfSlide(slide: KEYMESSAGERec): Place | string | undefined {
  if (slide.RadarSportId && slide.IsMatchCenterNews) return place(GamesList)
  if (slide.isRedirect && slide.Path) return slide.Path
  return slide.Id ? place(NewsDetails, { NewsId: slide.Id }) : undefined
}

/** The screen or the web page of an item. Without a connection only the club's articles open. */
export function targetOfItem(item: TIMELINERec, isOnline: boolean): Place | string | undefined {
  const { Id, Title, ShortTitle, Text, Path, MediaURL, MediaItemUrl } = item
  const isOurs = item.ItemType === 'InternalContent'
  if (isOurs && item.SourceType === 'News') return place(NewsDetails, { NewsId: Id })
  if (!isOnline) return undefined
  if (!isOurs) return Path || undefined
  const OriginPage = 'Homescreen'
  switch (item.SourceType) {
    case 'Video':
      return place(Video, {
        VideoId: Id,
        VideoName: ShortTitle,
        VideoTilte: Title,
        VideoText: Text,
        VideoSourceUrl: MediaURL,
        MediaItemUrl,
        OriginPage,
      })
    case 'Gallery':
      return place(Gallery, {
        GalleryId: Id,
        GalleryName: ShortTitle,
        GalleryTitle: Title,
        GalleryText: Text,
        Path,
        MediaItemUrl,
        OriginPage,
      })
    default:
      return undefined
  }
}

/** `knows`: what the next screen can show at once. */
export const follow = (target: Place | string, knows: Readonly<Record<string, unknown>> = {}) =>
  typeof target === 'string' ? InAppBrowserOpen({ Link: target }) : open(target, { knows })
