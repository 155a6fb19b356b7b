import type { OpenedNotification } from '../phone/push'
import { log } from '../runtime/errors'
import { open, placeAt } from '../runtime/router'

/** Opens what a notification is about, if that is a screen of the app. */
export function RedirectOnOpen({ launchURL }: OpenedNotification): void {
  const target = placeAt(launchURL)
  if (target) open(target)
  else log('Notification.RedirectOnOpen', new Error(`No screen at ${launchURL}`))
}
