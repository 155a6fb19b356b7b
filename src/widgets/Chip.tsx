import './Chip.css'
import type { ComponentChildren } from 'preact'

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
  readonly children: ComponentChildren
}

/** Chips that answer one question, under its label. */
export const Chips = ({ label, children }: ChipsProps) => (
  <fieldset class="chips">
    <legend>{label}</legend>
    {children}
  </fieldset>
)
