import './Chip.css'
import type { ComponentChildren } from 'preact'
import { giveFocus } from '../../runtime/focus'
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
  /** How often the choice was missed: each time it is told anew. */
  readonly tries?: number
  /** What helps with the choice, on the line of the label. */
  readonly help?: ComponentChildren
  readonly children: ComponentChildren
}

/** The person may have scrolled on; from here they can choose. */
function leadBack(error: HTMLElement | null): void {
  error?.scrollIntoView({ behavior: 'smooth', block: 'center' })
  if (error) giveFocus(error.closest('.chip-group')?.querySelector('.chip:enabled'))
}

/** Chips that answer one question, under its label. */
export const Chips = ({ label, error, tries, help, children }: ChipsProps) => (
  <fieldset class="chip-group">
    <legend>{label}</legend>
    {help}
    <div class="chip-group-row">{children}</div>
    {error && (
      <p key={tries} ref={leadBack} class="chip-group-error" role="alert">
        <Icon name="warning" size={20} />
        {error}
      </p>
    )}
  </fieldset>
)
