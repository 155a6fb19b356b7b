import './EntryCode.css'
import { signal } from '@preact/signals'
import { useEffect, useMemo } from 'preact/hooks'
import { loadPart } from '../../phone/lost_files'
import { wakeLock } from '../../phone/wake_lock'
import { log } from '../../runtime/errors'
import { t } from '../../runtime/texts'
import type { drawCode } from './code_drawing'
import { drawnBefore, keepDrawn } from './drawn_codes'

type Draw = typeof drawCode

const encoder = signal<Draw | undefined>(undefined)

/** Lost on the way, it is asked for again until it is there: somebody may be waiting at the gate. */
function loadEncoder(): void {
  loadPart(() => import('./code_drawing')).then(
    ({ drawCode }) => {
      encoder.value = drawCode
    },
    () => {
      setTimeout(loadEncoder, 3000)
    },
  )
}

let isAsked = false
/** The first code on the screen has the encoder loaded. One that was drawn before shows without waiting for it. */
function askForEncoder(): void {
  if (!isAsked) loadEncoder()
  isAsked = true
}

type Code = { readonly drawing: string } | 'toCome' | 'impossible'

/** The code of a text. It is still to come while the text is, or the encoder. */
function codeOf(text: string, draw: Draw | undefined): Code {
  if (!text) return 'toCome'
  const known = drawnBefore(text)
  if (known) return { drawing: known }
  if (!draw) return 'toCome'
  try {
    const drawing = draw(text)
    keepDrawn(text, drawing)
    return { drawing }
  } catch {
    // The text is as good as a ticket, and so may be what the encoder says about it.
    log('EntryCode.codeOf', new Error(`No code for a text of ${text.length} letters`))
    return 'impossible'
  }
}

interface EntryCodeProps {
  readonly text: string
  /** Makes the code a button. */
  readonly onEnlarge?: () => void
}

/** The code that opens the gate. The screen stays awake while it shows. */
export function EntryCode({ text, onEnlarge }: EntryCodeProps) {
  const draw = encoder.value
  const code = useMemo(() => codeOf(text, draw), [text, draw])
  useEffect(askForEncoder, [])
  useEffect(wakeLock.hold, [])
  if (code === 'toCome') {
    return (
      <span class="entry-code entry-code-missing to-come">
        {t('WALLET-CODE-4', 'O código ainda não chegou ao telemóvel.')}
      </span>
    )
  }
  if (code === 'impossible') {
    return (
      <span class="entry-code entry-code-missing">
        {t('WALLET-CODE-1', 'Não é possível mostrar este código. Pede ajuda na bilheteira.')}
      </span>
    )
  }
  const drawn = (
    <span
      class="entry-code"
      role="img"
      aria-label={t('WALLET-CODE-2', 'Código de entrada')}
      dangerouslySetInnerHTML={{ __html: code.drawing }}
    />
  )
  if (!onEnlarge) return drawn
  return (
    <button type="button" aria-label={t('WALLET-CODE-3', 'Ampliar o código')} onClick={onEnlarge}>
      {drawn}
    </button>
  )
}
