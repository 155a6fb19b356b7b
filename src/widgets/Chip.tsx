import './Chip.css'
import type { ComponentChildren } from 'preact'
import { Icon } from './Icon'

interface ChipProps {
  readonly selected: boolean
  readonly soldOut?: boolean
  readonly onTap: () => void
  readonly children: ComponentChildren
}

export const Chip = ({ selected, soldOut, onTap, children }: ChipProps) => (
  <button type="button" class="chip" aria-pressed={selected} disabled={soldOut} onClick={onTap}>
    {soldOut ? <s>{children}</s> : children}
  </button>
)

interface ChipsProps {
  readonly label: string
  /** One sentence on what is missing. */
  readonly error?: string | undefined
  readonly children: ComponentChildren
}

/** Chips that answer one question, under its label. */
export const Chips = ({ label, error, children }: ChipsProps) => (
  <fieldset class="chips">
    <legend>{label}</legend>
    {children}
    {error && (
      <p class="chips-error" role="alert">
        <Icon name="warning" size={20} />
        {error}
      </p>
    )}
  </fieldset>
)
