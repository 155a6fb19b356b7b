import './List.css'
import type { ComponentChildren } from 'preact'
import type { Live } from '../core_service/live'
import { t } from '../runtime/texts'
import { Empty } from './Empty'
import { Placeholder } from './Placeholder'

interface ListProps<T> {
  readonly of: Live<T>
  /** What a person reads when there is nothing: a text, or an `Empty` with what to do next. */
  readonly empty: ComponentChildren
  /** Draws one row; give it a `key`. */
  readonly children: (row: T, position: number) => ComponentChildren
}

/** The rows of a live query, whatever state it is in. */
export function List<T>({ of: { state, rows }, empty, children }: ListProps<T>) {
  if (state === 'waiting') return <Placeholder rows={4} />
  if (state === 'failed') return <Empty title={t('WIDGETS-LIST-FAILED', 'Não foi possível mostrar a lista.')} />
  if (rows.length === 0) return typeof empty === 'string' ? <Empty title={empty} /> : empty
  return <div class="list">{rows.map(children)}</div>
}
