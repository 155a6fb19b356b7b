import { useEffect, useState } from 'preact/hooks'
import { Crest } from '../widgets/pictures/Crest'
import { ErrorPage } from './ErrorPage'

/** In milliseconds. On a first visit, a file that has not come by then hangs on its way, and only a new page asks for it anew. */
const patience = 20_000

/** The start: the crest, and its light sweeping once around. */
export function Splash() {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience)
    return () => clearTimeout(timer)
  }, [])
  if (isLate) return <ErrorPage kind="defaultMessage" />
  return (
    <div class="splash">
      <Crest height={120} />
    </div>
  )
}
