import { tellOffline } from '../common/connectivity'
import { NewsDetails } from '../common/routes'
import { log } from '../runtime/errors'
import type { Route, Screen } from '../runtime/router'
import { barItems } from './navigation'
import { screens } from './screens'

/** The browser takes its time even over a file that it has. */
const loaded = new Map<Route, Screen>()

async function load(route: Route): Promise<Screen> {
  const bound = screens.find(screen => screen.route === route)
  if (!bound) throw new Error(`No screen for ${route.name}`)
  const { default: Screen } = await bound.load()
  loaded.set(route, Screen)
  return Screen
}

/** Loads the screen that a person wants to see. */
export async function loadScreen(route: Route): Promise<Screen> {
  try {
    return loaded.get(route) ?? (await load(route))
  } catch (error) {
    tellOffline()
    throw error
  }
}

/** Loads what the next tap is likely to open, one after the other, so that nobody waits for it. */
export async function loadAhead(): Promise<void> {
  for (const route of [NewsDetails, ...barItems.map(({ to }) => to)]) {
    await load(route).catch(error => log('Screens.loadAhead', error))
  }
}
