import { onLeave } from './wipe'

/**
 * What somebody has typed and not sent yet. It outlives its screen and a sign-in on the way, and goes when the member
 * leaves the phone:
 *
 *   const drafts = unsent<{ readonly text: string; readonly rating: number }>()
 *   drafts.set(topic, { text, rating })
 */
export function unsent<T>(): Map<string, T> {
  const drafts = new Map<string, T>()
  onLeave(() => drafts.clear())
  return drafts
}
