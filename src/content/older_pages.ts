/**
 * Lists that have their newest item first and go on for as long as a person scrolls. At the end of what
 * shows, more of what the device holds appears at once, and the club is asked for the page that belongs
 * there: so an absence leaves no gap.
 */
import { signal } from '@preact/signals'
import { useState } from 'preact/hooks'
import { CheckOnline } from '../common/connectivity'
import { type Live, useLive } from '../core_service/live'
import type { Query } from '../core_service/query'

export const pageLength = 20

interface Dated {
  readonly LastUpdatedOn: Date
}

type LoadOlder = (than: Date) => Promise<{ readonly IsSucess: boolean; readonly NoDiff: boolean }>

export function olderPages(load: LoadOlder) {
  /** How many rows show. */
  const limit = signal(pageLength)
  const state = signal<'resting' | 'asking' | 'over'>('resting')

  async function onEnd(rows: readonly Dated[]): Promise<void> {
    if (rows.length >= limit.value) limit.value += pageLength
    const last = rows.at(-1)
    if (!last || state.value !== 'resting' || !CheckOnline()) return
    state.value = 'asking'
    const first = await load(last.LastUpdatedOn)
    const isFailed = !first.IsSucess && !first.NoDiff
    // One more try; after that the person has to come to the end again.
    const { NoDiff } = isFailed ? await load(last.LastUpdatedOn) : first
    state.value = NoDiff ? 'over' : 'resting'
  }

  return { limit, state, onEnd }
}

export interface OlderPages<T> {
  readonly live: Live<T>
  readonly isAsking: boolean
  /** Changes when there may be more to show below the last row. */
  readonly mark: string
  onEnd(): void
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
  const live = all.state === 'waiting' ? start : all
  return {
    live,
    isAsking: pages.state.value === 'asking',
    mark: `${limit} ${live.rows.length}`,
    onEnd: () => pages.onEnd(live.rows),
  }
}
