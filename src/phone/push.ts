/** Notifications that the club sends to the phone, through the push service of the phone's or the browser's maker. */
import { plugin } from './bridge'

export interface OpenedNotification {
  /** The screen that it is about: "/QMR/NewsDetails?NewsId=12". */
  readonly launchURL?: string
}

/** "missing": this browser has none, or not before the app stands on the home screen, as on an iPhone. */
export type PushPermission = NotificationPermission | 'missing'

const permission = (): PushPermission =>
  'Notification' in globalThis && 'PushManager' in globalThis ? Notification.permission : 'missing'

const worker = async () => navigator.serviceWorker?.getRegistration()

const bytesOf = (key: string) =>
  Uint8Array.from(atob(key.replaceAll('-', '+').replaceAll('_', '/')), letter => letter.charCodeAt(0))

export const push = plugin('push', {
  permission,

  /** Asks the person, unless they have answered already. A browser shows the question only after a tap. */
  async askPermission(): Promise<PushPermission> {
    return permission() === 'default' ? Notification.requestPermission() : permission()
  },

  /**
   * Registers the phone with the push service, for notifications of the app with this id, and answers what they have
   * to be sent to; nothing without permission.
   */
  async register(appId: string): Promise<string | undefined> {
    if (permission() !== 'granted' || !(await worker())) return undefined
    // It may have been installed a moment ago, and takes a subscription only when it runs.
    const { pushManager: manager } = await navigator.serviceWorker.ready
    const asked = { userVisibleOnly: true, applicationServerKey: bytesOf(appId) }
    const subscription = await manager.subscribe(asked).catch(async () => {
      // One for another id is in the way.
      await (await manager.getSubscription())?.unsubscribe()
      return manager.subscribe(asked)
    })
    return JSON.stringify(subscription)
  },

  async unregister(): Promise<void> {
    if (permission() === 'missing') return
    const subscription = await (await worker())?.pushManager.getSubscription()
    await subscription?.unsubscribe()
  },

  /** Tells of each notification that the person opens while the app runs; one that starts it opens its screen by itself. */
  onOpened(listener: (notification: OpenedNotification) => void): void {
    navigator.serviceWorker?.addEventListener('message', ({ data }) => data?.launchURL && listener(data))
  },
})
