import { useEffect, useState } from 'preact/hooks'

/** What the phone's keyboard leaves of the page, and how much of its foot it covers, in pixels. */
export function useKeyboard() {
  const [room, setRoom] = useState({ left: innerHeight, covered: 0 })
  useEffect(() => {
    const view = window.visualViewport
    const measure = () => {
      // Who looks at the page through a magnifying glass has no keyboard in the way.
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
