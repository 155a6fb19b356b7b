import './Store_SectionExpandable.css'
import type { ComponentChildren } from 'preact'
import { price } from '../../common/formats'
import { Icon } from '../../widgets/pictures/Icon'

interface Store_SectionExpandableProps {
  readonly title: string
  /** What it takes off the price. */
  readonly discount: number
  readonly children: ComponentChildren
}

/** A part of the basket that a tap opens; closed, it tells what it saves. */
export const Store_SectionExpandable = ({ title, discount, children }: Store_SectionExpandableProps) => (
  <details class="store-section-expandable">
    <summary>
      <span class="small-strong">{title}</span>
      <span class="store-section-expandable-amount">
        {'– '}
        {price(discount)}
      </span>
      <Icon name="down" />
    </summary>
    <div class="stack">{children}</div>
  </details>
)
