import { useEffect, useState } from 'preact/hooks'

/** How much of the page's foot the phone's keyboard covers, in pixels; the browser tells only what is left. */
export function useKeyboard(): number {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const view = window.visualViewport
    const measure = () => setHeight(view?.scale === 1 ? Math.max(0, innerHeight - view.height - view.offsetTop) : 0)
    view?.addEventListener('resize', measure)
    view?.addEventListener('scroll', measure)
    return () => {
      view?.removeEventListener('resize', measure)
      view?.removeEventListener('scroll', measure)
    }
  }, [])
  return height
}
