import { useEffect, useState } from 'preact/hooks'
import { untilStanding } from '../runtime/router'

/**
 * False while the screen is drawn and moves in; then true. What is not in view yet can wait for it, so that the screen
 * comes sooner. `isAtOnce`: nothing can wait.
 */
export function useStanding(isAtOnce = false): boolean {
  const [isStanding, setStanding] = useState(isAtOnce)
  useEffect(() => {
    untilStanding().then(() => setStanding(true))
  }, [])
  return isStanding
}
