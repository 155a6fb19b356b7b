import './KeyMessage.css'
import { useLive } from '../core_service/live'
import type { KEYMESSAGERec } from '../core_service/tables'
import { t } from '../runtime/texts'
import { Picture } from '../widgets/pictures/Picture'
import { Tile } from '../widgets/surfaces/Tile'
import { Carousel } from '../widgets/touch/Carousel'
import { InlineVideo } from '../widgets/touch/InlineVideo'
import { follow, targetOfSlide } from './routing'
import { isVideo, keyMessages } from './slides'

function Slide({ message }: { readonly message: KEYMESSAGERec }) {
  const { Title, MediaURL, VideoThumbnail } = message
  const target = targetOfSlide(message)
  if (target && !isVideo(message)) return <Tile picture={MediaURL} title={Title} onTap={() => follow(target)} />
  return (
    <figure>
      {isVideo(message) ? (
        <InlineVideo url={MediaURL} thumbnail={VideoThumbnail} title={Title} />
      ) : (
        <Picture address={MediaURL} />
      )}
      <figcaption class="tile-title">{Title}</figcaption>
    </figure>
  )
}

/** What the club wants everybody to see, one beside the other. */
export function KeyMessage({ isLoading }: { readonly isLoading: boolean }) {
  const { rows } = useLive(keyMessages)
  if (rows.length === 0) return isLoading ? <Outline /> : null
  return (
    <div class="edge-to-edge">
      <Carousel label={t('HOME-1-2', 'Destaques')} itemDots={false} padding="0 70px 0 var(--page-margin)">
        {rows.map(message => (
          <Slide key={message.Id} message={message} />
        ))}
      </Carousel>
    </div>
  )
}

/** The place of a slide that is still to come. */
const Outline = () => (
  <div class="key-message-outline" aria-hidden="true">
    <div />
    <div />
    <div />
  </div>
)
