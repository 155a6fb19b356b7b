import './EntryCode.css'
import { signal } from '@preact/signals'
import { useEffect, useMemo } from 'preact/hooks'
import { wakeLock } from '../phone/wake_lock'
import { log } from '../runtime/errors'
import { t } from '../runtime/texts'
import type { drawCode } from './code_drawing'
import { drawnBefore, keepDrawn } from './drawn_codes'

type Draw = typeof drawCode

const encoder = signal<Draw | undefined>(undefined)
const isDelayed = signal(false)

/** Lost on the way, it is asked for again until it is there: somebody may be waiting at the gate. */
function loadEncoder(): void {
  import('./code_drawing').then(
    ({ drawCode }) => {
      encoder.value = drawCode
    },
    () => {
      isDelayed.value = true
      setTimeout(loadEncoder, 3000)
    },
  )
}
loadEncoder()

/** The drawing of a text; '' for one that has none, nothing while the encoder is still to come. */
function drawingOf(text: string, draw: Draw | undefined): string | undefined {
  if (!text) return ''
  const known = drawnBefore(text)
  if (known || !draw) return known
  try {
    const drawing = draw(text)
    keepDrawn(text, drawing)
    return drawing
  } catch {
    // The text is as good as a ticket, and so may be what the encoder says about it.
    log('EntryCode.drawingOf', new Error(`No code for a text of ${text.length} letters`))
    return ''
  }
}

/** The code that opens the gate. The screen stays awake while it shows. */
export function EntryCode({ text }: { readonly text: string }) {
  const draw = encoder.value
  const drawing = useMemo(() => drawingOf(text, draw), [text, draw])
  useEffect(wakeLock.hold, [])
  const isToCome = !text || (drawing === undefined && isDelayed.value)
  if (isToCome || drawing === '') {
    return (
      <span class="entry-code missing">
        {isToCome
          ? t('WALLET-CODE-4', 'O código ainda não chegou ao telemóvel.')
          : t('WALLET-CODE-1', 'Não é possível mostrar este código. Pede ajuda na bilheteira.')}
      </span>
    )
  }
  return (
    <span
      class="entry-code"
      role="img"
      aria-label={t('WALLET-CODE-2', 'Código de entrada')}
      dangerouslySetInnerHTML={{ __html: drawing ?? '' }}
    />
  )
}
