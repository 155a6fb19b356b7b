import { useEffect, useRef } from 'preact/hooks'

interface ScrollEndProps {
  /** In pixels, how far below the screen the next rows are asked for. The club's take a while, the device's own don't. */
  readonly ahead: number
  /** The last try failed: the next one begins when the person comes to the very end once more. */
  readonly hasFailed?: boolean
  readonly onReach: () => void
}

/** Tells when the person comes near the place where it stands. */
export function ScrollEnd({ ahead, hasFailed = false, onReach }: ScrollEndProps) {
  const place = useRef<HTMLDivElement>(null)
  const reach = useRef(onReach)
  reach.current = onReach
  useEffect(() => {
    let isNear = hasFailed
    const observer = new IntersectionObserver(
      changes => {
        const wasNear = isNear
        // A busy phone tells of several changes at once.
        isNear = changes.at(-1)?.isIntersecting ?? false
        if (isNear && !wasNear) reach.current()
      },
      { rootMargin: `${hasFailed ? 0 : ahead}px` },
    )
    if (place.current) observer.observe(place.current)
    return () => observer.disconnect()
  }, [])
  return <div ref={place} />
}
