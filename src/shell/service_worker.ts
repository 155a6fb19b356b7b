/**
 * Keeps the app's own files in the browser, so that it opens without a connection, and the pictures
 * that were seen. A new version waits for the next start: it never changes under a person's hands.
 */
interface Happening extends Event {
  waitUntil(work: Promise<unknown>): void
}

interface Asking extends Happening {
  readonly request: Request
  respondWith(answer: Promise<Response>): void
}

/** The build puts these here: the names of all its files, and a version that changes with what they hold. */
declare const appFiles: readonly string[]
declare const appVersion: string

declare const registration: ServiceWorkerRegistration
declare const clients: { matchAll(): Promise<readonly unknown[]>; claim(): Promise<void> }
declare const skipWaiting: () => Promise<void>

const files = `files ${appVersion}`
const pictures = 'pictures'
const mostPictures = 400

const when = <E extends Event>(name: string, act: (event: E) => void) =>
  addEventListener(name, event => act(event as E))

async function keepFiles(): Promise<void> {
  const cache = await caches.open(files)
  await cache.addAll(appFiles)
}

async function dropOldFiles(): Promise<void> {
  const old = (await caches.keys()).filter(name => name.startsWith('files ') && name !== files)
  await Promise.all(old.map(name => caches.delete(name)))
}

async function fileOrNetwork(path: string, request: Request): Promise<Response> {
  const cache = await caches.open(files)
  return (await cache.match(path)) ?? fetch(request)
}

/** Opens the app. Reloading its only page is a start too, at which a version that waits takes over. */
async function start(request: Request): Promise<Response> {
  if (registration.waiting && (await clients.matchAll()).length < 2) {
    registration.waiting.postMessage('start')
    return new Response('', { headers: { Refresh: '0' } })
  }
  return fileOrNetwork('/index.html', request)
}

async function picture(request: Request): Promise<Response> {
  const cache = await caches.open(pictures)
  const known = await cache.match(request)
  if (known) return known
  const answer = await fetch(request)
  if (answer.ok) {
    await cache.put(request, answer.clone())
    const [oldest, ...others] = await cache.keys()
    if (oldest && others.length >= mostPictures) await cache.delete(oldest)
  }
  return answer
}

when<Happening>('install', event => event.waitUntil(keepFiles()))
// On the first visit, too, all parts of the app come from here once they are kept.
when<Happening>('activate', event => event.waitUntil(dropOldFiles().then(() => clients.claim())))
when('message', () => skipWaiting())
when<Asking>('fetch', event => {
  const { request } = event
  const { origin, pathname } = new URL(request.url)
  if (request.method !== 'GET' || origin !== location.origin) return
  const isScreen = request.mode === 'navigate' && (pathname === '/' || pathname.startsWith('/QMR/'))
  if (isScreen) event.respondWith(start(request))
  else if (appFiles.includes(pathname)) event.respondWith(fileOrNetwork(pathname, request))
  else if (request.destination === 'image') event.respondWith(picture(request))
})
