import './Feed.css'
import type { ComponentChildren } from 'preact'
import { useEffect, useRef } from 'preact/hooks'
import { t } from '../runtime/texts'
import { List } from '../widgets/List'
import { Placeholder } from '../widgets/Placeholder'
import type { OlderPages } from './older_pages'

/** How far below the screen the next rows are fetched, so that nobody waits for them. */
const ahead = '1200px'

/** Tells when the person comes near the place where it stands. */
function ScrollEnd({ onReach }: { readonly onReach: () => void }) {
  const place = useRef<HTMLDivElement>(null)
  const reach = useRef(onReach)
  reach.current = onReach
  useEffect(() => {
    // A busy phone tells of several changes at once.
    const observer = new IntersectionObserver(changes => changes.at(-1)?.isIntersecting && reach.current(), {
      rootMargin: ahead,
    })
    if (place.current) observer.observe(place.current)
    return () => observer.disconnect()
  }, [])
  return <div ref={place} />
}

interface FeedProps<T> {
  readonly of: OlderPages<T>
  /** The club has still to answer for the first time, so an empty list is no answer yet. */
  readonly isLoading: boolean
  /** Draws one entry; give it a `key`. */
  readonly children: (row: T) => ComponentChildren
}

/** A list that goes on as the person scrolls. */
export function Feed<T>({ of: { live, isAsking, mark, onEnd }, isLoading, children }: FeedProps<T>) {
  if (live.rows.length === 0 && isLoading) return <Placeholder rows={4} height={72} />
  return (
    <div class="feed">
      <List of={live} empty={t('CONTENT-1-1', 'Sem conteúdo disponível')}>
        {children}
      </List>
      {/* What comes and goes here has a place of its own: beside the list, each change would restyle all rows. */}
      <div>
        {isAsking && <Placeholder height={72} />}
        <ScrollEnd key={mark} onReach={onEnd} />
      </div>
    </div>
  )
}
