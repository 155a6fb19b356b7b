/** Which way up the screen stays. */
import { plugin } from './bridge'

export const screenOrientation = plugin('screenOrientation', {
  /** Not every browser can do this, and most refuse outside full screen; the screen then stays as it is. */
  lock: (orientation: 'portrait' | 'landscape-primary') =>
    void screen.orientation?.lock?.(orientation).catch(() => undefined),
  unlock: () => screen.orientation?.unlock?.(),
})
