import { FieldFrame, type FieldFrameProps } from './FieldFrame'

interface FieldProps extends FieldFrameProps {
  readonly value: string
  readonly onInput?: (value: string) => void
  /** The keyboard that the phone offers. */
  readonly inputMode?: 'text' | 'email' | 'tel' | 'numeric' | 'decimal' | 'search'
  readonly autoComplete?: string
  readonly maxLength?: number
}

/** One line of text. */
export const Field = ({ label, error, locked, value, onInput, ...rest }: FieldProps) => (
  <FieldFrame label={label} error={error} locked={locked}>
    {ties => (
      <input
        {...ties}
        {...rest}
        value={value}
        readOnly={Boolean(locked)}
        onInput={event => onInput?.(event.currentTarget.value)}
      />
    )}
  </FieldFrame>
)
