import './FloatingButton.css'
import type { ComponentChildren } from 'preact'
import { t } from '../../runtime/texts'

interface FloatingButtonProps {
  /** What the button is for, for a screen reader. */
  readonly label: string
  /** Waits half hidden at the side, where a tap only brings it out. */
  readonly isParked: boolean
  /** Whether the menu is open that it unfolds; left out where there is none. */
  readonly isOpen?: boolean
  readonly onTap: () => void
  /** What stands in the button: an icon or a short word. */
  readonly children: ComponentChildren
}

/** A round button over the lower corner of a screen. */
export const FloatingButton = ({ label, isParked, isOpen, onTap, children }: FloatingButtonProps) => (
  <button
    type="button"
    class={isParked ? 'floating-button parked' : 'floating-button'}
    aria-label={isParked ? t('FLOATING-1-1', 'Mostrar o botão: {label}', { label }) : label}
    aria-expanded={isOpen}
    onClick={onTap}
  >
    {children}
  </button>
)
