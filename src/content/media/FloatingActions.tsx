import './FloatingActions.css'
import type { ComponentChildren } from 'preact'
import { useState } from 'preact/hooks'
import { useBackKey } from '../../runtime/back_key'
import { Icon, type IconName } from '../../widgets/Icon'

export interface FloatingAction {
  readonly label: string
  /** Without one, the label alone stands in the button. */
  readonly icon?: IconName | undefined
  /** For something that is switched: whether it is on. */
  readonly isOn?: boolean
  /** A switch leaves the menu open for the next one. */
  readonly onTap: () => void
}

interface FloatingActionsProps {
  /** What the button is for, for a screen reader. */
  readonly label: string
  /** What stands in the button: an icon or a short word. */
  readonly children: ComponentChildren
  readonly actions: readonly FloatingAction[]
  /** Waits half hidden at the side until it is tapped for the first time, and goes back there after an action. */
  readonly isParked?: boolean
}

function BackKey({ onPress }: { readonly onPress: () => void }) {
  useBackKey(onPress)
  return null
}

/** A round button over the lower corner of a screen, which unfolds a few others above it. */
export function FloatingActions({ label, children, actions, isParked = false }: FloatingActionsProps) {
  const atRest = isParked ? 'parked' : 'closed'
  const [state, setState] = useState<'parked' | 'closed' | 'open'>(atRest)
  const isOpen = state === 'open'
  const close = () => setState('closed')

  const act = ({ isOn, onTap }: FloatingAction) => {
    if (isOn === undefined) setState(atRest)
    onTap()
  }

  return (
    <div class={`floating-actions ${state}`}>
      {isOpen && <BackKey onPress={close} />}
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
      <button
        type="button"
        class="floating-actions-icon"
        aria-label={label}
        aria-expanded={isOpen}
        onClick={() => setState(state === 'closed' ? 'open' : 'closed')}
      >
        {children}
      </button>
    </div>
  )
}
