import './Lightbox.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { IconButton } from '../buttons/IconButton'
import { Picture } from '../pictures/Picture'
import { Carousel, type CarouselHandle } from './Carousel'
import { Cover } from './Cover'
import { frameOf, useFingers } from './fingers'
import { atRest, type Change, centre, changed, type Size, type View, whole } from './zoom'

export interface Photo {
  /** The full photo; it is fetched when the viewer shows it or the one beside it. */
  readonly url: string
  readonly thumbnail: string
  readonly description: string
}

const placeOf = (index: number, photos: readonly Photo[]) =>
  t('CAROUSEL-1-1', '{number} de {count}', { number: index + 1, count: photos.length })

/** Photos of a page to be tapped, each as one element: in a carousel each is a slide. */
export const lightboxImages = (photos: readonly Photo[], ratio: number, onTap: (index: number) => void) =>
  photos.map((photo, index) => (
    <button key={photo.url} type="button" class="lightbox-image" onClick={() => onTap(index)}>
      <Picture
        address={photo.thumbnail || photo.url}
        description={photo.description || placeOf(index, photos)}
        ratio={ratio}
      />
    </button>
  ))

const mostZoom = 4
const tappedZoom = 2.5

/** One photo of the viewer: two fingers or two taps enlarge it, and then one finger moves it. */
function ZoomablePhoto({ photo, isNear, isShown }: { photo: Photo; isNear: boolean; isShown: boolean }) {
  const picture = useRef<HTMLImageElement>(null)
  const view = useRef(atRest)
  const [source, setSource] = useState(photo.thumbnail || photo.url)

  useEffect(() => {
    if (!isNear || !photo.url) return
    let isGone = false
    const full = new Image()
    full.src = photo.url
    // Without the full photo the thumbnail stays.
    full.decode().then(
      () => isGone || setSource(photo.url),
      () => {},
    )
    return () => {
      isGone = true
    }
  }, [isNear, photo.url])

  const show = (next: View) => {
    view.current = next
    if (picture.current) {
      picture.current.style.transform = `translate3d(${next.x}px, ${next.y}px, 0) scale(${next.scale})`
    }
  }
  const change = (by: Change, frame: Size) => {
    // A photo that has not come yet has no size to enlarge.
    if (!picture.current?.naturalWidth) return
    const { naturalWidth, naturalHeight } = picture.current
    show(changed(view.current, by, whole({ width: naturalWidth, height: naturalHeight }, frame), frame, mostZoom))
  }

  useEffect(() => {
    if (!isShown) show(atRest)
  }, [isShown])

  const fingers = useFingers((by, frame, event) => {
    // A finger on a photo at rest swipes to the next one.
    if (view.current.scale === 1 && by.spread === 1) return
    event.stopPropagation()
    change(by, frame)
  })

  const onDoubleTap = (event: MouseEvent & { currentTarget: Element }) => {
    const frame = frameOf(event.currentTarget)
    if (view.current.scale > 1) show(atRest)
    else change({ at: frame.placeOf(event), moved: centre, spread: tappedZoom }, frame)
  }

  return (
    <figure class="lightbox-photo" {...fingers} onDblClick={onDoubleTap}>
      <img ref={picture} src={source} alt={photo.description} draggable={false} />
    </figure>
  )
}

interface LightboxProps {
  readonly photos: readonly Photo[]
  readonly initialPosition?: number
  readonly onClose: () => void
}

/** Shows photos one at a time over the whole screen, while it is on the page. */
export function Lightbox({ photos, initialPosition = 0, onClose }: LightboxProps) {
  const [position, setPosition] = useState(initialPosition)
  const carousel = useRef<CarouselHandle>(null)
  const label = t('LIGHTBOX-1-1', 'Fotografias')

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'ArrowLeft') carousel.current?.previous()
    if (event.key === 'ArrowRight') carousel.current?.next()
  }

  return (
    <Cover label={label} onClose={onClose} onKeyDown={onKeyDown}>
      <div class="lightbox">
        <Carousel
          ref={carousel}
          label={label}
          itemDots={false}
          initialPosition={initialPosition}
          onItemChange={setPosition}
        >
          {photos.map((photo, index) => (
            <ZoomablePhoto
              key={index}
              photo={photo}
              isNear={Math.abs(index - position) < 2}
              isShown={index === position}
            />
          ))}
        </Carousel>
        <div class="lightbox-bar">
          <IconButton icon="close" label={t('LIGHTBOX-1-2', 'Fechar')} onTap={onClose} />
          <p role="status">{placeOf(position, photos)}</p>
          <IconButton
            icon="back"
            label={t('WIDGETS-PREVIOUS', 'Anterior')}
            disabled={position === 0}
            onTap={() => carousel.current?.previous()}
          />
          <IconButton
            icon="forward"
            label={t('WIDGETS-NEXT', 'Seguinte')}
            disabled={position === photos.length - 1}
            onTap={() => carousel.current?.next()}
          />
        </div>
      </div>
    </Cover>
  )
}
