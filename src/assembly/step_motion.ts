import { useLayoutEffect, useRef } from 'preact/hooks'

const motion = { duration: 240, easing: 'ease-out' }

const chosenList = () => document.querySelector('.list-card.chosen')

/**
 * Each step comes in from the side on which it lies; the list that was chosen moves to its new place. The frame around the
 * step has no part in it: on iPhones the bottom bar could stay away after a motion of the whole page.
 */
export function useStepMotion(place: number): void {
  const before = useRef(place)
  // The page still shows the step before.
  const chosenAt = place > before.current ? chosenList()?.getBoundingClientRect().top : undefined
  useLayoutEffect(() => {
    const side = Math.sign(place - before.current)
    before.current = place
    if (side === 0 || matchMedia('(prefers-reduced-motion: reduce)').matches) return
    const chosen = chosenList()
    for (const part of document.querySelectorAll('.layout-content > *')) {
      const from =
        chosen && chosenAt !== undefined && part.contains(chosen)
          ? `translateY(${chosenAt - chosen.getBoundingClientRect().top}px)`
          : `translateX(${side * 100}vw)`
      part.animate({ transform: [from, 'none'] }, motion)
    }
  }, [place])
}
