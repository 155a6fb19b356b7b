import './ReturnBar.css'
import type { ComponentChildren } from 'preact'

interface ReturnBarProps {
  /** The way back, as a rule. */
  readonly left?: ComponentChildren
  readonly title: ComponentChildren
  /** Up to two `IconButton`s. */
  readonly right?: ComponentChildren
  readonly borderBottom?: boolean
}

/** The bar that names what is below it, with an action at either end. */
export const ReturnBar = ({ left, title, right, borderBottom = true }: ReturnBarProps) => (
  <div class={`return-bar${borderBottom ? ' border-bottom' : ''}`}>
    <div class="left-action">{left}</div>
    <div class="title">{title}</div>
    <div class="right-action">{right}</div>
  </div>
)
