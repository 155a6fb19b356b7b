/** How long the device keeps what the app has stored. */
import { plugin } from './bridge'

declare global {
  interface Navigator {
    /** Only iPhones and iPads tell this: whether the page was opened from the home screen. */
    readonly standalone?: boolean
  }
}

export const storage = plugin('storage', {
  /** Asks that nothing is deleted when the device needs room. Some browsers put the question to the person. */
  persist: () => void navigator.storage?.persist?.().catch(() => {}),
  /** Safari deletes what a tab has stored after seven days without a visit, but spares apps on the home screen. */
  endsWithoutVisits: (): boolean => navigator.standalone === false,
})
