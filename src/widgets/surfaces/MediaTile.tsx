import './MediaTile.css'
import { dateLocale } from '../../common/formats'
import type { MEDIARec } from '../../core_service/tables'
import { isNullDate } from '../../runtime/dates'
import { t } from '../../runtime/texts'
import { Icon } from '../pictures/Icon'
import { Tile } from './Tile'

const dayOf = (date: Date) =>
  isNullDate(date) ? '' : new Intl.DateTimeFormat(dateLocale(), { dateStyle: 'long' }).format(date)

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
        detail={[kind, dayOf(item.LastUpdatedOn)].filter(Boolean).join(' · ')}
        onTap={onTap}
      />
      <Icon name={isVideo ? 'play' : 'gallery'} />
    </div>
  )
}
