/**
 * Lists that have their newest item first and go on for as long as a person scrolls. At the end of what
 * shows, more of what the device holds appears at once, and the club is asked for the page that belongs
 * there: so an absence leaves no gap.
 */
import { signal } from '@preact/signals'
import { useMemo, useRef, useState } from 'preact/hooks'
import { CheckOnline } from '../common/connectivity'
import { type Live, useLive } from '../core_service/live'
import type { Query } from '../core_service/query'

export const pageLength = 20

interface Dated {
  readonly Id: string
  readonly LastUpdatedOn: Date
}

type LoadOlder = (than: Date) => Promise<{ readonly IsSucess: boolean; readonly NoDiff: boolean }>

export function olderPages(load: LoadOlder) {
  /** How many rows show. */
  const limit = signal(pageLength)
  const state = signal<'resting' | 'asking' | 'over'>('resting')

  /** The date before which the last page came from the club. */
  const answered = signal(0)

  async function onEnd(rows: readonly Dated[]): Promise<void> {
    if (rows.length >= limit.value) limit.value += pageLength
    const than = rows.at(-1)?.LastUpdatedOn
    const isAnswered = than?.getTime() === answered.value
    if (!than || isAnswered || state.value !== 'resting' || !CheckOnline()) return
    state.value = 'asking'
    let answer = await load(than)
    // One more try; after that the person has to come to the end again.
    if (!answer.IsSucess && !answer.NoDiff) answer = await load(than)
    state.value = answer.NoDiff ? 'over' : 'resting'
    if (answer.IsSucess) answered.value = than.getTime()
  }

  return { limit, state, answered, onEnd }
}

export interface OlderPages<T> {
  readonly live: Live<T>
  readonly isAsking: boolean
  /** Changes when there may be more to show below the last row. */
  readonly mark: string
  onEnd(): void
}

const isSame = <T extends object>(one: T, other: T): boolean =>
  Object.entries(one).every(([name, value]) => {
    const beside = other[name as keyof T]
    return value === beside || (value instanceof Date && value.getTime() === (beside as Date).getTime())
  })

/** The rows, of which those that are as they were stay the same objects: they need not be drawn again. */
function useUnchanged<T extends Dated>(rows: readonly T[]): readonly T[] {
  const held = useRef(new Map<string, T>())
  return useMemo(() => {
    const same = rows.map(row => {
      const before = held.current.get(row.Id)
      return before && isSame(row, before) ? before : row
    })
    held.current = new Map(same.map(row => [row.Id, row]))
    return same
  }, [rows])
}

export function useOlderPages<T extends Dated>(
  query: (limit: number) => Query<T>,
  load: LoadOlder,
  remember: string,
): OlderPages<T> {
  const [pages] = useState(() => olderPages(load))
  const limit = pages.limit.value
  // The first page is remembered by itself: the next start begins with it.
  const start = useLive(query(pageLength), { remember })
  const all = useLive(query(limit))
  const { state, rows } = all.state === 'waiting' ? start : all
  const live = { state, rows: useUnchanged(rows) }
  return {
    live,
    isAsking: pages.state.value === 'asking',
    mark: `${limit} ${live.rows.length} ${pages.answered.value}`,
    onEnd: () => pages.onEnd(live.rows),
  }
}
