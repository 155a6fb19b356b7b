import './FieldFrame.css'
import type { ComponentChildren } from 'preact'
import { useId, useLayoutEffect, useRef } from 'preact/hooks'
import { lastTapped } from '../../runtime/focus'
import { Icon } from '../pictures/Icon'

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

/**
 * Lets a screen reader know that a field is wrong. Where there are several, the first wrong one takes the focus, and its
 * note is read out with it; but nobody is taken out of the field that they are typing in.
 */
function announceError(frame: HTMLElement): void {
  const form = frame.closest('form, dialog, main')
  const wrong = form?.querySelector<HTMLElement>('[aria-invalid="true"]')
  const isAlone = form?.querySelectorAll('.field').length === 1
  if (isAlone || !lastTapped() || frame.contains(document.activeElement)) {
    frame.querySelector('.field-note')?.setAttribute('role', 'alert')
  } else if (frame.contains(wrong ?? null)) {
    wrong?.focus()
  }
}

/** The label above a control, and what there is to say about it below. */
export function FieldFrame({ label, error, locked, hint, isLabelHidden, children }: FrameProps) {
  const id = useId()
  const note = error || locked || hint
  const frame = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (error && frame.current) announceError(frame.current)
  }, [error])
  return (
    <div ref={frame} class={`field${error ? ' wrong' : ''}${locked ? ' locked' : ''}`}>
      <label for={id} class={isLabelHidden ? 'heard' : undefined}>
        {label}
      </label>
      <div class="field-box">
        {children({ id, 'aria-invalid': Boolean(error), 'aria-describedby': note ? `${id}-note` : undefined })}
        {locked && <Icon name="lock" />}
      </div>
      {note && (
        <p key={note} id={`${id}-note`} class="field-note">
          {error && <Icon name="warning" size={20} />}
          {note}
        </p>
      )}
    </div>
  )
}
