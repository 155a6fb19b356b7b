import { useEffect, useRef } from 'preact/hooks'
import { t } from '../runtime/texts'

export interface Step {
  readonly address: string
  /** What a form on the page before has sent. */
  readonly form?: FormData | null
}

/** Sends a form's entries into the frame of this name. */
function submit(entries: FormData, action: string, target: string): void {
  const form = Object.assign(document.createElement('form'), { method: 'post', action, target })
  for (const [name, value] of entries) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value: String(value) }))
  }
  document.body.append(form)
  form.submit()
  form.remove()
}

/** A page that has not come by then will hardly come any more. */
const patience = 20_000

interface PageProps extends Step {
  readonly onFail: (message: string) => void
  readonly onStart: (address: string) => void
  readonly onStop: (address: string) => void
  readonly onStep: (step: Step) => void
}

/**
 * One page in a frame of its own. In a frame that went on to the next page, each step would lie in the
 * history of the whole app, where the back key finds it long after the window was closed.
 */
export function Page({ address, form, onFail, onStart, onStop, onStep }: PageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const late = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    onStart(address)
    if (form) submit(form, address, 'page')
    else if (frame.current) frame.current.src = address
    late.current = setTimeout(() => onFail(`${address} did not answer`), patience)
    return () => clearTimeout(late.current)
  }, [])

  function arrive({ contentDocument: document }: HTMLIFrameElement) {
    if (document?.URL === 'about:blank') return
    clearTimeout(late.current)
    // The browser keeps its own error page to itself.
    if (!document) return onFail(`${address} did not load`)
    if (document.URL !== address) onStart(document.URL)
    onStop(document.URL)
    // Not every browser tells where a frame is about to go, so its links and forms are asked.
    document.addEventListener('click', event => {
      const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]')
      if (!link || link.getAttribute('href')?.startsWith('#')) return
      event.preventDefault()
      onStep({ address: link.href })
    })
    document.addEventListener('submit', event => {
      event.preventDefault()
      const form = event.target as HTMLFormElement
      const entries = new FormData(form, event.submitter)
      if (form.method === 'post') return onStep({ address: form.action, form: entries })
      const address = new URL(form.action)
      address.search = new URLSearchParams([...entries].map(([name, value]) => [name, String(value)])).toString()
      onStep({ address: address.href })
    })
  }

  return (
    <iframe
      ref={frame}
      name="page"
      title={t('BROWSER-1-1', 'Página na Internet')}
      onLoad={event => arrive(event.currentTarget)}
    />
  )
}
