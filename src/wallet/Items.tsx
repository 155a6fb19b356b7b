import './Items.css'
import type { VNode } from 'preact'
import { Carousel } from '../widgets/touch/Carousel'

interface ItemsProps {
  readonly label: string
  readonly children: VNode[]
}

/** The cards of an open entry: one alone, or several side by side. */
export const Items = ({ label, children }: ItemsProps) => (
  <div class="items">{children.length === 1 ? children : <Carousel label={label}>{children}</Carousel>}</div>
)
