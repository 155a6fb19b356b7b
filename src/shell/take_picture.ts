import { effect } from '@preact/signals'
import { isOnline } from '../common/connectivity'
import { Homescreen } from '../common/routes'
import { onCommit } from '../core_service/database'
import { tablesOnScreen } from '../core_service/live'
import { appLink } from '../phone/app_script'
import { midnight } from '../runtime/dates'
import { keep } from '../runtime/keep'
import { isHere, isMenuOpen } from './frame_state'
import { type LastPicture, pictureMark, styleMark } from './last_picture'

/** What lies over the screen is no part of the next start. */
const isAtRest = () => isHere(Homescreen) && isOnline.value && !isMenuOpen.value && !document.querySelector('dialog')

/** What stands in lists and side by side; only what is in view belongs to the picture. */
const entries = '.list > *, .carousel-strip > *'

/** What only a running app knows: the logos that it has read, and how much is in the basket. */
const known = '[src^="blob:"], .bottom-bar-count'

const aMinute = 60_000

function takePicture(): void {
  const app = document.getElementById('app')
  if (!app || !isAtRest()) return
  // In a document of its own, no copy of an image is loaded.
  const copy = document.implementation.createHTMLDocument().importNode(app, true)
  const copies = copy.querySelectorAll(entries)
  for (const [index, entry] of app.querySelectorAll(entries).entries()) {
    const { top, left, right } = entry.getBoundingClientRect()
    if (top + scrollY > innerHeight) copies[index]?.remove()
    else if (right <= 0 || left >= innerWidth) copies[index]?.replaceChildren()
  }
  for (const part of copy.querySelectorAll(known)) part.remove()
  for (const element of copy.querySelectorAll('[style]')) {
    element.setAttribute(styleMark, element.getAttribute('style') ?? '')
    element.removeAttribute('style')
  }
  const picture: LastPicture = {
    tables: tablesOnScreen(),
    app: document.querySelector<HTMLLinkElement>(appLink)?.href ?? '',
    language: document.documentElement.lang,
    until: app.querySelector('.red-field.live') ? Date.now() + aMinute : midnight(new Date(), 1).getTime(),
    html: copy.innerHTML,
  }
  keep(pictureMark, JSON.stringify(picture))
}

/** Keeps a picture of the home screen once it stands, and again after each change. */
export function takePictures(): void {
  let timer: ReturnType<typeof setTimeout>
  const soon = () => {
    clearTimeout(timer)
    timer = setTimeout(takePicture, 300)
  }
  effect(() => {
    if (isHere(Homescreen)) soon()
  })
  onCommit(soon)
}
