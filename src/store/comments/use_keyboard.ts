import { useEffect, useState } from 'preact/hooks'

/** What the phone's keyboard leaves of the page, and how much of its foot it covers, in pixels. */
export function useKeyboard() {
  const [room, setRoom] = useState({ left: innerHeight, covered: 0 })
  useEffect(() => {
    const view = window.visualViewport
    const measure = () => {
      // On a page that is zoomed in, the visible part is small without a keyboard, too.
      if (view?.scale === 1)
        setRoom({ left: view.height, covered: Math.max(0, innerHeight - view.height - view.offsetTop) })
    }
    view?.addEventListener('resize', measure)
    view?.addEventListener('scroll', measure)
    return () => {
      view?.removeEventListener('resize', measure)
      view?.removeEventListener('scroll', measure)
    }
  }, [])
  return room
}
