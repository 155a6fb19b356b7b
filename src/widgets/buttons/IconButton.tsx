import './IconButton.css'
import { Icon, type IconName } from '../pictures/Icon'

interface IconButtonProps {
  readonly icon: IconName
  /** Its name for a screen reader. */
  readonly label: string
  readonly disabled?: boolean
  readonly onTap: () => void
}

export const IconButton = ({ icon, label, disabled, onTap }: IconButtonProps) => (
  <button type="button" class="icon-button" aria-label={label} disabled={disabled} onClick={onTap}>
    <Icon name={icon} />
  </button>
)
