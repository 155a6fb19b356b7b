import type { OpenedNotification } from '../phone/push'
import { log } from '../runtime/errors'
import { open, placeAt } from '../runtime/router'

/** Opens what a notification is about, if that is a screen of the app. */
export function RedirectOnOpen({ launchURL }: OpenedNotification): void {
  // Some tell all there is to tell.
  if (!launchURL || typeof launchURL !== 'string') return
  const target = placeAt(launchURL)
  // An article that was opened from outside leads back to the home screen.
  if (target) open({ ...target, inputs: { ...target.inputs, IsPush: true } })
  else log('Notification.RedirectOnOpen', new Error(`No screen at ${launchURL}`))
}
