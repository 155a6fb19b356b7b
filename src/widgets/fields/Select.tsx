import { Icon } from '../pictures/Icon'
import { FieldFrame, type FieldFrameProps } from './FieldFrame'

interface Option {
  readonly value: string
  readonly label: string
}

interface SelectProps extends FieldFrameProps {
  /** The value of the chosen option; '' while none is. */
  readonly value: string
  readonly options: readonly Option[]
  readonly onChange: (value: string) => void
}

/** One choice out of a list that the phone shows in its own way. */
export const Select = ({ label, error, locked, value, options, onChange }: SelectProps) => (
  <FieldFrame label={label} error={error} locked={locked}>
    {ties => (
      <>
        <select
          {...ties}
          value={value}
          disabled={Boolean(locked)}
          onChange={event => onChange(event.currentTarget.value)}
        >
          {!options.some(option => option.value === value) && <option value={value} />}
          {options.map(option => (
            <option key={option.value} value={option.value}>
              {option.label}
            </option>
          ))}
        </select>
        {!locked && <Icon name="down" />}
      </>
    )}
  </FieldFrame>
)
