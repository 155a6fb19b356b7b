/** Notifications that the club sends to the phone. No browser gets any. */
import { plugin } from './bridge'

export interface OpenedNotification {
  /** The screen that it is about: "/QMR/NewsDetails?NewsId=12". */
  readonly launchURL?: string
}

export const push = plugin('push', {
  /** Tells of each notification that the person opens, the one that started the app included. */
  onOpened(_listener: (notification: OpenedNotification) => void): void {},
})
