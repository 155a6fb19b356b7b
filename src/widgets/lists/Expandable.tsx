import './Expandable.css'
import type { ComponentChildren } from 'preact'
import { Icon } from '../pictures/Icon'

interface ExpandableProps {
  readonly heading: string
  readonly isOpen?: boolean
  readonly children: ComponentChildren
}

/** A section that a tap on its heading opens and closes. */
export const Expandable = ({ heading, isOpen, children }: ExpandableProps) => (
  <details class="expandable" open={isOpen}>
    <summary>
      {heading}
      <Icon name="down" />
    </summary>
    {children}
  </details>
)
