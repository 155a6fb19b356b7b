import { allRead } from '../core_service/live'
import { inTime, pause } from '../runtime/in_time'

/** Longer than that, in milliseconds, nobody waits for a device that does not answer. */
const patience = 500

/** Settles when the screen has drawn what the device holds for it: whatever else there is to do lets that come sooner. */
export async function untilDrawn(): Promise<void> {
  await inTime(allRead(), undefined, patience)
  // A page that nobody sees has no frames.
  await inTime(new Promise(requestAnimationFrame), 0, 100)
  await pause(0)
}
