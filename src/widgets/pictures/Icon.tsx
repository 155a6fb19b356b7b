import './Icon.css'
import { drawings } from './drawings'

export type IconName = keyof typeof drawings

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
      dangerouslySetInnerHTML={{ __html: drawings[name] }}
    />
  )
}
