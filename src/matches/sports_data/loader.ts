import { AppError } from '../../runtime/errors'

const loading = new WeakMap<HTMLScriptElement, Promise<void>>()

/**
 * Makes sure that one of the provider's scripts is in the page, and answers when it has run. One that is there already
 * serves again if its attributes are the same; one that does not come is taken out, so that the next try asks anew.
 */
export function ensureLoader(address: string, attributes: Readonly<Record<string, string>>): Promise<void> {
  const { href } = new URL(address, location.href)
  const marks = Object.entries(attributes)
  for (const there of document.querySelectorAll('script')) {
    if (there.src !== href) continue
    const loaded = loading.get(there)
    if (loaded && marks.every(([name, value]) => there.getAttribute(name) === value)) return loaded
    there.remove()
  }
  const script = document.createElement('script')
  for (const [name, value] of marks) script.setAttribute(name, value)
  script.async = true
  script.src = href
  const loaded = new Promise<void>((resolve, reject) => {
    script.addEventListener('load', () => resolve())
    script.addEventListener('error', () => {
      script.remove()
      reject(new AppError('communication', `${href} did not come`))
    })
  })
  loading.set(script, loaded)
  document.head.append(script)
  return loaded
}
