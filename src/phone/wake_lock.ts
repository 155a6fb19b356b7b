/** Keeps the screen from going dark while somebody holds it up to be read. */
import { plugin } from './bridge'

export const wakeLock = plugin('wakeLock', {
  /** Answers how to let the screen go dark again. */
  hold(): () => void {
    let lock: Promise<WakeLockSentinel | undefined> | undefined
    const ask = () => {
      // A browser ends the lock when the page is left, and refuses it when the battery is low.
      if (document.visibilityState === 'visible') lock = navigator.wakeLock?.request('screen').catch(() => undefined)
    }
    ask()
    document.addEventListener('visibilitychange', ask)
    return () => {
      document.removeEventListener('visibilitychange', ask)
      lock?.then(held => held?.release())
    }
  },
})
