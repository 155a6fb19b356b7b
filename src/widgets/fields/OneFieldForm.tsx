import type { ComponentChildren } from 'preact'
import { useEffect, useRef, useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { Button } from '../buttons/Button'
import { Field } from './Field'

interface OneFieldFormProps {
  readonly label: string
  readonly inputMode: 'numeric' | 'email'
  readonly autoComplete?: string
  readonly maxLength?: number
  /** Why what was typed is not taken. */
  readonly refusal?: string
  readonly busy: boolean
  /** "final" for what can't be undone. */
  readonly kind?: 'main' | 'final'
  /** What the button says. */
  readonly confirm: string
  readonly onConfirm: (typed: string) => void
  /** Between the field and the button. */
  readonly children?: ComponentChildren
}

/** Asks for one text, or a number, which is more than 0. */
export function OneFieldForm({
  label,
  refusal,
  busy,
  kind,
  confirm,
  onConfirm,
  children,
  ...field
}: OneFieldFormProps) {
  const form = useRef<HTMLFormElement>(null)
  const [typed, setTyped] = useState('')
  /** What was confirmed last: a refusal is about that, and says nothing of what is typed since. */
  const [confirmed, setConfirmed] = useState<string>()
  useEffect(() => form.current?.querySelector('input')?.focus(), [])
  const value = field.inputMode === 'numeric' ? typed.replace(/\D|^0+/g, '') : typed.trim()
  const isMissing = value === ''
  const missing = isMissing ? t('WIDGETS-MISSING', 'Falta preencher.') : undefined
  return (
    <form
      ref={form}
      onSubmit={event => {
        event.preventDefault()
        setConfirmed(typed)
        if (!isMissing) onConfirm(value)
      }}
    >
      <Field
        {...field}
        label={isMissing ? `${label} *` : label}
        error={confirmed === typed ? (missing ?? refusal) : undefined}
        value={typed}
        onInput={setTyped}
      />
      {children}
      <Button type="submit" kind={kind} busy={busy}>
        {confirm}
      </Button>
    </form>
  )
}
