import { FieldFrame, type FieldFrameProps } from './FieldFrame'

interface FieldProps extends FieldFrameProps {
  readonly value: string
  readonly onInput?: (value: string) => void
  /** The keyboard that the phone offers. */
  readonly inputMode?: 'text' | 'email' | 'tel' | 'numeric' | 'decimal' | 'search'
  readonly autoComplete?: string
  readonly maxLength?: number
  /** A password: nobody beside the person reads along. */
  readonly isSecret?: boolean
}

/** One line of text. */
export const Field = ({ label, error, locked, hint, value, onInput, isSecret, ...rest }: FieldProps) => (
  <FieldFrame label={label} error={error} locked={locked} hint={hint}>
    {ties => {
      const input = {
        ...ties,
        ...rest,
        value,
        readOnly: Boolean(locked),
        onInput: (event: InputEvent) => onInput?.((event.currentTarget as HTMLInputElement).value),
      }
      return isSecret ? <input type="password" {...input} /> : <input {...input} />
    }}
  </FieldFrame>
)
