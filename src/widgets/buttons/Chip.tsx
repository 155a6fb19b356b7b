import './Chip.css'
import type { ComponentChildren } from 'preact'
import { Icon } from '../pictures/Icon'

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
  /** What helps with the choice, on the line of the label. */
  readonly help?: ComponentChildren
  readonly children: ComponentChildren
}

/** The person may have scrolled on. */
const bringIntoView = (error: HTMLElement | null) => error?.scrollIntoView({ behavior: 'smooth', block: 'center' })

/** Chips that answer one question, under its label. */
export const Chips = ({ label, error, help, children }: ChipsProps) => (
  <fieldset class="chip-group">
    <legend>{label}</legend>
    {help}
    <div class="chip-group-row">{children}</div>
    {error && (
      <p ref={bringIntoView} class="chip-group-error" role="alert">
        <Icon name="warning" size={20} />
        {error}
      </p>
    )}
  </fieldset>
)
