import './Button.css'
import type { ComponentChildren } from 'preact'
import { Icon, type IconName } from './Icon'

interface ButtonProps {
  /** One "main" at most on a screen; "final" only for what can't be undone; "onRed" on the red field. */
  readonly kind?: 'main' | 'quiet' | 'onRed' | 'final'
  readonly type?: 'button' | 'submit'
  readonly icon?: IconName
  readonly disabled?: boolean
  /** What the tap started still runs; another tap does nothing. */
  readonly busy?: boolean
  readonly onTap?: () => void
  readonly children: ComponentChildren
}

export function Button({ kind = 'main', type = 'button', icon, disabled, busy, onTap, children }: ButtonProps) {
  return (
    <button type={type} class={`button ${kind}`} disabled={disabled || busy} aria-busy={busy} onClick={onTap}>
      {icon && <Icon name={icon} />}
      {children}
    </button>
  )
}
