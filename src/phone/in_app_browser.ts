/** Web pages in a window above the app, with a bar of its own: back, forward, reload, and the crest, which closes it. */
import { h, render } from 'preact'
import { tell } from '../runtime/messages'
import { markScreen } from '../runtime/router'
import { t } from '../runtime/texts'
import { plugin } from './bridge'
import { loadPart } from './lost_files'
import type { BrowserEvents } from './PageWindow'

export interface BrowserWindow {
  close(): void
}

export const tapAgain = () => t('BROWSER-1-8', 'Toca outra vez para abrir a página.')

let opened: BrowserWindow | undefined

function openWindow(address: string, events: BrowserEvents): BrowserWindow {
  const place = document.body.appendChild(document.createElement('div'))
  let isClosed = false
  const close = () => {
    isClosed = true
    render(null, place)
    place.remove()
  }
  const onClose = () => {
    close()
    events.onClose?.()
  }
  const isStillHere = markScreen()
  loadPart(() => import('./PageWindow')).then(
    ({ PageWindow }) => {
      if (!isStillHere()) close()
      if (!isClosed) render(h(PageWindow, { ...events, address, onClose }), place)
    },
    error => events.onError?.(String(error)),
  )
  return { close }
}

/** Pages of other sites can't be followed from inside a page, and most refuse to be shown in one. */
function openTab(address: string): BrowserWindow {
  // Browsers open one only soon after a tap, and the club may have taken longer to tell the address.
  if (navigator.userActivation?.isActive === false) tell(tapAgain())
  else window.open(address, '_blank', 'noopener')
  return { close: () => {} }
}

export const inAppBrowser = plugin('inAppBrowser', {
  /** Opens an http or https address; a window that is still open gives way. */
  open(address: string, events: BrowserEvents = {}): BrowserWindow {
    opened?.close()
    opened = new URL(address).origin === location.origin ? openWindow(address, events) : openTab(address)
    return opened
  },
})
