/** Short messages that come and go at the bottom of any screen. */
import { signal } from '@preact/signals'

export interface Message {
  readonly text: string
  /** "offline" says what the bar at the foot of the page may be saying already. */
  readonly kind: 'information' | 'success' | 'error' | 'offline'
}

const lasts = 4000

export const message = signal<Message | undefined>(undefined)

let timer: ReturnType<typeof setTimeout>

/** Shows a message; it takes the place of the one before. */
export function tell(text: string, kind: Message['kind'] = 'information'): void {
  message.value = { text, kind }
  clearTimeout(timer)
  timer = setTimeout(() => {
    message.value = undefined
  }, lasts)
}
