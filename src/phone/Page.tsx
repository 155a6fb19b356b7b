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

/** A server that fails may send an empty page, or one that only its engineers understand. iPhones don't tell its status. */
function isFailure({ body, defaultView }: Document): boolean {
  const [page] = (defaultView?.performance.getEntriesByType('navigation') ?? []) as PerformanceNavigationTiming[]
  return (page?.responseStatus ?? 0) >= 500 || body.childNodes.length === 0
}

/** A page that does not show by then will hardly come any more. */
const patience = 20_000

const isPainted = ({ performance }: Window) => performance.getEntriesByName('first-contentful-paint').length > 0

/**
 * Whether a person sees something of the page, although it may still wait for its typeface. It stays white while its
 * styles are missing. A browser that does not even tell that the app was painted is not asked about the page.
 */
const isShown = ({ defaultView }: Document) => !isPainted(window) || (defaultView !== null && isPainted(defaultView))

interface PageProps extends Step {
  /** The person was on the page before, and goes on in this one. */
  readonly hasFocus: boolean
  readonly onFail: (message: string) => void
  readonly onStart: (address: string) => void
  readonly onStop: (address: string) => void
  readonly onStep: (step: Step) => void
}

/**
 * One page in a frame of its own. In a frame that went on to the next page, each step would lie in the
 * history of the whole app, where the back key finds it long after the window was closed.
 */
export function Page({ address, form, hasFocus, onFail, onStart, onStop, onStep }: PageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const late = useRef<ReturnType<typeof setTimeout>>(undefined)
  const taken = useRef<Document>(undefined)

  /** Follows what is done on the page. Answers whether there is one. */
  function takeOver({ contentDocument: document }: HTMLIFrameElement): boolean {
    if (document?.URL === 'about:blank') return false
    if (!document || document === taken.current) return true
    taken.current = document
    if (document.URL !== address) onStart(document.URL)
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
    return true
  }

  useEffect(() => {
    onStart(address)
    if (form) submit(form, address, 'page')
    else if (frame.current) frame.current.src = address
    if (hasFocus) frame.current?.focus()
    late.current = setTimeout(() => {
      if (!taken.current || !isShown(taken.current)) onFail(`${address} did not answer`)
    }, patience)
    // Whoever is fast sends a form while the page still waits for its typeface.
    let looking = requestAnimationFrame(function look() {
      if (frame.current && !takeOver(frame.current)) looking = requestAnimationFrame(look)
    })
    return () => {
      clearTimeout(late.current)
      cancelAnimationFrame(looking)
    }
  }, [])

  function arrive(frame: HTMLIFrameElement): void {
    if (!takeOver(frame)) return
    clearTimeout(late.current)
    const { contentDocument: document } = frame
    // The browser keeps its own error page to itself.
    if (document && !isFailure(document)) onStop(document.URL)
    else onFail(`${address} did not load`)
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
