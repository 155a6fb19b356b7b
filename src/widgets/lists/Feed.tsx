import './Feed.css'
import type { ComponentChildren } from 'preact'
import { useRef } from 'preact/hooks'
import type { Endless } from '../../common/use_endless'
import { noted } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { useStanding } from '../frame/use_standing'
import { List } from './List'
import { Incomplete, NotLoaded } from './NotLoaded'
import { Placeholder } from './Placeholder'
import { ScrollEnd } from './ScrollEnd'
import { useKeptPlace } from './use_kept_place'

interface FeedProps<T> {
  readonly of: Endless<T>
  /** Draws one entry; give it a `key`. */
  readonly children: (row: T, position: number) => ComponentChildren
}

/** More rows than a screen shows; those below it are drawn once the screen stands. */
const inView = 8
/** No row is lower than this, in pixels: whoever comes back to a place further down finds the rows above it, too. */
const lowest = 64

/** A list that goes on as the person scrolls. */
export function Feed<T>({ of: { live, length, end, onEnd, again }, children }: FeedProps<T>) {
  const hasFailed = end === 'failed'
  const isEmpty = live.rows.length === 0
  const isWhole = useStanding()
  const first = inView + Math.ceil(noted('scroll', 0) / lowest)
  const frame = useRef<HTMLDivElement>(null)
  useKeptPlace(frame, live.rows)
  return (
    <div ref={frame} class="feed">
      {isEmpty && end !== 'over' && !hasFailed ? (
        <Placeholder rows={4} height={72} />
      ) : (
        <List
          of={isWhole ? live : { ...live, rows: live.rows.slice(0, first) }}
          empty={hasFailed ? <NotLoaded onAgain={again} /> : t('CONTENT-1-1', 'Sem conteúdo disponível')}
        >
          {children}
        </List>
      )}
      {/* What comes and goes here has a place of its own: beside the list, each change would restyle all rows. */}
      <div>
        {!isEmpty && end === 'asking' && <Placeholder height={72} />}
        {!isEmpty && hasFailed && <Incomplete onAgain={again} />}
        {isWhole && (
          <ScrollEnd
            key={`${length} ${end}`}
            ahead={end === 'held' ? 600 : 1200}
            hasFailed={hasFailed}
            onReach={onEnd}
          />
        )}
      </div>
    </div>
  )
}
