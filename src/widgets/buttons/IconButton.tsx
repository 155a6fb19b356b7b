import './IconButton.css'
import { Icon, type IconName } from '../pictures/Icon'
import { resting } from './resting'

interface IconButtonProps {
  readonly icon: IconName
  /** Its name for a screen reader. */
  readonly label: string
  /** The id of what it changes, which is read out with it. */
  readonly about?: string
  /** For one that shows more: whether that is open. */
  readonly isExpanded?: boolean
  readonly disabled?: boolean
  readonly onTap: () => void
}

export const IconButton = ({ icon, label, about, isExpanded, disabled, onTap }: IconButtonProps) => (
  <button
    type="button"
    class="icon-button"
    aria-label={label}
    aria-describedby={about}
    aria-expanded={isExpanded}
    {...resting(disabled, onTap)}
  >
    <Icon name={icon} />
  </button>
)
