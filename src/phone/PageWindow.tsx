import './PageWindow.css'
import back from '@tabler/icons/outline/chevron-left.svg?raw'
import forward from '@tabler/icons/outline/chevron-right.svg?raw'
import reload from '@tabler/icons/outline/refresh.svg?raw'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { t } from '../runtime/texts'
import type { BrowserEvents } from './in_app_browser'

interface PageWindowProps extends BrowserEvents {
  readonly address: string
  readonly onClose: () => void
}

/** A window for pages of the app's own site, whose way through the site the app can follow. */
export function PageWindow({ address, onLoadStart, onLoadStop, onClose }: PageWindowProps) {
  const dialog = useRef<HTMLDialogElement>(null)
  const frame = useRef<HTMLIFrameElement>(null)
  const told = useRef('')
  useLayoutEffect(() => dialog.current?.showModal(), [])

  const start = (next: string) => {
    told.current = next
    onLoadStart?.(next)
  }
  const page = () => frame.current?.contentWindow

  function arrive(): void {
    const shown = page()
    if (!shown) return
    const { href } = shown.location
    if (href !== told.current) start(href)
    onLoadStop?.(href)
    shown.navigation.addEventListener('navigate', ({ destination }) => start(destination.url))
  }

  return (
    <dialog ref={dialog} class="page-window" aria-label={t('BROWSER-1-1', 'Página na Internet')} onClose={onClose}>
      <div class="page-window-bar">
        <button
          type="button"
          aria-label={t('BROWSER-1-2', 'Página anterior')}
          onClick={() => page()?.navigation.canGoBack && page()?.navigation.back()}
          dangerouslySetInnerHTML={{ __html: back }}
        />
        <button
          type="button"
          aria-label={t('BROWSER-1-3', 'Página seguinte')}
          onClick={() => page()?.navigation.canGoForward && page()?.navigation.forward()}
          dangerouslySetInnerHTML={{ __html: forward }}
        />
        <button
          type="button"
          aria-label={t('BROWSER-1-4', 'Recarregar a página')}
          onClick={() => page()?.location.reload()}
          dangerouslySetInnerHTML={{ __html: reload }}
        />
        <button
          type="button"
          class="page-window-close"
          aria-label={t('BROWSER-1-5', 'Fechar e voltar à aplicação')}
          onClick={onClose}
        >
          <svg viewBox="8 8 50 42" height="34" aria-hidden="true">
            <circle cx="29" cy="29" r="15" fill="none" stroke="#fff" stroke-width="10" />
            <path fill="#ddd01c" d="M29 29l27 13-10 16z" />
          </svg>
        </button>
      </div>
      <iframe ref={frame} src={address} title={t('BROWSER-1-1', 'Página na Internet')} onLoad={arrive} />
    </dialog>
  )
}
