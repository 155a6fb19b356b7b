/** On a first visit parts of the app may be lost on the way. From then on all of them are on the device. */
import { inTime } from '../runtime/in_time'
import { shared } from '../runtime/shared'

/** A part that comes within this time, in milliseconds, was never lost as far as anybody can see. */
const patience = 10_000

/**
 * Fetches what the browser was to load ahead. WebKit never asks again for such a file by itself, if it was lost on the way;
 * the others are at hand.
 */
export const fetchLost = shared(async () => {
  const links = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')]
  await Promise.allSettled(links.map(({ href }) => fetch(href)))
})

/**
 * Loads a part of the app that somebody waits to see, and asks once more for what was lost on the way:
 *
 *   const { PageWindow } = await loadPart(() => import('./PageWindow'))
 */
export const loadPart = <T>(load: () => Promise<T>): Promise<T> =>
  load().catch(async () => {
    await inTime(fetchLost(), undefined, patience)
    return load()
  })
