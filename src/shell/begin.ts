/** The page's first script, as small as can be: what a person saw last stands on the screen before the app runs. */
import { appLink, type LastPicture, pictureMark, styleMark } from './last_picture'

const script = document.querySelector<HTMLLinkElement>(appLink)?.href ?? ''

/** Answers whether there was a picture to show. */
function showLastPicture(): boolean {
  const kept = localStorage.getItem(pictureMark)
  const app = document.getElementById('app')
  if (!kept || !app || !['/', '/QMR/Homescreen'].includes(location.pathname)) return false
  const picture: LastPicture = JSON.parse(kept)
  if (picture.app !== script) return false
  document.documentElement.lang = picture.language
  app.innerHTML = picture.html
  for (const element of app.querySelectorAll<HTMLElement>(`[${styleMark}]`)) {
    element.style.cssText = element.getAttribute(styleMark) ?? ''
  }
  return true
}

const run = () => import(/* @vite-ignore */ script)

let isShown = false
try {
  isShown = showLastPicture()
} finally {
  // The picture is painted first, except on a page that nobody sees.
  if (isShown && document.visibilityState === 'visible') requestAnimationFrame(() => setTimeout(run))
  else run()
}
