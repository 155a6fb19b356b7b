import './FloatingActions.css'
import type { ComponentChildren, RefObject } from 'preact'
import { useRef, useState } from 'preact/hooks'
import { useBackKey } from '../../runtime/back_key'
import { useWayBack } from '../../runtime/focus'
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
  /** The button is an icon in the header, and the others unfold below it. */
  readonly isInHeader?: boolean
}

/** Drawn while the others are unfolded. Whoever folds them, or has chosen one, goes on from the button. */
function WayBack({
  from,
  onBack,
}: {
  readonly from: RefObject<HTMLElement | null>
  readonly onBack: () => void
}): null {
  useBackKey(onBack)
  useWayBack(from)
  return null
}

/** A floating button that unfolds a few others beside it. */
export function FloatingActions({ label, children, actions, isInHeader = false }: FloatingActionsProps) {
  const [isOpen, setOpen] = useState(false)
  const isClosing = useRef(false)
  const menu = useRef<HTMLDivElement>(null)

  /** The way of the back key: the menu leaves nothing in the history that a later press would have to pass. */
  const close = () => {
    if (!isClosing.current) history.back()
    isClosing.current = true
  }
  /** What was chosen begins when the menu's history entry has gone: it may open a layer or a screen of its own. */
  const chosen = useRef(() => {})
  const onClosed = () => {
    isClosing.current = false
    setOpen(false)
    chosen.current()
    chosen.current = () => {}
  }

  const act = ({ isOn, onTap }: FloatingAction) => {
    if (isOn !== undefined) return onTap()
    chosen.current = onTap
    close()
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: for a keyboard, Escape does what the back key does
    <div
      ref={menu}
      onKeyDown={event => event.key === 'Escape' && isOpen && close()}
      class={['floating-actions', isOpen && 'open', isInHeader && 'in-header'].filter(Boolean).join(' ')}
    >
      {isOpen && <WayBack from={menu} onBack={onClosed} />}
      <div class="floating-actions-background" aria-hidden="true" onClick={close} />
      <FloatingButton
        label={label}
        isInHeader={isInHeader}
        isOpen={isOpen}
        onTap={() => (isOpen ? close() : setOpen(true))}
      >
        {children}
      </FloatingButton>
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
    </div>
  )
}
