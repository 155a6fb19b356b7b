import { useRef, useState } from 'preact/hooks'
import type { MEDIAGALLERYRec } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Carousel, type CarouselHandle } from '../../widgets/touch/Carousel'
import { Lightbox, lightboxImages, type Photo } from '../../widgets/touch/Lightbox'

const photoOf = ({ MediaURL, MediaThumbnailURL, Title }: MEDIAGALLERYRec): Photo => ({
  url: MediaURL,
  thumbnail: MediaThumbnailURL || MediaURL,
  description: Title,
})

/** The photos of an article: one large, the others small in a line below it, or all in view. */
export function CutomGallery({ MediaGalleries }: { readonly MediaGalleries: readonly MEDIAGALLERYRec[] }) {
  const [ExpandedView, setExpandedView] = useState(false)
  const [opened, setOpened] = useState<number>()
  const carousel = useRef<CarouselHandle>(null)
  const photos = MediaGalleries.map(photoOf)
  return (
    <section class="news-details-gallery">
      <div class="between">
        <h2>{t('NEWS-2-2', 'Fotografias')}</h2>
        <IconButton
          icon={ExpandedView ? 'up' : 'down'}
          label={ExpandedView ? t('NEWS-2-4', 'Ver menos') : t('NEWS-2-3', 'Ver todas')}
          onTap={() => setExpandedView(!ExpandedView)}
        />
      </div>
      <Carousel ref={carousel} label={t('NEWS-2-2', 'Fotografias')} itemDots={false}>
        {lightboxImages(photos, 1.5, setOpened)}
      </Carousel>
      <div class={ExpandedView ? 'cutom-gallery-strip expanded' : 'cutom-gallery-strip'}>
        {lightboxImages(photos, 1, index => carousel.current?.goTo(index))}
      </div>
      {opened !== undefined && (
        <Lightbox photos={photos} initialPosition={opened} onClose={() => setOpened(undefined)} />
      )}
    </section>
  )
}
