import './FieldFrame.css'
import type { ComponentChildren } from 'preact'
import { useId } from 'preact/hooks'
import { Icon } from '../pictures/Icon'
import { useHeardError } from './use_heard_error'

export interface FieldFrameProps {
  readonly label: string
  /** One sentence on what is wrong. */
  readonly error?: string
  /** The field can't be changed here; the text says who can. */
  readonly locked?: string
  /** One sentence that is good to know before the field is changed. */
  readonly hint?: string
}

/** What ties a control to its label and its note. */
interface Ties {
  readonly id: string
  readonly 'aria-invalid': boolean
  readonly 'aria-describedby': string | undefined
}

interface FrameProps extends FieldFrameProps {
  /** What stands in the field or around it says the same to those who see it. */
  readonly isLabelHidden?: boolean
  readonly children: (ties: Ties) => ComponentChildren
}

/** The label above a control, and what there is to say about it below. */
export function FieldFrame({ label, error, locked, hint, isLabelHidden, children }: FrameProps) {
  const id = useId()
  const note = error || locked || hint
  const { frame, tries } = useHeardError(error)
  return (
    <div ref={frame} class={`field${error ? ' wrong' : ''}${locked ? ' locked' : ''}`}>
      <label for={id} class={isLabelHidden ? 'heard' : undefined}>
        {label}
      </label>
      <div class="field-box">
        {children({ id, 'aria-invalid': Boolean(error), 'aria-describedby': note ? `${id}-note` : undefined })}
        {locked && <Icon name="lock" />}
      </div>
      {/* Drawn anew after each try, it is read out again. */}
      {note && (
        <p key={`${note}${tries}`} id={`${id}-note`} class="field-note">
          {error && <Icon name="warning" size={20} />}
          {note}
        </p>
      )}
    </div>
  )
}
