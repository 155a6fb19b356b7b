import { effect, signal } from '@preact/signals'
import { go, onTheWay, type Route, shown, shownScreen } from '../runtime/router'

export const isMenuOpen = signal(false)
// Whatever leads to another screen, an opened notification among it, closes the menu over it.
effect(() => {
  if (shown.value) isMenuOpen.value = false
})

export const isHere = (route: Route): boolean => shownScreen.value?.route === route

/** Whether a person is there or on the way there: what leads there shows it at once. */
export const isChosen = (route: Route): boolean => (onTheWay.value ? onTheWay.value === route : isHere(route))

/**
 * Goes to a main area, or to the top of the screen if that is where the person is. What is told of one match alone is not
 * the area yet.
 */
export function visit(route: Route): void {
  if (!isHere(route) || shownScreen.value?.inputs.GameId) return void go(route)
  scrollTo({ top: 0, behavior: 'smooth' })
  isMenuOpen.value = false
}
