import './MediaTile.css'
import { ago } from '../../common/ago'
import { unbroken } from '../../common/formats'
import type { MEDIARec } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import { Icon } from '../pictures/Icon'
import { Tile } from './Tile'

interface MediaTileProps {
  readonly item: MEDIARec
  readonly onTap: () => void
}

/** A gallery or a video in a list. */
export function MediaTile({ item, onTap }: MediaTileProps) {
  const isVideo = item.TypeMedia === 'Video'
  const kind = isVideo ? t('MEDIA-2-1', 'Vídeo') : t('MEDIA-2-2', 'Fotografias')
  return (
    <div class="media-tile">
      <Tile
        picture={item.MediaThumbnailUrl || item.MediaUrl}
        title={item.ShortTitle || item.Title}
        detail={[kind, unbroken(ago(item.LastUpdatedOn))].filter(Boolean).join(' · ')}
        onTap={onTap}
      />
      <Icon name={isVideo ? 'play' : 'gallery'} />
    </div>
  )
}
