import { effect, signal } from '@preact/signals'
import { go, type Route, shown } from '../runtime/router'

export const isMenuOpen = signal(false)
// Whatever leads to another screen, an opened notification among it, closes the menu over it.
effect(() => {
  if (shown.value) isMenuOpen.value = false
})

export const isHere = (route: Route): boolean => shown.value !== 'unknown' && shown.value?.route === route

/** Goes to a main area, or to the top of the screen if that is where the person is. */
export function visit(route: Route): void {
  if (isHere(route)) scrollTo({ top: 0, behavior: 'smooth' })
  else go(route)
  isMenuOpen.value = false
}
