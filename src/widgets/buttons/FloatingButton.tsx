import './FloatingButton.css'
import type { ComponentChildren } from 'preact'

interface FloatingButtonProps {
  /** What the button is for, for a screen reader. */
  readonly label: string
  /** Stands in the header, beside the screen's name, where it covers nothing that is read. */
  readonly isInHeader?: boolean
  /** Whether the menu is open that it unfolds; left out where there is none. */
  readonly isOpen?: boolean
  readonly onTap: () => void
  /** What stands in the button: an icon or a short word. */
  readonly children: ComponentChildren
}

/** A round button over the lower corner of a screen, or an icon in its header. */
export const FloatingButton = ({ label, isInHeader, isOpen, onTap, children }: FloatingButtonProps) => (
  <button
    type="button"
    class={isInHeader ? 'floating-button in-header' : 'floating-button'}
    aria-label={label}
    aria-expanded={isOpen}
    onClick={onTap}
  >
    {children}
  </button>
)
