import './InlineVideo.css'
import { useRef, useState } from 'preact/hooks'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { Icon } from '../pictures/Icon'

interface InlineVideoProps {
  readonly url: string
  /** The picture that stands there until the first tap. */
  readonly thumbnail?: string
  readonly title: string
}

/** The club has each of its WebM videos as MP4, too, for the phones that play no other. */
const formatsOf = (url: string): string[] => [url, ...(url.endsWith('.webm') ? [url.replace(/webm$/, 'mp4')] : [])]

/** A video that plays in its place on the page; each tap plays it or pauses it. */
export function InlineVideo({ url, thumbnail, title }: InlineVideoProps) {
  const video = useRef<HTMLVideoElement>(null)
  // Told by the video itself: it also stops at its end, or when the phone rings.
  const [isPlaying, setPlaying] = useState(false)

  const onTap = async () => {
    if (!video.current?.paused) return video.current?.pause()
    try {
      await video.current.play()
    } catch (error) {
      const isPausedMeanwhile = error instanceof DOMException && error.name === 'AbortError'
      if (!isPausedMeanwhile) tell(t('VIDEO-1-1', 'O vídeo não abriu.'), 'error')
    }
  }

  return (
    <div class="inline-video">
      {/* biome-ignore lint/a11y/useMediaCaption: the club's videos come without captions */}
      <video
        key={url}
        ref={video}
        poster={thumbnail}
        preload={thumbnail ? 'none' : 'metadata'}
        playsinline
        webkit-playsinline="true"
        onPlay={() => setPlaying(true)}
        onPause={() => setPlaying(false)}
      >
        {formatsOf(url).map(address => (
          <source key={address} src={address} />
        ))}
      </video>
      <button
        type="button"
        aria-label={
          isPlaying ? t('VIDEO-1-2', 'Pausar: {title}', { title }) : t('VIDEO-1-3', 'Reproduzir: {title}', { title })
        }
        onClick={onTap}
      >
        {!isPlaying && <Icon name="play" size={32} />}
      </button>
    </div>
  )
}
