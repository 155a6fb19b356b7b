import { signal } from '@preact/signals'

/** When the person last came back to the app. */
export const returned = signal(Date.now())
globalThis.document?.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'visible') returned.value = Date.now()
})

/** The present time, for what is drawn with it: it is drawn again when the person comes back to the app. */
export const presentTime = (): Date => new Date(Math.max(returned.value, Date.now()))
