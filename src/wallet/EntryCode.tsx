import './EntryCode.css'
import { signal } from '@preact/signals'
import { useEffect, useMemo } from 'preact/hooks'
import { wakeLock } from '../phone/wake_lock'
import { log } from '../runtime/errors'
import { t } from '../runtime/texts'
import type { drawCode } from './code_drawing'

type Draw = typeof drawCode

const failing: Draw = () => {
  throw new Error('The encoder could not be loaded')
}

const encoder = signal<Draw | undefined>(undefined)
import('./code_drawing').then(
  ({ drawCode }) => (encoder.value = drawCode),
  () => (encoder.value = failing),
)

/** The drawing; nothing for a text that has none. The text itself is as good as a ticket and stays out of the log. */
function drawn(draw: Draw, text: string): string {
  if (!text) return ''
  try {
    return draw(text)
  } catch {
    log('EntryCode.drawn', new Error(`No code for a text of ${text.length} letters`))
    return ''
  }
}

/** The code that opens the gate. The screen stays awake while it shows. */
export function EntryCode({ text }: { readonly text: string }) {
  const draw = encoder.value
  const drawing = useMemo(() => draw && drawn(draw, text), [draw, text])
  useEffect(wakeLock.hold, [])
  return (
    <span class="entry-code">
      {drawing === '' ? (
        <span class="entry-code-missing">
          {text
            ? t('WALLET-CODE-1', 'Não é possível mostrar este código. Pede ajuda na bilheteira.')
            : t('WALLET-CODE-4', 'O código ainda não chegou ao telemóvel.')}
        </span>
      ) : (
        <span
          role="img"
          aria-label={t('WALLET-CODE-2', 'Código de entrada')}
          dangerouslySetInnerHTML={{ __html: drawing ?? '' }}
        />
      )}
    </span>
  )
}
