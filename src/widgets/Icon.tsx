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
}

/** A drawing beside the words that say the same: screen readers skip it. */
export function Icon({ name, size = 24 }: IconProps) {
  return (
    <span
      class="icon"
      aria-hidden="true"
      style={{ width: `${size}px`, height: `${size}px` }}
      dangerouslySetInnerHTML={{ __html: drawings.value[name] ?? '' }}
    />
  )
}
