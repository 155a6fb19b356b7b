import { Gallery, Homescreen, MediaList, Video } from '../../common/routes'
import type { MEDIARec } from '../../core_service/tables'
import { back, go, type InputsOf } from '../../runtime/router'

/** The screen that a gallery or a video was opened from, and what the media list showed if it was that one. */
type Origin = Pick<InputsOf<typeof Gallery>, 'OriginPage' | 'TagKey' | 'GameId' | 'GameName'>

/** Opens a gallery or a video of the list; anything else has no screen. */
export function openMedia(item: MEDIARec, origin: Origin): void {
  const { MediaItemUrl } = item
  if (item.TypeMedia === 'Gallery') {
    go(Gallery, {
      GalleryId: item.Id,
      GalleryName: item.ShortTitle,
      GalleryTitle: item.Title,
      GalleryText: item.Text,
      Path: item.MediaUrl,
      MediaItemUrl,
      ...origin,
    })
  }
  if (item.TypeMedia === 'Video') {
    const video = {
      VideoId: item.Id,
      VideoName: item.ShortTitle,
      VideoTilte: item.Title,
      VideoText: item.Text,
      VideoSourceUrl: item.MediaUrl,
      InternalVideoThumbnail: item.MediaThumbnailUrl,
    }
    go(Video, { ...video, MediaItemUrl, ...origin }, { transition: 'fade' })
  }
}

/** The way back from a gallery or a video, also for those who came to it by its address alone. */
export function leaveMedia({ OriginPage, TagKey, GameId, GameName }: Origin): void {
  if (OriginPage === 'Homescreen') back(Homescreen)
  else back(MediaList, { TagKey, GameId, GameName })
}
