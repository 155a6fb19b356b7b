import './FullView.css'
import type { ComponentChildren } from 'preact'
import { Icon } from '../widgets/Icon'

interface FullViewProps {
  readonly title: string
  readonly onBack: () => void
  readonly children: ComponentChildren
}

/** One thing in the place of the whole card; the line above it leads back. */
export const FullView = ({ title, onBack, children }: FullViewProps) => (
  <div class="full-view">
    <button type="button" class="full-view-back" onClick={onBack}>
      <Icon name="back" />
      <span class="full-view-title">{title}</span>
    </button>
    {children}
  </div>
)
