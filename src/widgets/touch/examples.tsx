/** The page behind touch.html: each component that lives by touch, to be tried with a real finger. */
import '../theme.css'
import './examples.css'
import { render } from 'preact'
import { useRef, useState } from 'preact/hooks'
import { Button } from '../Button'
import { Carousel, type CarouselHandle } from './Carousel'
import { InlineVideo } from './InlineVideo'
import { Lightbox, LightboxImage, type Photo } from './Lightbox'
import { PhotoCrop } from './PhotoCrop'
import { PullToRefresh } from './PullToRefresh'

function drawPitch(context: CanvasRenderingContext2D, text: string): void {
  const { width, height } = context.canvas
  for (let stripe = 0; stripe < 8; stripe++) {
    context.fillStyle = stripe % 2 ? '#8a8580' : '#9a9590'
    context.fillRect((stripe * width) / 8, 0, width / 8, height)
  }
  context.strokeStyle = context.fillStyle = '#ffffff'
  context.lineWidth = height / 60
  context.strokeRect(height / 20, height / 20, width - height / 10, height * 0.9)
  context.font = `800 ${height / 3}px Archivo`
  context.textAlign = 'center'
  context.fillText(text, width / 2, height * 0.62)
}

function pitch(text: string, width: number, height: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width, height })
  const context = canvas.getContext('2d')
  if (context) drawPitch(context, text)
  return canvas
}

const photos: Photo[] = ['1', '2', '3', '4', '5'].map(text => ({
  url: pitch(text, 1600, 800).toDataURL(),
  thumbnail: pitch(text, 160, 80).toDataURL(),
  description: `Campo ${text}`,
}))

/** Films a running counter for two seconds. */
function film(): Promise<string> {
  const canvas = pitch('0', 640, 360)
  const recorder = new MediaRecorder(canvas.captureStream(25))
  const film = new Promise<string>(resolve => {
    recorder.ondataavailable = ({ data }) => resolve(URL.createObjectURL(data))
  })
  let frame = 0
  const timer = setInterval(() => {
    const context = canvas.getContext('2d')
    if (context) drawPitch(context, String(++frame))
  }, 40)
  recorder.start()
  setTimeout(() => {
    clearInterval(timer)
    recorder.stop()
  }, 2000)
  return film
}

async function readPhoto(): Promise<Uint8Array> {
  const photo = await new Promise<Blob | null>(resolve => pitch('10', 4000, 3000).toBlob(resolve, 'image/jpeg'))
  return new Uint8Array((await photo?.arrayBuffer()) ?? [])
}

function Examples({ video }: { video: string }) {
  const carousel = useRef<CarouselHandle>(null)
  const [opened, setOpened] = useState<number>()
  const [chosen, setChosen] = useState<Uint8Array>()
  const [cropped, setCropped] = useState('')
  const [events, setEvents] = useState<string[]>([])
  const note = (event: string) => setEvents(earlier => [event, ...earlier])

  const slides = photos.map((photo, index) => (
    <LightboxImage key={photo.description} photo={photo} onTap={() => setOpened(index)} />
  ))

  return (
    <PullToRefresh
      onPull={() => {
        note('pull')
        return new Promise(resolve => setTimeout(resolve, 1000))
      }}
    >
      <main class="examples">
        <div class="wide">
          <Carousel
            ref={carousel}
            label="Fotografias"
            padding="0 70px 0 20px"
            onItemChange={index => note(`photo ${index}`)}
          >
            {slides}
          </Carousel>
        </div>
        <Button onTap={() => carousel.current?.goTo(7)}>goTo(7)</Button>
        <Carousel
          label="Em movimento"
          items={3}
          centerItem
          scaleOption
          loop
          navigationArrows
          autoplay="fast"
          onItemChange={index => note(`automatic ${index}`)}
        >
          {slides}
        </Carousel>
        <InlineVideo url={video} title="Contador" />
        <Button onTap={() => readPhoto().then(setChosen)}>Escolher fotografia</Button>
        {cropped && <img class="cropped" src={cropped} alt="Recorte" />}
        <output>{events.join(', ')}</output>
      </main>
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
    </PullToRefresh>
  )
}

const page = document.getElementById('app')
if (page) film().then(video => render(<Examples video={video} />, page))
