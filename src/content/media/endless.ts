/**
 * A list that goes on for as long as a person scrolls. What the device holds shows at once; meanwhile the
 * club is asked for one page after the other, so that nothing is left out between two of them.
 *
 *   const posts = useEndless(limit => postsOf(filter, limit), Page => LoadSocial({ ...filter, Page }))
 *   <Feed of={posts} isLoading={posts.isLoading}>{post => <FeedEntry … />}</Feed>
 */
import { signal } from '@preact/signals'
import { useEffect, useRef, useState } from 'preact/hooks'
import { CheckOnline, isOnline } from '../../common/connectivity'
import { useLive } from '../../core_service/live'
import type { Query } from '../../core_service/query'
import { guarded } from '../../runtime/errors'
import type { OlderPages } from '../older_pages'

/** How many rows show at first, and how many more at each end of the list; a page from the club is as long. */
const MaxRecords = 20
export const IncrementRecords = 40

/** Asks for a page, counted from 0, and answers whether there was anything on it. */
type AskPage = (page: number) => Promise<boolean>

export function endless(askPage: AskPage) {
  const limit = signal(MaxRecords)
  /** "over": the club has no more, or can't be reached. */
  const state = signal<'asking' | 'more' | 'over'>('asking')
  let pag = -1
  let running: Promise<void> | undefined

  async function askPages(): Promise<void> {
    state.value = 'asking'
    let isMore = true
    while (isMore && (pag + 1) * IncrementRecords < limit.value) {
      isMore = CheckOnline() && (await guarded('Endless.askPages', false, () => askPage(pag + 1)))
      if (isMore) pag++
    }
    state.value = isMore ? 'more' : 'over'
  }

  /** Asks for the pages that the list reaches into and that have not come yet. */
  function ask(): Promise<void> {
    running ??= askPages().finally(() => {
      running = undefined
    })
    return running
  }

  return {
    limit,
    state,
    ask,
    /** The person has come to the end of what shows. */
    more(): void {
      limit.value += IncrementRecords
      ask()
    },
    /** Looks for what is new, from the first page on. */
    async again(): Promise<void> {
      await running
      pag = -1
      await ask()
    },
  }
}

interface Endless<T> extends OlderPages<T> {
  /** Nothing shows yet, and there is still something to ask for. */
  readonly isLoading: boolean
  /** The last row is the end of the list. */
  readonly isOver: boolean
  again(): Promise<void>
}

export function useEndless<T>(query: (limit: number) => Query<T>, askPage: AskPage): Endless<T> {
  const [list] = useState(() => endless(askPage))
  const limit = list.limit.value
  const state = list.state.value
  const live = useLive(query(limit))
  const isConnected = isOnline.value
  useEffect(() => {
    list.ask()
  }, [isConnected])
  // The rows of a grown list take a moment to come from the database; those before them tell nothing of its end.
  const answered = useRef({ live, limit: 0 })
  if (answered.current.live !== live) answered.current = { live, limit }
  const isAnswered = answered.current.limit === limit
  const isFull = live.rows.length >= limit

  const isEmpty = live.rows.length === 0
  useEffect(() => {
    if (!isEmpty || state !== 'more') return
    // What a person filters by may begin on a later page; the one that has just come needs a moment to show.
    const timer = setTimeout(list.more, 100)
    return () => clearTimeout(timer)
  }, [isEmpty, state])

  return {
    live,
    isLoading: isEmpty && state !== 'over',
    isAsking: state === 'asking',
    isOver: isAnswered && !isFull && state === 'over',
    mark: `${limit} ${isAnswered} ${isFull} ${state}`,
    onEnd: () => {
      if (isAnswered && (isFull || state === 'more')) list.more()
    },
    again: list.again,
  }
}
