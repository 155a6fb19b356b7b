import './CodeField.css'
import { giveFocus } from '../runtime/focus'

const length = 6

interface CodeFieldProps {
  readonly label: string
  readonly value: string
  readonly onInput: (digits: string) => void
}

/**
 * The code from a text message, each figure in its own place. It is one field, so that the phone can fill it in and a
 * copied code can be put in whole.
 */
export const CodeField = ({ label, value, onInput }: CodeFieldProps) => (
  <div class="code-field">
    <input
      aria-label={label}
      inputMode="numeric"
      autoComplete="one-time-code"
      value={value}
      onInput={({ currentTarget }) => {
        const digits = currentTarget.value.replace(/\D/g, '').slice(0, length)
        currentTarget.value = digits
        onInput(digits)
        // The last figure puts the phone's keyboard away, and leads on to the human check, or else to the button.
        const next = '.re-captcha:not([hidden]), .layout-footer .button'
        if (isWhole(digits)) giveFocus(currentTarget.closest('.layout')?.querySelector(next))
      }}
    />
    <p aria-hidden="true">
      {Array.from({ length }, (_, place) => (
        <span key={place} class={place === value.length ? 'code-field-next' : ''}>
          {value[place]}
        </span>
      ))}
    </p>
  </div>
)

export const isWhole = (code: string): boolean => code.length === length
