import './Video.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { InAppBrowserOpen } from '../../common/browser'
import type { Video as route } from '../../common/routes'
import { screenOrientation } from '../../phone/screen_orientation'
import { log } from '../../runtime/errors'
import type { InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { ShareSocialMedia } from '../../widgets/buttons/ShareSocialMedia'
import { Layout } from '../../widgets/frame/Layout'
import { Icon } from '../../widgets/pictures/Icon'
import { Picture } from '../../widgets/pictures/Picture'
import { InlineVideo } from '../../widgets/touch/InlineVideo'
import { MediaText } from './MediaText'
import { leaveMedia } from './opening'
import { isPlayedHere } from './players'

/** iPhones let only a video itself cover the screen, and bring their own buttons for it. */
type WithOwnScreen = HTMLVideoElement & { webkitEnterFullscreen?(): void }
const canCoverItself = 'webkitEnterFullscreen' in HTMLVideoElement.prototype

function coverScreen(frame: HTMLElement | null): void {
  if (document.fullscreenEnabled) {
    // A phone may refuse it: the video plays on in its place.
    frame?.requestFullscreen().catch(error => log('Video.coverScreen', error))
    return
  }
  const video = frame?.querySelector<WithOwnScreen>('video')
  // It has to be loading by then.
  video?.play().catch(() => {})
  video?.webkitEnterFullscreen?.()
}

/** A video of the club's own. Over the whole screen it lies on its side, as wide as the phone is long. */
function OwnVideo({ url, thumbnail, title }: { url: string; thumbnail: string; title: string }) {
  const frame = useRef<HTMLDivElement>(null)
  const [isLarge, setLarge] = useState(false)
  useEffect(() => {
    const onChange = () => {
      setLarge(document.fullscreenElement !== null)
      if (document.fullscreenElement) screenOrientation.lock('landscape-primary')
      else screenOrientation.unlock()
    }
    document.addEventListener('fullscreenchange', onChange)
    return () => {
      document.removeEventListener('fullscreenchange', onChange)
      screenOrientation.lock('portrait')
    }
  }, [])
  return (
    <div ref={frame} class="video-own">
      <InlineVideo url={url} thumbnail={thumbnail} title={title} />
      {(document.fullscreenEnabled || canCoverItself) && (
        <IconButton
          icon={isLarge ? 'close' : 'maximize'}
          label={isLarge ? t('VIDEO-2-2', 'Sair do ecrã inteiro') : t('VIDEO-2-1', 'Ecrã inteiro')}
          onTap={() => (isLarge ? document.exitFullscreen() : coverScreen(frame.current))}
        />
      )}
    </div>
  )
}

/** A video with its title and text. Those of other services play on their own pages. */
export default function Video(inputs: InputsOf<typeof route>) {
  const { VideoId, VideoSourceUrl, InternalVideoThumbnail, VideoName, VideoTilte, VideoText, MediaItemUrl } = inputs
  const title = VideoTilte || VideoName
  return (
    <Layout
      heading={VideoName || VideoTilte}
      onBack={() => leaveMedia(inputs)}
      actions={<ShareSocialMedia ShareAction_Title={title} ShareAction_Path={MediaItemUrl || VideoSourceUrl} />}
    >
      {isPlayedHere(VideoSourceUrl) ? (
        <OwnVideo url={VideoSourceUrl} thumbnail={InternalVideoThumbnail} title={title} />
      ) : (
        <button
          type="button"
          class="video-outside"
          aria-label={t('VIDEO-1-3', 'Reproduzir: {title}', { title })}
          onClick={() => InAppBrowserOpen({ Link: VideoSourceUrl })}
        >
          <Picture address={InternalVideoThumbnail} ratio={16 / 9} />
          <Icon name="play" size={32} />
        </button>
      )}
      <MediaText id={VideoId} title={title} text={VideoText} />
    </Layout>
  )
}
