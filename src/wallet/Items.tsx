import './Items.css'
import type { VNode } from 'preact'
import { Carousel } from '../widgets/touch/Carousel'

interface ItemsProps {
  readonly label: string
  readonly children: VNode[]
}

/** The cards of an open entry: one alone, or several side by side. */
export const Items = ({ label, children }: ItemsProps) => (
  <div class="items">
    {children.length === 1 ? (
      children
    ) : (
      // The next card looks in from the right.
      <Carousel label={label} itemMargin={0} padding="0 28px 0 0">
        {children}
      </Carousel>
    )}
  </div>
)
