import './OpenItem.css'
import type { ComponentChildren } from 'preact'
import { Card } from '../widgets/Card'
import { EntryCode } from './EntryCode'

/** What an open entry shows of the member card, a season pass or a ticket. */
export interface Item {
  readonly id: string
  readonly name: string
  readonly detail: string
  readonly code: string
  /** What the way back from the enlarged code says. */
  readonly enlargedTitle: string
  /** Below the code, in the same white box. */
  readonly facts: ComponentChildren
  readonly actions?: ComponentChildren
}

interface OpenItemProps extends Item {
  /** The head alone closes the entry: whatever else is tapped has its own purpose. */
  readonly onClose: () => void
  readonly onEnlarge: () => void
}

export const OpenItem = ({ name, detail, code, facts, actions, onClose, onEnlarge }: OpenItemProps) => (
  <Card name={name} detail={detail} isLit onTap={onClose}>
    <div class="open-item">
      <div class="code-box">
        <EntryCode text={code} onEnlarge={onEnlarge} />
        {facts}
      </div>
      {actions}
    </div>
  </Card>
)
