import './Card.css'
import type { ComponentChildren } from 'preact'

interface CardProps {
  readonly name: string
  /** The date or number. */
  readonly detail?: string
  /** The card that is used now: the only red one. */
  readonly isLit?: boolean
  readonly onTap: () => void
  /** The face, under the head. */
  readonly children?: ComponentChildren
}

/** An entry of the wallet; its head stays in view in the fan. */
export const Card = ({ name, detail, isLit, onTap, children }: CardProps) => (
  <section class={isLit ? 'card lit' : 'card'}>
    <button type="button" class="card-head" onClick={onTap}>
      <span class="card-name">{name}</span>
      {detail && <span class="card-detail">{detail}</span>}
    </button>
    {children}
  </section>
)
