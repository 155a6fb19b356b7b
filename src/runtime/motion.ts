/** How something new comes onto the page. */
import { pause } from './in_time'

/** From which side something new comes in. */
export type Transition = 'slideFromRight' | 'slideFromLeft' | 'fade' | 'none'

export const opposite: Readonly<Record<Transition, Transition>> = {
  slideFromRight: 'slideFromLeft',
  slideFromLeft: 'slideFromRight',
  fade: 'fade',
  none: 'none',
}

/** Settles when what is moving in stands, and has been seen. */
let standing: Promise<unknown> = Promise.resolve()
export const untilStanding = async (): Promise<void> => {
  await standing
  await new Promise(requestAnimationFrame)
}

/** Settles when what moves in has begun to. Work that can wait for that lets it begin sooner. */
let beginning: Promise<unknown> = Promise.resolve()
export const untilMoving = (): Promise<unknown> => beginning

/** Draws something new, which comes in from its side. `prepare` comes before that, while the browser gets ready. */
export async function moveIn(
  transition: Transition,
  draw: () => Promise<void>,
  prepare: () => void = () => {},
): Promise<void> {
  const isStill = transition === 'none' || matchMedia('(prefers-reduced-motion: reduce)').matches
  if (isStill || !document.startViewTransition) {
    prepare()
    return draw()
  }
  const motion = document.startViewTransition(async () => {
    await draw()
    beginning = motion.ready
      .then(() => new Promise(requestAnimationFrame))
      .then(
        () => pause(),
        () => {},
      )
  })
  prepare()
  // Whoever reads a measure while preparing would wait for the whole page's styles after this.
  document.documentElement.dataset.transition = transition
  // The next tap may come before the motion has begun; it is skipped then.
  motion.ready.catch(() => {})
  standing = motion.finished.catch(() => {})
  await motion.updateCallbackDone
}

/**
 * On iPhones the bars that stay while screens change can be gone once the page has been scrolled for a screen that moves in,
 * until they are laid out in another way. If they were hidden for that, they would lose the focus, and what moves in them
 * would begin anew.
 */
export function keepBars(): void {
  const bars = document.querySelectorAll<HTMLElement>('[data-stays]:not([hidden])')
  for (const bar of bars) bar.style.display = 'block'
  document.body.getBoundingClientRect()
  for (const bar of bars) bar.style.display = ''
}
