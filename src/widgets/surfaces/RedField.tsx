import './RedField.css'
import type { ComponentChildren } from 'preact'

interface RedFieldProps {
  /** Red is now: the same block is white before and after. */
  readonly isLive: boolean
  readonly onTap?: () => void
  readonly children: ComponentChildren
}

/** The light on what is happening now, from edge to edge; one at most on a screen, and all of it one target. */
export function RedField({ isLive, onTap, children }: RedFieldProps) {
  const look = isLive ? 'red-field live' : 'red-field'
  return onTap ? (
    <button type="button" class={look} onClick={onTap}>
      {children}
    </button>
  ) : (
    <div class={look}>{children}</div>
  )
}
