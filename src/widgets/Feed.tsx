import './Feed.css'
import type { ComponentChildren } from 'preact'
import { useEffect, useRef } from 'preact/hooks'
import type { Endless } from '../common/use_endless'
import { t } from '../runtime/texts'
import { List } from './List'
import { NotLoaded } from './NotLoaded'
import { Placeholder } from './Placeholder'

/** How far below the screen the next rows are fetched, so that nobody waits for them. */
const ahead = '1200px'

interface ScrollEndProps {
  /** The last try failed: the next one begins when the person comes to the very end once more. */
  readonly hasFailed: boolean
  readonly onReach: () => void
}

/** Tells when the person comes near the place where it stands. */
function ScrollEnd({ hasFailed, onReach }: ScrollEndProps) {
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
      { rootMargin: hasFailed ? '0px' : ahead },
    )
    if (place.current) observer.observe(place.current)
    return () => observer.disconnect()
  }, [])
  return <div ref={place} />
}

interface FeedProps<T> {
  readonly of: Endless<T>
  /** Draws one entry; give it a `key`. */
  readonly children: (row: T) => ComponentChildren
}

/** A list that goes on as the person scrolls. */
export function Feed<T>({ of: { live, length, end, onEnd, again }, children }: FeedProps<T>) {
  const hasFailed = end === 'failed'
  const isEmpty = live.rows.length === 0
  return (
    <div class="feed">
      {isEmpty && end !== 'over' && !hasFailed ? (
        <Placeholder rows={4} height={72} />
      ) : (
        <List of={live} empty={hasFailed ? <NotLoaded onAgain={again} /> : t('CONTENT-1-1', 'Sem conteúdo disponível')}>
          {children}
        </List>
      )}
      {/* What comes and goes here has a place of its own: beside the list, each change would restyle all rows. */}
      <div>
        {!isEmpty && end === 'asking' && <Placeholder height={72} />}
        <ScrollEnd key={`${length} ${end}`} hasFailed={hasFailed} onReach={onEnd} />
      </div>
    </div>
  )
}
