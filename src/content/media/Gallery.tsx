import './Gallery.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import type { Gallery as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { screenOrientation } from '../../phone/screen_orientation'
import { guarded } from '../../runtime/errors'
import type { InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { ShareSocialMedia } from '../../widgets/buttons/ShareSocialMedia'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { Grid } from '../../widgets/lists/Grid'
import { Pending } from '../../widgets/lists/Pending'
import { Carousel, type CarouselHandle } from '../../widgets/touch/Carousel'
import { Lightbox, lightboxImages, type Photo } from '../../widgets/touch/Lightbox'
import { LoadGalleryMediaById } from './galleries'
import { MediaText } from './MediaText'
import { leaveMedia } from './opening'

/** The photos of a gallery from the club; nothing until it has answered. */
function usePhotos(GalleryId: string) {
  const [photos, setPhotos] = useState<readonly Photo[]>()
  const load = useSync(() =>
    guarded('Gallery.OnReady', false, async () => {
      const items = await LoadGalleryMediaById(GalleryId)
      setPhotos(
        items.map(({ URL, URLThumbnail, Title }) => ({ url: URL, thumbnail: URLThumbnail, description: Title })),
      )
      return true
    }),
  )
  return { photos, load }
}

/** The viewer, in which the photos may be turned with the phone. */
function FullScreen({
  photos,
  position,
  onClose,
}: {
  photos: readonly Photo[]
  position: number
  onClose: () => void
}) {
  useEffect(() => {
    screenOrientation.unlock()
    return () => screenOrientation.lock('portrait')
  }, [])
  return <Lightbox photos={photos} initialPosition={position} onClose={onClose} />
}

/** The photos of one gallery: one large, all of them small, and each over the whole screen. */
export default function Gallery(inputs: InputsOf<typeof route>) {
  const { GalleryId, GalleryName, GalleryTitle, GalleryText, MediaItemUrl, Path } = inputs
  const { photos, load } = usePhotos(GalleryId)
  const [opened, setOpened] = useState<number>()
  const carousel = useRef<CarouselHandle>(null)

  const bringUp = (position: number) => {
    carousel.current?.goTo(position)
    scrollTo({ top: 0, behavior: 'smooth' })
  }

  return (
    <Layout
      heading={GalleryName || GalleryTitle}
      onBack={() => leaveMedia(inputs)}
      actions={
        <ShareSocialMedia ShareAction_Title={GalleryTitle || GalleryName} ShareAction_Path={MediaItemUrl || Path} />
      }
      overlay={
        photos &&
        opened !== undefined && <FullScreen photos={photos} position={opened} onClose={() => setOpened(undefined)} />
      }
    >
      {!photos && <Pending refresh={load} rows={1} height={230} />}
      {photos && photos.length > 0 && (
        <Carousel ref={carousel} label={t('MEDIA-2-2', 'Fotografias')}>
          {lightboxImages(photos, 1.5, setOpened)}
        </Carousel>
      )}
      <MediaText id={GalleryId} title={GalleryTitle} text={GalleryText} />
      {photos?.length === 0 && <Empty title={t('CONTENT-1-1', 'Sem conteúdo disponível')} />}
      {photos && photos.length > 0 && (
        <div class="gallery-all">
          <Grid>{lightboxImages(photos, 1, bringUp)}</Grid>
        </div>
      )}
    </Layout>
  )
}
