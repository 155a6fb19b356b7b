import './InlineVideo.css'
import { useEffect, useRef, useState } from 'preact/hooks'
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
  const hasFailed = useRef(false)

  /** It may fail before anybody wants to see it; only who has tapped hears of it. */
  const onFailure = () => {
    hasFailed.current = true
    if (video.current?.paused) return
    video.current?.pause()
    tell(t('VIDEO-1-1', 'O vídeo não abriu.'), 'error')
  }

  const onTap = async () => {
    if (!video.current?.paused) return video.current?.pause()
    // A video that did not come asks for its file only when it is told to.
    if (hasFailed.current) video.current.load()
    hasFailed.current = false
    try {
      await video.current.play()
    } catch (error) {
      const isPausedMeanwhile = error instanceof DOMException && error.name === 'AbortError'
      if (!isPausedMeanwhile) onFailure()
    }
  }

  // Who has gone on past it could not silence it any more. In a carousel its edge stays in view.
  useEffect(() => {
    const threshold = 0.2
    const pauseOutside = (changes: IntersectionObserverEntry[]) => {
      if ((changes.at(-1)?.intersectionRatio ?? 0) < threshold) video.current?.pause()
    }
    const observer = new IntersectionObserver(pauseOutside, { threshold })
    if (video.current) observer.observe(video.current)
    return () => observer.disconnect()
  }, [url])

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
        onError={onFailure}
      >
        {formatsOf(url).map((address, index, { length }) => (
          <source key={address} src={address} {...(index === length - 1 && { onError: onFailure })} />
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
