import './Icon.css'
import { signal } from '@preact/signals'
import { log } from '../runtime/errors'
import type { otherDrawings } from './drawings'
import { frameDrawings } from './frame_drawings'

export type IconName = keyof typeof frameDrawings | keyof typeof otherDrawings

const drawings = signal<Readonly<Partial<Record<IconName, string>>>>(frameDrawings)

import('./drawings').then(
  ({ otherDrawings }) => {
    drawings.value = { ...frameDrawings, ...otherDrawings }
  },
  error => log('Icon.drawings', error),
)

interface IconProps {
  readonly name: IconName
  readonly size?: number
  /** What it tells, where no words beside it say the same; without that, screen readers skip it. */
  readonly label?: string
}

export function Icon({ name, size = 24, label }: IconProps) {
  return (
    <span
      class="icon"
      {...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
      style={{ width: `${size}px`, height: `${size}px` }}
      dangerouslySetInnerHTML={{ __html: drawings.value[name] ?? '' }}
    />
  )
}
