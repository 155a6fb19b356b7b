import { FieldFrame, type FieldFrameProps } from './FieldFrame'

interface TextAreaProps extends FieldFrameProps {
  readonly value: string
  readonly onInput: (value: string) => void
  readonly maxLength?: number
}

/** Several lines of text. */
export const TextArea = ({ label, error, locked, value, onInput, maxLength }: TextAreaProps) => (
  <FieldFrame label={label} error={error} locked={locked}>
    {ties => (
      <textarea
        {...ties}
        rows={4}
        value={value}
        readOnly={Boolean(locked)}
        maxLength={maxLength}
        onInput={event => onInput(event.currentTarget.value)}
      />
    )}
  </FieldFrame>
)
