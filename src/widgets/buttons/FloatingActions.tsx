import './FloatingActions.css'
import type { ComponentChildren } from 'preact'
import { useRef, useState } from 'preact/hooks'
import { BackStep } from '../../runtime/back_key'
import { Icon, type IconName } from '../pictures/Icon'
import { FloatingButton } from './FloatingButton'

export interface FloatingAction {
  readonly label: string
  /** Without one, the label alone stands in the button. */
  readonly icon?: IconName | undefined
  /** For a switch: whether it is on. The menu stays open for the next one. */
  readonly isOn?: boolean
  readonly onTap: () => void
}

interface FloatingActionsProps {
  /** What the button is for, for a screen reader. */
  readonly label: string
  /** What stands in the button: an icon or a short word. */
  readonly children: ComponentChildren
  readonly actions: readonly FloatingAction[]
  /** Waits half hidden at the side until it is tapped for the first time. */
  readonly isParked?: boolean
}

/** A floating button that unfolds a few others above it. */
export function FloatingActions({ label, children, actions, isParked = false }: FloatingActionsProps) {
  const [state, setState] = useState<'parked' | 'closed' | 'open'>(isParked ? 'parked' : 'closed')
  const isOpen = state === 'open'
  const isClosing = useRef(false)

  /** The way of the back key: the menu leaves nothing in the history that a later press would have to pass. */
  const close = () => {
    if (!isClosing.current) history.back()
    isClosing.current = true
  }
  /** What was chosen begins when the menu's history entry has gone: it may open a layer or a screen of its own. */
  const chosen = useRef(() => {})
  const onClosed = () => {
    isClosing.current = false
    setState('closed')
    chosen.current()
    chosen.current = () => {}
  }

  const act = ({ isOn, onTap }: FloatingAction) => {
    if (isOn !== undefined) return onTap()
    chosen.current = onTap
    close()
  }

  const onMainTap = () => {
    if (isOpen) close()
    else setState(state === 'parked' ? 'closed' : 'open')
  }

  return (
    <div class={isOpen ? 'floating-actions open' : 'floating-actions'}>
      {isOpen && <BackStep onBack={onClosed} />}
      <div class="floating-actions-background" aria-hidden="true" onClick={close} />
      <ul inert={!isOpen}>
        {actions.map(action => (
          <li key={action.label}>
            <button type="button" aria-pressed={action.isOn} onClick={() => act(action)}>
              {action.icon && <span class="floating-actions-item">{action.label}</span>}
              <span class="floating-actions-item-icon">{action.icon ? <Icon name={action.icon} /> : action.label}</span>
            </button>
          </li>
        ))}
      </ul>
      <FloatingButton label={label} isParked={state === 'parked'} isOpen={isOpen} onTap={onMainTap}>
        {children}
      </FloatingButton>
    </div>
  )
}
