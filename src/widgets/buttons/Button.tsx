import './Button.css'
import type { ComponentChildren } from 'preact'
import { Icon, type IconName } from '../pictures/Icon'
import { resting } from './resting'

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

/** The light of the crest turns over a button until its work is done. */
const LoadingSvg = () => (
  <span class="button-loading">
    <svg viewBox="-1 -1 60 60" height="30" aria-hidden="true">
      <circle cx="29" cy="29" r="15.3" fill="none" stroke="currentColor" stroke-width="9.3" />
      <path d="M29 29l27 13a30 30 0 0 1-11 14z" />
    </svg>
  </span>
)

export function Button({ kind = 'main', type = 'button', icon, disabled, busy, onTap, children }: ButtonProps) {
  return (
    <button type={type} class={`button ${kind}`} aria-busy={busy} {...resting(disabled || busy, onTap)}>
      {icon && <Icon name={icon} />}
      {children}
      {busy && <LoadingSvg />}
    </button>
  )
}
