/**
 * Where the person is. A route is data that every folder may know; the screen behind it is loaded
 * when it is first opened:
 *
 *   export const NewsDetails = route('NewsDetails', { NewsId: text() }, { member: true })
 *   go(NewsDetails, { NewsId: '12' })
 */
import { computed, signal } from '@preact/signals'
import type { ComponentType } from 'preact'
import { useLayoutEffect } from 'preact/hooks'
import { markFocus, movedSince, type Trace, traceOfTapped } from './focus'
import { inTime, pause } from './in_time'
import { keepBars, moveIn, opposite, type Transition } from './motion'
import { type Attributes, blank, fromJson, type Json, type RecordOf, type Shape, shape, toJson } from './record'

export interface Route<A extends Attributes = Attributes> {
  readonly name: string
  readonly inputs: Shape<A>
  /** Only a signed-in member may open it; others are led to the sign-in and come back. */
  readonly member: boolean
}

export type InputsOf<R extends Route> = RecordOf<R['inputs']>

export const route = <const A extends Attributes>(name: string, inputs: A, { member = false } = {}): Route<A> => ({
  name,
  inputs: shape(inputs),
  member,
})

/** A route with its inputs. */
export interface Place {
  readonly route: Route
  readonly inputs: Readonly<Record<string, unknown>>
}

export type Screen = ComponentType<Readonly<Record<string, unknown>>>

/** What the router shows: the screens of the app, and the first screen's way round a closed door. */
export interface Screens {
  /** What the app's bare address opens. */
  readonly home: Route
  readonly routes: readonly Route[]
  /** Loads the screen of a route; answers nothing if the page has to be loaded anew for it. */
  load(route: Route): Promise<Screen | undefined>
  /** Answers the place itself, or the one that takes its turn (the sign-in for a visitor). */
  admit(place: Place): Place
}

interface Shown extends Place {
  readonly Screen: Screen
  /** Tells two visits of one screen apart: each is a new instance. */
  readonly visit: number
  /** Whether the person has not gone on by keyboard since they asked for it. */
  readonly isFocusLeft: () => boolean
}

/** The screen on the page; nothing before the first one has loaded, "unknown" for an address that leads nowhere. */
export const shown = signal<Shown | 'unknown' | undefined>(undefined)
/** The same, for what only a screen matters to. */
export const shownScreen = computed(() => (shown.value === 'unknown' ? undefined : shown.value))

/** Where a person goes whose next screen takes a while to come. */
export const onTheWay = signal<Route | undefined>(undefined)
/** Sooner than this, in milliseconds, the screen itself answers the tap. */
const atOnce = 50

let screens: Screens
let visits = 0
let drawn = () => {}
/** The history entry that the page shows; `before` is the address of the screen that a step back leads to. */
let here = { address: '', before: '', depth: 0, transition: 'none' as Transition }

export const place = <A extends Attributes>(to: Route<A>, inputs: Partial<RecordOf<Shape<A>>> = {}): Place => ({
  route: to,
  inputs: blank(to.inputs, inputs),
})

/** "/QMR/NewsDetails?NewsId=12"; inputs at their defaults are left out. */
export function addressOf({ route, inputs }: Place): string {
  const given = toJson(route.inputs, inputs)
  const defaults = toJson(route.inputs, blank(route.inputs))
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(given)) {
    if (JSON.stringify(value) !== JSON.stringify(defaults[name])) query.set(name, String(value))
  }
  return `/QMR/${route.name}?${query}`.replace(/\?$/, '')
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Finds the known route that an address from outside leads to, or nothing. */
export function placeAt(address: string): Place | undefined {
  const [, encoded] = /^\/?(%2F.*)/i.exec(address) ?? []
  const plain = encoded ? decoded(encoded) : address
  const [path = '', query] = plain.replace(location.origin, '').replace(/#.*/, '').split('?')
  const name = /^\/QMR\/(\w+)$/i.exec(path)?.[1]?.toLowerCase()
  const route = screens.routes.find(known => known.name.toLowerCase() === name)
  const given: Json = Object.fromEntries(new URLSearchParams(query))
  return route && { route, inputs: fromJson(route.inputs, given) }
}

/** What a screen notes, it finds again when the person comes back to it. */
let notes: Readonly<Record<string, unknown>> = {}
export const noted = <T,>(name: string, otherwise: T): T => (notes[name] as T | undefined) ?? otherwise
function noteAll(values: Readonly<Record<string, unknown>>): void {
  notes = { ...notes, ...values }
  history.replaceState({ ...history.state, notes }, '')
}
export const note = (name: string, value: unknown): void => noteAll({ [name]: value })

/** Scrolls to where the person was, as soon as the page is long enough again, unless they have gone on meanwhile. */
async function scrollBack(to: number): Promise<void> {
  // Whoever asks for the page's height has it laid out, and the way to its top needs none.
  if (to === 0) return scrollTo(0, 0)
  const tapped = noted<Trace | undefined>('tapped', undefined)
  const visit = visits
  let isTouched = false
  const touched = () => {
    isTouched = true
  }
  addEventListener('touchstart', touched, { once: true, passive: true })
  const isLeft = () => !isTouched && visit === visits
  const isShort = () => document.documentElement.scrollHeight < to + innerHeight
  for (let tries = 0; tries < 100 && isShort() && isLeft(); tries++) await pause(20)
  if (isLeft()) scrollTo(0, to)
  // What has come in above it meanwhile moves it down, and much of that out of the rows that are drawn first.
  for (let tries = 0; tries < 10 && tapped?.top !== undefined && isLeft(); tries++) {
    const moved = movedSince(tapped)
    if (moved !== undefined) {
      scrollBy(0, moved)
      break
    }
    await pause(100)
  }
  keepBars()
  removeEventListener('touchstart', touched)
}

interface Arrival {
  /** What the person has asked for, where another screen takes its turn. */
  readonly wanted?: Route
  /** Runs before the screen is drawn, when nothing can fail any more. */
  readonly arrive?: () => void
  readonly scroll?: number
}

async function show(
  next: Place,
  transition: Transition,
  { wanted = next.route, arrive = () => {}, scroll = 0 }: Arrival,
): Promise<void> {
  const visit = ++visits
  const isFocusLeft = markFocus()
  const late = setTimeout(() => {
    onTheWay.value = wanted
  }, atOnce)
  const Screen = await screens.load(next.route).finally(() => {
    clearTimeout(late)
    if (visit === visits) onTheWay.value = undefined
  })
  if (visit !== visits) return
  if (!Screen) {
    arrive()
    return location.reload()
  }
  const isStart = !shown.value
  const draw = async () => {
    const done = new Promise<void>(resolve => {
      drawn = resolve
    })
    shown.value = { ...next, Screen, visit, isFocusLeft }
    await done
    // At the start it would only have the page laid out one time more.
    if (!isStart) await Promise.race([scrollBack(scroll), pause(200)])
  }
  await moveIn(isStart ? 'none' : transition, draw, arrive)
}

interface Going {
  readonly transition?: Transition
  /** The screen that is left can't be returned to. */
  readonly replace?: boolean
  /** What lies open over the screen that is left is drawn again on the way back. */
  readonly staysOpen?: boolean
  /** What is known already, and the next screen can show at once: it finds it among its notes. */
  readonly knows?: Readonly<Record<string, unknown>>
}

/** How many screens the person has gone on to. The history knows each before it is drawn. */
export let arrivals = 0

/** True while the page steps back by itself, and nobody has pressed the back key. */
export let isSteppingBack = false

async function stepBack(entries: number): Promise<void> {
  const reached = new Promise<void>(resolve => addEventListener('popstate', () => resolve(), { once: true }))
  history.go(-entries)
  // A page in a frame may have left a step there, and then it was that one, of which nobody is told.
  await inTime(reached, undefined, 1000)
}

/**
 * How many history entries layers have made above the screen's own one. An entry that is made just as the page loads anew can
 * take the place of the one below it, and counts one layer too many then: whoever believed it would leave the app.
 */
function layersBelow(): number {
  const counted: number = history.state?.layers ?? 0
  if (!window.navigation) return counted
  const addresses = window.navigation.entries().map(({ url }) => url)
  const before = addresses.slice(0, window.navigation.currentEntry?.index).reverse()
  const others = before.findIndex(url => url !== location.href)
  return Math.min(counted, others < 0 ? before.length : others)
}

/** Leaves the history entries that layers above the screen have made, for the screen's own one. */
async function leaveLayers(): Promise<void> {
  isSteppingBack = true
  for (let tries = 0; tries < 3 && layersBelow() > 0; tries++) await stepBack(layersBelow())
  isSteppingBack = false
}

export async function open(
  to: Place,
  { transition = 'slideFromRight', replace = false, staysOpen = false, knows = {} }: Going = {},
): Promise<void> {
  const next = screens.admit(to)
  const address = addressOf(next)
  if (replace || staysOpen) await leaveLayers()
  // The same screen twice in a row would cost a press of the back key that does nothing.
  if (replace && here.before === address) return stepBack(1)
  const now = shownScreen.peek()
  const arrive = () => {
    const before = now ? addressOf(now) : ''
    here = replace ? { ...here, address, transition } : { address, before, depth: here.depth + 1, transition }
    const tapped = traceOfTapped()
    if (!replace) noteAll({ scroll: scrollY, tapped })
    // The same screen with another subject has what was tapped, too.
    const isSame = now?.route === next.route
    notes = isSame ? { ...knows, tapped } : knows
    history[replace ? 'replaceState' : 'pushState']({ ...here, notes }, '', here.address)
    arrivals++
  }
  return show(next, transition, { wanted: to.route, arrive })
}

/** Opens a screen. Another visit of the same screen is a new instance, whatever its inputs. */
export const go = <A extends Attributes>(to: Route<A>, inputs: Partial<RecordOf<Shape<A>>> = {}, going?: Going) =>
  open(place(to, inputs), going)

/**
 * Lets whoever waits for an answer ask later whether the person is still on this screen. What the answer opens would
 * cover another one.
 *
 *   const isStillHere = markScreen()
 *   const address = await askForAddress()
 *   if (isStillHere()) inAppBrowser.open(address)
 */
export function markScreen(): () => boolean {
  const visit = visits
  return () => visit === visits
}

/** Returns to the screen before; from the first one, to the given route. */
export function back<A extends Attributes>(otherwise: Route<A>, inputs: Partial<RecordOf<Shape<A>>> = {}): void {
  if (here.depth > 0) history.back()
  else go(otherwise, inputs, { transition: 'slideFromLeft', replace: true })
}

/** Goes where the page's address has gone: at the start, and when the phone's back key is pressed. */
async function follow(event?: PopStateEvent): Promise<void> {
  const address = location.pathname + location.search
  // A screen may add entries that differ in the fragment alone; they are its own business.
  if (address === here.address) return
  const { before = '', depth = 0, transition = 'none', ...state } = history.state ?? {}
  notes = state.notes ?? {}
  const way = depth < here.depth ? opposite[here.transition] : transition
  // A finger that swipes back on an iPhone has moved the page already.
  const motion = event?.hasUAVisualTransition ? 'none' : way
  here = { address, before, depth, transition }
  const found = location.pathname === '/' ? place(screens.home) : placeAt(address)
  if (found) {
    const next = screens.admit(found)
    if (next !== found) {
      here.address = addressOf(next)
      history.replaceState(history.state, '', here.address)
    }
    await show(next, motion, { scroll: noted('scroll', 0) })
  } else {
    shown.value = 'unknown'
  }
}

/** Opens the screen that the page's address names. */
export async function startRouter(app: Screens): Promise<void> {
  screens = app
  history.scrollRestoration = 'manual'
  // The phone may have put the page away and now load it anew: no layer stands over the screen, which begins at its top.
  await leaveLayers()
  history.replaceState({ ...history.state, layers: 0, notes: {} }, '')
  addEventListener('popstate', follow)
  await follow()
}

/** Draws the screen that the person has gone to. It stays on the page without one, too: the router waits until it is drawn. */
export function CurrentScreen({ isEmpty }: { readonly isEmpty: boolean }) {
  const now = shownScreen.value
  useLayoutEffect(() => drawn())
  if (!now || isEmpty) return null
  return <now.Screen key={now.visit} {...now.inputs} />
}
