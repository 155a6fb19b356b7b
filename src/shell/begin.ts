/** The page's first script, as small as can be: what a person saw last stands on the screen before the app runs. */
import type { Reply } from '../core_service/database_messages'
import { appLink } from '../phone/app_script'
import { type LastPicture, pictureMark, styleMark } from './last_picture'

const script = document.querySelector<HTMLLinkElement>(appLink)?.href ?? ''

/** Answers whether there was a picture to show. */
function showLastPicture(): boolean {
  const kept = localStorage.getItem(pictureMark)
  const app = document.getElementById('app')
  if (!kept || !app || !['/', '/QMR/Homescreen'].includes(location.pathname)) return false
  const picture: LastPicture = JSON.parse(kept)
  if (picture.app !== script || !(Date.now() < picture.until)) return false
  document.documentElement.lang = picture.language
  app.innerHTML = picture.html
  for (const element of app.querySelectorAll<HTMLElement>(`[${styleMark}]`)) {
    element.style.cssText = element.getAttribute(styleMark) ?? ''
  }
  return true
}

/** What stands on the page from the start: the crest, and what to read when the app does not come. */
const start = document.getElementById('app')?.firstElementChild

const storageRefused = 'O navegador não deixa a aplicação guardar nada. Permite os dados de sites nas definições dele.'

/** Without a picture, all that shows waits for the database: it opens while the app itself is still being read. */
function beginDatabase(): void {
  const worker = new Worker(new URL('../core_service/database.worker.ts', import.meta.url), { type: 'module' })
  const opened = new Promise<Reply | undefined>(resolve => {
    worker.addEventListener('message', ({ data }) => resolve(data[0]), { once: true })
    worker.addEventListener('error', () => resolve(undefined), { once: true })
  })
  globalThis.begunDatabase = { worker, opened }
  // A page that is left so soon gives the files back, too.
  addEventListener('pagehide', () => {
    globalThis.begunDatabase?.worker.terminate()
    globalThis.begunDatabase = undefined
  })
}

/** Asks once more for a file that was lost on the way. By the first way alone, WebKit would not ask again. */
const again = async <T>(file: string, load: () => T) => {
  await fetch(file, { cache: 'reload' })
  return load()
}

async function run(): Promise<void> {
  const load = () => import(/* @vite-ignore */ script)
  try {
    await load().catch(error => {
      if (error instanceof DOMException) throw error
      return again(script, load)
    })
  } catch (error) {
    if (!start) return
    const reason = start.querySelector('h1')
    if (reason && error instanceof DOMException) reason.textContent = storageRefused
    start.classList.add('has-failed')
    document.getElementById('app')?.replaceChildren(start)
    throw error
  }
}

let isShown = false
try {
  isShown = showLastPicture()
} finally {
  // The picture is painted first, except on a page that nobody sees.
  if (isShown && document.visibilityState === 'visible') {
    requestAnimationFrame(() => setTimeout(run))
  } else {
    // On a first visit, the app itself comes over the network first.
    if (navigator.serviceWorker?.controller) {
      // The wide letters are at hand, too: a line that changes its height when they come would move the seat below it.
      document.fonts.load('800 expanded 1em Archivo').catch(() => {})
      beginDatabase()
    }
    run()
  }
}

const hasStyles = () => getComputedStyle(document.documentElement).getPropertyValue('--ink') !== ''

/** Nobody can use the app without its styles: it asks until they have come. A host under repair may answer, too. */
function bringStyles(): void {
  const lost = document.querySelector<HTMLLinkElement>('link[rel=stylesheet]')
  if (!lost || hasStyles()) return
  const lookAgain = () => setTimeout(bringStyles, 1000)
  const styles = lost.cloneNode() as HTMLLinkElement
  styles.onload = styles.onerror = lookAgain
  // The browser may have kept what that host sent.
  fetch(lost.href, { cache: 'reload' })
    .then(answer => answer.blob())
    // In WebKit they may only have been on their way, and have come meanwhile.
    .then(() => hasStyles() || lost.replaceWith(styles))
    .catch(lookAgain)
}

// By now the page has its styles, if they were not lost.
bringStyles()
