import { useEffect, useState } from 'preact/hooks'
import { untilDrawn } from '../../common/until_drawn'
import { untilStanding } from '../../runtime/motion'

/**
 * False while the screen is drawn and moves in; then true. What is not in view yet can wait for it, so that the screen
 * comes sooner.
 */
export function useStanding(): boolean {
  const [isStanding, setStanding] = useState(false)
  useEffect(() => {
    untilStanding()
      .then(untilDrawn)
      .then(() => setStanding(true))
  }, [])
  return isStanding
}
