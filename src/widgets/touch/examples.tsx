/** The components that live by touch, for the page of all components: try them with a real finger. */
import { useState } from 'preact/hooks'
import { Button } from '../buttons/Button'
import { Carousel } from './Carousel'
import { InlineVideo } from './InlineVideo'
import { Lightbox, lightboxImages, type Photo } from './Lightbox'
import { PhotoCrop } from './PhotoCrop'

const pitch = (number: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="1600" height="800"><path fill="#9b948f" d="M0 0h1600v800H0z"/><path fill="none" stroke="#fff" stroke-width="16" d="M40 40h1520v720H40zM800 40v720"/><text x="400" y="500" font-family="sans-serif" font-size="300" text-anchor="middle" fill="#fff">${number}</text></svg>`,
  )}`

const photos: Photo[] = ['1', '2', '3', '4', '5'].map(number => ({
  url: pitch(number),
  thumbnail: pitch(number),
  description: `Campo ${number}`,
}))

/** The club's own picture, as a phone would hand it over. */
const choosePhoto = async () => new Uint8Array(await (await fetch('/videos/goal.webp')).arrayBuffer())

export function TouchExamples() {
  const [opened, setOpened] = useState<number>()
  const [chosen, setChosen] = useState<Uint8Array>()
  const [cropped, setCropped] = useState('')
  return (
    <>
      <div class="edge-to-edge">
        <Carousel label="Fotografias" padding="0 70px 0 20px">
          {lightboxImages(photos, 2, setOpened)}
        </Carousel>
      </div>
      <Carousel label="Em movimento" items={3} centerItem scaleOption loop navigationArrows autoplay="fast">
        {lightboxImages(photos, 2, setOpened)}
      </Carousel>
      <InlineVideo url="/videos/goal.webm" thumbnail="/videos/goal.webp" title="O golo" />
      <Button kind="quiet" onTap={() => choosePhoto().then(setChosen)}>
        Recortar fotografia
      </Button>
      {cropped && <img src={cropped} alt="Recorte" width={120} />}
      {opened !== undefined && (
        <Lightbox photos={photos} initialPosition={opened} onClose={() => setOpened(undefined)} />
      )}
      {chosen && (
        <PhotoCrop
          newProfileImage={chosen}
          afterCropImage={image => {
            setCropped(URL.createObjectURL(new Blob([image.slice()])))
            setChosen(undefined)
          }}
          onCancel={() => setChosen(undefined)}
        />
      )}
    </>
  )
}
