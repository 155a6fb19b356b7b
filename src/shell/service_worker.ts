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
interface Pushed extends Happening {
  readonly data: { json(): { readonly title: string; readonly body: string; readonly launchURL: string } }
}

interface Pressed extends Happening {
  readonly notification: Notification
}

interface Page {
  readonly url: string
  focus(): Promise<unknown>
  postMessage(message: unknown): void
}

declare const clients: {
  matchAll(): Promise<readonly Page[]>
  claim(): Promise<void>
  openWindow(address: string): Promise<unknown>
}
declare const skipWaiting: () => Promise<void>

const files = `files ${appVersion}`
const pictures = 'pictures'
/** The signs of all partners are among them, which are small. */
const mostPictures = 600

const when = <E extends Event>(name: string, act: (event: E) => void) =>
  addEventListener(name, event => act(event as E))

/** A host that is under repair may answer whatever it is asked for with a page of its own, as if all were well. */
const isPage = (answer: Response | undefined) => answer?.headers.get('Content-Type')?.startsWith('text/html') === true

async function isOurs(path: string, answer: Response | undefined): Promise<boolean> {
  if (path !== '/index.html') return !isPage(answer)
  const named = (await answer?.text())?.match(/\/assets\/[^"]+/g) ?? []
  return named.length > 0 && named.every(name => appFiles.includes(name))
}

async function keepFiles(): Promise<void> {
  const cache = await caches.open(files)
  await cache.addAll(appFiles).catch(async error => {
    if (error.name !== 'QuotaExceededError') throw error
    // On a full phone the app comes before the pictures. Taken out one by one, they make room at once.
    const seen = await caches.open(pictures)
    for (const picture of await seen.keys()) await seen.delete(picture)
    await cache.addAll(appFiles)
  })
  const isHere = async (path: string) => isOurs(path, await cache.match(path))
  for (const path of appFiles) {
    if (await isHere(path)) continue
    // The browser itself may have kept that host's page, and for weeks.
    await cache.add(new Request(path, { cache: 'reload' })).catch(() => {})
    if (await isHere(path)) continue
    await caches.delete(files)
    throw new Error(`Not the app's own: ${path}`)
  }
}

async function dropOldFiles(): Promise<void> {
  const old = (await caches.keys()).filter(name => name.startsWith('files ') && name !== files)
  await Promise.all(old.map(name => caches.delete(name)))
}

async function fileOrNetwork(path: string, request: Request): Promise<Response> {
  const cache = await caches.open(files)
  return (await cache.match(path)) ?? fetch(request)
}

async function keepPicture(request: Request, answer: Response): Promise<void> {
  const cache = await caches.open(pictures)
  await cache.put(request, answer)
  const [oldest, ...others] = await cache.keys()
  if (oldest && others.length >= mostPictures) await cache.delete(oldest)
}

/** Shows a picture that was seen before, or else the club's, whether there is room to keep it or not. */
async function picture(event: Asking): Promise<Response> {
  const { request } = event
  const known = await caches.match(request, { cacheName: pictures })
  if (known && !isPage(known)) return known
  const first = await fetch(request)
  // The browser itself may have kept that page.
  const answer = isPage(first) ? await fetch(request, { cache: 'reload' }) : first
  // A member's picture would still be here when they have left the phone.
  const isPrivate = answer.headers.get('Cache-Control')?.includes('private')
  const isLasting = answer.ok && !isPrivate && !isPage(answer)
  if (isLasting) event.waitUntil(keepPicture(request, answer.clone()).catch(() => {}))
  return answer
}

async function notify({ title, body, launchURL }: ReturnType<Pushed['data']['json']>): Promise<void> {
  await registration.showNotification(title, { body, icon: '/app-icon-192.png', data: { launchURL } })
}

const ofScreen = /^\/QMR\/\w+/
/** With ".." in it, an address leads elsewhere than it says at first. */
const isScreen = (address: unknown): address is string =>
  address === '/' ||
  (ofScreen.test(String(address)) && ofScreen.test(new URL(String(address), location.origin).pathname))

/** Shows what a notification is about in the open app, or opens the app there. */
async function open({ data }: Notification): Promise<void> {
  const pages = await clients.matchAll()
  const app = pages.find(({ url }) => isScreen(new URL(url).pathname))
  if (!app) return void (await clients.openWindow(isScreen(data?.launchURL) ? data.launchURL : '/'))
  app.postMessage(data)
  await app.focus()
}

when<Happening>('install', event => event.waitUntil(keepFiles()))
// On the first visit, too, all parts of the app come from here once they are kept.
when<Happening>('activate', event => event.waitUntil(dropOldFiles().then(() => clients.claim())))
when('message', () => skipWaiting())
when<Pushed>('push', event => event.waitUntil(notify(event.data.json())))
when<Pressed>('notificationclick', event => {
  event.notification.close()
  event.waitUntil(open(event.notification))
})
when<Asking>('fetch', event => {
  const { request } = event
  const { origin, pathname } = new URL(request.url)
  if (request.method !== 'GET' || origin !== location.origin) return
  // One look at a map has more pictures than all the news of a week, and would push them out.
  const isOfMap = pathname.startsWith('/tiles/')
  if (request.mode === 'navigate' && isScreen(pathname)) event.respondWith(fileOrNetwork('/index.html', request))
  else if (appFiles.includes(pathname)) event.respondWith(fileOrNetwork(pathname, request))
  else if (request.destination === 'image' && !isOfMap) event.respondWith(picture(event))
})
