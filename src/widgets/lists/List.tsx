import './List.css'
import type { ComponentChildren } from 'preact'
import type { Refreshed } from '../../common/use_sync'
import type { Live } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Empty } from './Empty'
import { Incomplete } from './NotLoaded'
import { Pending } from './Pending'
import { Placeholder } from './Placeholder'

interface ListProps<T> {
  readonly of: Live<T>
  /** What brings the rows from the club. A list that only the phone knows has none. */
  readonly refresh?: Refreshed
  /** What a person reads when there is nothing: a text, or an `Empty` with what to do next. */
  readonly empty: ComponentChildren
  /** The height of a row that is still to come, in pixels. */
  readonly height?: number
  /** Draws one row; give it a `key`. */
  readonly children: (row: T, position: number) => ComponentChildren
}

/** The rows of a live query: there, still coming, not come, incomplete or none. */
export function List<T>({ of: { state, rows }, refresh, empty, height, children }: ListProps<T>) {
  if (state === 'waiting') return <Placeholder rows={4} {...(height && { height })} />
  if (state === 'failed') return <Empty title={t('WIDGETS-LIST-FAILED', 'Não foi possível mostrar a lista.')} />
  if (rows.length === 0) {
    if (refresh && (!refresh.isOver || refresh.hasFailed)) {
      return <Pending refresh={refresh} rows={4} {...(height && { height })} />
    }
    return typeof empty === 'string' ? <Empty title={empty} /> : empty
  }
  return (
    <>
      <div class="list">{rows.map(children)}</div>
      {refresh?.hasFailed && <Incomplete onAgain={refresh.again} />}
    </>
  )
}
