import './MatchStrip.css'
import type { RefObject } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import { STATE } from '../../core_service/tables'
import { type MatchAndCourse, When } from '../MatchField'

/**
 * The height of the header and of the strip below it, and a pixel more: another tab is shown right below them, with the field
 * at their edge, and that still counts as in view.
 */
const covered = 105

interface MatchStripProps extends MatchAndCourse {
  /** The whole field, in whose place the strip stands once that has left the screen. */
  readonly field: RefObject<HTMLDivElement | null>
}

/** How a match stands, for who reads on below. */
export function MatchStrip({ match, course, field }: MatchStripProps) {
  const [isShown, show] = useState(false)
  useEffect(() => {
    const observer = new IntersectionObserver(changes => show(!changes.at(-1)?.isIntersecting), {
      rootMargin: `-${covered}px 0px 0px`,
    })
    if (field.current) observer.observe(field.current)
    return () => observer.disconnect()
  }, [])
  const isLive = course.state === STATE.live
  return (
    <div class={`match-strip edge-to-edge${isLive ? ' match-strip-live' : ''}`} hidden={!isShown} aria-hidden="true">
      {course.score ? (
        <span class="match-strip-score">{course.score.join(' - ')}</span>
      ) : (
        <span>{match.competition}</span>
      )}
      <When match={match} course={course} />
    </div>
  )
}
