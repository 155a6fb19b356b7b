import './Sheet.css'
import type { ComponentChildren } from 'preact'
import { useId, useLayoutEffect, useRef } from 'preact/hooks'
import { useBackKey } from '../runtime/back_key'
import { message } from '../runtime/messages'

interface SheetProps {
  /** As a question. */
  readonly heading: string
  /** One sentence on what follows from it. */
  readonly detail?: string
  /** The person wants it gone: the back key, a tap beside it. */
  readonly onClose: () => void
  /** The final or main `Button`, and a quiet one below. */
  readonly children: ComponentChildren
}

/** A question that has to be answered before anything else; it is open for as long as it is drawn. */
export function Sheet({ heading, detail, onClose, children }: SheetProps) {
  const dialog = useRef<HTMLDialogElement>(null)
  const id = useId()
  useBackKey(onClose)
  useLayoutEffect(() => {
    const shown = dialog.current
    shown?.showModal()
    return () => shown?.close()
  }, [])
  // Not on the first button: a key pressed too soon must not answer the question. The next one is read out, too.
  useLayoutEffect(() => dialog.current?.focus(), [heading])
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: on a keyboard, Escape does the same
    <dialog
      ref={dialog}
      class="sheet"
      tabIndex={-1}
      aria-labelledby={id}
      onCancel={event => {
        event.preventDefault()
        onClose()
      }}
      onClick={event => {
        if (event.target === dialog.current) onClose()
      }}
    >
      <div class="sheet-content">
        <h2 id={id}>{heading}</h2>
        {detail && <p>{detail}</p>}
        {children}
      </div>
      {/* Nobody hears what is said outside of an open dialog. */}
      <p class="heard" role="status">
        {message.value?.text}
      </p>
    </dialog>
  )
}
