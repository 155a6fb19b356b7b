import './PhotoCrop.css'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { Button } from '../buttons/Button'
import { IconButton } from '../buttons/IconButton'
import { Cover } from './Cover'
import { drawCut, firstCut, mostZoom, moveImage, pngOf, rotateImage, side } from './crop'
import { useFingers } from './fingers'
import { type Change, centre } from './zoom'

interface PhotoCropProps {
  readonly newProfileImage: Uint8Array
  /** Given what was cut out, as a PNG of 480 × 480. */
  readonly afterCropImage: (croppedImage: Uint8Array) => void
  readonly onCancel: () => void
}

const arrowKeys: Readonly<Record<string, Change['moved']>> = {
  ArrowLeft: { x: -16, y: 0 },
  ArrowRight: { x: 16, y: 0 },
  ArrowUp: { x: 0, y: -16 },
  ArrowDown: { x: 0, y: 16 },
}

/** Over the whole screen a person moves, enlarges and turns a photo until the frame shows what they want. */
export function PhotoCrop({ newProfileImage, afterCropImage, onCancel }: PhotoCropProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const [photo, setPhoto] = useState<ImageBitmap>()
  const [cut, setCut] = useState(firstCut)
  const [isDone, setDone] = useState(false)

  const giveUp = () => {
    tell(t('PHOTOCROP-1-1', 'Não foi possível abrir esta fotografia. Escolhe outra.'), 'error')
    onCancel()
  }

  useEffect(() => {
    if (newProfileImage.length === 0) return
    let isGone = false
    createImageBitmap(new Blob([newProfileImage.slice()])).then(
      read => {
        if (isGone) return read.close()
        setPhoto(read)
        setCut(firstCut)
      },
      () => isGone || giveUp(),
    )
    return () => {
      isGone = true
    }
  }, [newProfileImage])

  useEffect(() => () => photo?.close(), [photo])

  useLayoutEffect(() => {
    if (!canvas.current || !photo) return
    try {
      drawCut(canvas.current, photo, cut)
    } catch {
      giveUp()
    }
  }, [photo, cut])

  const change = (by: Partial<Change>) => {
    if (photo) setCut(now => moveImage(now, { at: centre, moved: centre, spread: 1, ...by }, photo))
  }
  const fingers = useFingers(change, side)

  const onKeyDown = (event: KeyboardEvent) => {
    const moved = arrowKeys[event.key]
    if (moved) change({ moved })
  }

  const accept = async () => {
    if (!canvas.current) return
    setDone(true)
    await pngOf(canvas.current).then(afterCropImage, giveUp)
  }

  const rotate = (way: 'left' | 'right') => setCut(now => rotateImage(now, way))

  return (
    <Cover label={t('PHOTOCROP-1-2', 'Recortar fotografia')} onClose={onCancel}>
      <div class="photo-crop">
        <canvas
          ref={canvas}
          width={side}
          height={side}
          aria-label={t('PHOTOCROP-1-3', 'Fotografia: move-a com as setas')}
          tabIndex={0}
          onKeyDown={onKeyDown}
          {...fingers}
        />
        <div class="photo-crop-tools">
          <IconButton icon="rotate" label={t('PHOTOCROP-1-4', 'Rodar para a esquerda')} onTap={() => rotate('left')} />
          <input
            type="range"
            aria-label={t('PHOTOCROP-1-5', 'Ampliação')}
            min={1}
            max={mostZoom}
            step={0.01}
            value={cut.view.scale}
            onInput={event => change({ spread: event.currentTarget.valueAsNumber / cut.view.scale })}
          />
          <IconButton icon="rotate" label={t('PHOTOCROP-1-6', 'Rodar para a direita')} onTap={() => rotate('right')} />
        </div>
        <div class="photo-crop-buttons">
          <button type="button" class="photo-crop-cancel" onClick={onCancel}>
            {t('PHOTOCROP-1-7', 'Cancelar')}
          </button>
          <Button kind="quiet" disabled={!photo} busy={isDone} onTap={accept}>
            {t('PHOTOCROP-1-8', 'Usar fotografia')}
          </Button>
        </div>
      </div>
    </Cover>
  )
}
