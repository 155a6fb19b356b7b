/** Keeps the app's files on the device. On a phone they come with the app. */
import { appLink } from './app_script'
import { plugin } from './bridge'

const versionOf = (page: Document) => page.querySelector(appLink)?.getAttribute('href')

/** A page that comes back with the version it wanted to leave does not try again. */
const left = 'left-version'

/** Answers whether all files of a version have come, once that is known. */
async function hasCome(version: ServiceWorker | null | undefined): Promise<boolean> {
  if (version) await new Promise(resolve => version.addEventListener('statechange', resolve, { once: true }))
  return version?.state !== 'redundant'
}

export const ownFiles = plugin('ownFiles', {
  /** Answers whether the device holds them. */
  keep: async (): Promise<boolean> => {
    if (!import.meta.env.PROD) return true
    const registration = await navigator.serviceWorker?.register('/service_worker.js')
    return hasCome(registration?.installing)
  },

  /** Fetches a newer version of the app, if there is one. It waits for the next start, or for `takeOver`. */
  renew: async (): Promise<boolean> => {
    const answer = await fetch('/', { cache: 'no-cache' })
    const newest = versionOf(new DOMParser().parseFromString(await answer.text(), 'text/html'))
    const running = versionOf(document)
    if (!newest || !running || newest === running || sessionStorage.getItem(left) === running) return false
    const registration = await navigator.serviceWorker?.getRegistration()
    await registration?.update()
    if (!(await hasCome(registration?.installing))) return false
    sessionStorage.setItem(left, running)
    return true
  },

  /** Has the fetched version take over, also from other windows. Only then does a page that is loaded anew show it. */
  takeOver: async (): Promise<void> => {
    const waiting = (await navigator.serviceWorker?.getRegistration())?.waiting
    if (!waiting) return
    const taken = new Promise(resolve => {
      navigator.serviceWorker.addEventListener('controllerchange', resolve, { once: true })
    })
    waiting.postMessage('start')
    await taken
  },
})
