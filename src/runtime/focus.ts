/** Where somebody stands on the page who goes by keyboard or by ear. */
import type { RefObject } from 'preact'
import { useLayoutEffect } from 'preact/hooks'

const tappable = 'button, a, summary'

let tapped: Element | undefined
let isByKeyboard = false
/** How often the person has gone from one thing to the next. */
let steps = 0

function follow(event: Event): void {
  const { type, target } = event
  if (type === 'keydown') {
    // Phones have keys on the screen, but none that leads from one thing to the next.
    if ((event as KeyboardEvent).key !== 'Tab') return
    isByKeyboard = true
    steps++
    return
  }
  if (type === 'pointerdown') isByKeyboard = false
  tapped = type === 'click' && target instanceof Element ? (target.closest(tappable) ?? undefined) : undefined
}

for (const type of ['keydown', 'pointerdown', 'click', 'input']) globalThis.addEventListener?.(type, follow, true)

/**
 * What was tapped, or pressed with a key, and brings about what happens now; nothing once something else was touched or
 * typed. On iPhones it does not have the focus.
 */
export const lastTapped = (): Element | undefined => tapped

/** Lets what opens by itself ask whether the person has begun something since: what follows from it may still be on its way. */
export function markTap(): () => boolean {
  const before = tapped
  return () => before === tapped
}

/** Lets whoever gives the focus late ask whether the person has gone on from there by keyboard, and is to be left alone. */
export function markFocus(): () => boolean {
  const before = steps
  return () => before === steps
}

/** The stylesheet draws no frame around what has this mark. */
const unframed = 'data-unframed'

/**
 * Gives something the focus, or the screen's heading if there is no such thing, or no longer. After a tap no frame shows
 * around it; iPhones would draw one.
 */
export function giveFocus(to?: Element | null): void {
  for (const element of [to, document.querySelector('h1')]) {
    if (!(element instanceof HTMLElement) || !element.isConnected) continue
    if (element.tabIndex < 0) element.tabIndex = -1
    element.focus({ preventScroll: true })
    if (document.activeElement !== element) continue
    if (isByKeyboard) return
    element.setAttribute(unframed, '')
    element.addEventListener('blur', () => element.removeAttribute(unframed), { once: true })
    return
  }
}

/**
 * For what goes together with the button that was tapped for it: the person goes on from here, unless they have gone on to
 * something else meanwhile.
 */
export function goOnFrom(to?: Element | null): void {
  if (tapped?.isConnected === false && document.activeElement === document.body) giveFocus(to)
}

/**
 * For what lies over a screen: whoever closes it goes on from what has opened it, unless they have gone on to something else
 * on the page. Browsers do so for a dialog, but on iPhones nothing has the focus after a tap, and a menu may have gone since.
 */
export function useWayBack(layer: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const opener = lastTapped()
    return () => {
      const focused = document.activeElement
      if (focused === document.body || focused === opener || layer.current?.contains(focused)) giveFocus(opener)
      // The browser has given it back to the button of a menu that has gone since, on iPhones with a frame.
      else if (focused?.matches(tappable)) giveFocus(focused)
    }
  }, [])
}

/** Finds what was tapped once its screen is drawn anew: its name, and which one of that name it is. */
export interface Trace {
  readonly name: string
  readonly place: number
  /** How far below the upper edge of the page in view it stood; nothing for what lies over the screen, as the menu. */
  readonly top?: number | undefined
}

/**
 * The longest text on it. The others may tell how long ago something was, or what it costs now; beside a short title they can
 * be longer, and have the mark `data-passing`.
 */
function nameOf(element: Element): string {
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  let longest = element.getAttribute('aria-label') ?? ''
  while (texts.nextNode()) {
    const { nodeValue, parentElement } = texts.currentNode
    const text = nodeValue?.trim() ?? ''
    if (text.length > longest.length && !parentElement?.closest('[data-passing]')) longest = text
  }
  return longest
}

const allNamed = (name: string) => [...document.querySelectorAll(tappable)].filter(one => nameOf(one) === name)

export function traceOfTapped(): Trace | undefined {
  if (!tapped?.isConnected) return undefined
  const name = nameOf(tapped)
  const top = tapped.closest('main') ? tapped.getBoundingClientRect().top : undefined
  return { name, place: allNamed(name).indexOf(tapped), top }
}

export const tracked = ({ name, place }: Trace): Element | undefined => allNamed(name)[place]

/**
 * How much lower it stands now, in pixels; nothing if it is not there. Others of its name may have come in above it, but
 * none so near to where it was.
 */
export function movedSince({ name, top = 0 }: Trace): number | undefined {
  const ways = allNamed(name).map(one => one.getBoundingClientRect().top - top)
  return ways.sort((a, b) => Math.abs(a) - Math.abs(b))[0]
}

/** Gives the focus to what was tapped then, or to the screen's heading if that has gone. */
export const giveFocusBack = (to: Trace | undefined): void => giveFocus(to && tracked(to))
