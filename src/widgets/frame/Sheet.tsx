import './Sheet.css'
import type { ComponentChildren } from 'preact'
import { useId, useLayoutEffect } from 'preact/hooks'
import { message } from '../../runtime/messages'
import { useModal } from '../../runtime/modal'

interface SheetProps {
  /** As a question. */
  readonly heading: string
  /** The heading comes in capitals: small, it doesn't shout. */
  readonly isCapitals?: boolean
  /** One sentence on what follows from it. */
  readonly detail?: string
  /** The person wants it gone: the back key, a tap beside it. */
  readonly onClose: () => void
  /** A tap beside it, where `onClose` is but one step back. */
  readonly onLeave?: () => void
  /** The final or main `Button`, and a quiet one below. */
  readonly children: ComponentChildren
}

/** A question that has to be answered before anything else; it is open for as long as it is drawn. */
export function Sheet({ heading, isCapitals, detail, onClose, onLeave = onClose, children }: SheetProps) {
  const modal = useModal(onClose)
  const id = useId()
  // The next question is read out, too.
  useLayoutEffect(() => modal.ref.current?.focus(), [heading])
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: on a keyboard, Escape does the same
    <dialog
      {...modal}
      class="sheet"
      aria-labelledby={id}
      onClick={event => {
        if (event.target === event.currentTarget) onLeave()
      }}
    >
      <div class="sheet-content">
        <h2 id={id} class={isCapitals ? 'sheet-capitals' : undefined}>
          {heading}
        </h2>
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
