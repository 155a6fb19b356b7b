/** Keeps the app's files on the device. On a phone they come with the app. */
import { plugin } from './bridge'

export const ownFiles = plugin('ownFiles', {
  keep: async () => {
    if (import.meta.env.PROD) await navigator.serviceWorker?.register('/service_worker.js')
  },
})
