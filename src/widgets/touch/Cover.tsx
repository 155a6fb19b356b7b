import './Cover.css'
import { type ComponentChildren, createPortal } from 'preact'
import { useModal } from '../../runtime/modal'

interface CoverProps {
  readonly label: string
  /** The back key or Escape was pressed. */
  readonly onClose: () => void
  readonly onKeyDown?: (event: KeyboardEvent) => void
  readonly children: ComponentChildren
}

/**
 * Covers the whole screen, the bars included, while it is on the page. It stands outside the screen,
 * so what happens on it doesn't reach a carousel or a list that holds the one who opened it.
 */
export function Cover({ label, onClose, onKeyDown, children }: CoverProps) {
  const modal = useModal(onClose)
  return createPortal(
    <dialog {...modal} class="cover-dialog" aria-label={label} onKeyDown={onKeyDown}>
      {children}
    </dialog>,
    document.body,
  )
}
