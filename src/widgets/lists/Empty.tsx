import './Empty.css'
import type { ComponentChildren } from 'preact'

interface EmptyProps {
  readonly title: string
  /** One sentence on what comes next. */
  readonly detail?: string
  /** One `Button`. */
  readonly children?: ComponentChildren
}

/** What stands where there is nothing to show. */
export const Empty = ({ title, detail, children }: EmptyProps) => (
  <div class="empty">
    <h2>{title}</h2>
    {detail && <p>{detail}</p>}
    {children}
  </div>
)
