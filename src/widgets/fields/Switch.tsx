import './Switch.css'
import { resting } from '../buttons/resting'

interface SwitchProps {
  readonly label: string
  readonly on: boolean
  readonly disabled?: boolean
  readonly onChange: (on: boolean) => void
}

export const Switch = ({ label, on, disabled, onChange }: SwitchProps) => (
  <label class="switch">
    {label}
    <input
      type="checkbox"
      role="switch"
      checked={on}
      aria-checked={on}
      {...resting(disabled)}
      onChange={event => onChange(event.currentTarget.checked)}
    />
  </label>
)
