import { CheckOnline, tellOffline } from '../common/connectivity'
import { fetchNewVersion, startsAnew } from '../common/new_version'
import { NewsDetails } from '../common/routes'
import { loadPart } from '../phone/lost_files'
import { log } from '../runtime/errors'
import { tell } from '../runtime/messages'
import type { Route, Screen } from '../runtime/router'
import { t } from '../runtime/texts'
import { barItems } from './navigation'
import { screens } from './screens'

/** The browser takes its time even over a file that it has. */
const loaded = new Map<Route, Screen>()

async function load(route: Route): Promise<Screen> {
  const bound = screens.find(screen => screen.route === route)
  if (!bound) throw new Error(`No screen for ${route.name}`)
  const { default: Screen } = await loadPart(bound.load)
  loaded.set(route, Screen)
  return Screen
}

/** Loads the screen that a person wants to see; answers nothing if a new version of the app has to bring it. */
export async function loadScreen(route: Route): Promise<Screen | undefined> {
  if (await startsAnew()) return undefined
  try {
    return loaded.get(route) ?? (await load(route))
  } catch (error) {
    if (CheckOnline()) await fetchNewVersion()
    if (await startsAnew()) return undefined
    if (CheckOnline()) tell(t('LOADING-1-4', 'A página não chegou. Tenta de novo.'), 'error')
    else tellOffline()
    throw error
  }
}

/** Loads what the next tap is likely to open, one after the other, so that nobody waits for it. */
export async function loadAhead(): Promise<void> {
  for (const route of [NewsDetails, ...barItems.map(({ to }) => to)]) {
    await load(route).catch(error => log('Screens.loadAhead', error))
  }
}
