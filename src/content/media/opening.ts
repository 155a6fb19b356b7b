import { Gallery, Video } from '../../common/routes'
import type { MEDIARec } from '../../core_service/tables'
import { go, type InputsOf } from '../../runtime/router'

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
