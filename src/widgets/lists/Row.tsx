import './Row.css'
import type { ComponentChildren, TargetedMouseEvent } from 'preact'

interface RowProps {
  readonly title: ComponentChildren
  readonly detail?: ComponentChildren
  /** What the rows are ordered by, in a narrow column before the title: the minute, the place in the table. */
  readonly start?: ComponentChildren
  /** One thing only: a text is shown as a figure; or an icon, a plate, a picture. */
  readonly end?: ComponentChildren
  /** Makes the whole row one button. */
  readonly onTap?: (event: TargetedMouseEvent<HTMLButtonElement>) => void
}

/** A row of a list. */
export function Row({ title, detail, start, end, onTap }: RowProps) {
  const content = (
    <>
      {start !== undefined && <span class="row-start">{start}</span>}
      <span class="row-text">
        <span class="row-title">{title}</span>
        {detail && <span class="row-detail">{detail}</span>}
      </span>
      {end !== undefined && <span class="row-end">{end}</span>}
    </>
  )
  return onTap ? (
    <button type="button" class="row" onClick={onTap}>
      {content}
    </button>
  ) : (
    <div class="row">{content}</div>
  )
}
