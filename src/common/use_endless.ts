import { useEffect, useRef, useState } from 'preact/hooks'
import { type Live, useLive } from '../core_service/live'
import { type Query, remembered } from '../core_service/query'
import { note, noted } from '../runtime/router'
import { type Answer, type AskPage, endless, MaxRecords } from './endless'
import { useSync } from './use_sync'

interface Options {
  /** A name under which the first rows are kept for the next start. */
  readonly remember?: string | undefined
}

export interface Endless<T> {
  readonly live: Live<T>
  readonly length: number
  /** What follows the last row: more that the device holds, or what the club says. */
  readonly end: 'reading' | 'held' | 'asking' | Answer
  onEnd(): void
  again(): Promise<void>
}

/**
 * A list that goes on for as long as a person scrolls. What the device holds shows at once.
 *
 *   const posts = useEndless(limit => postsOf(filter, limit), page => loadPosts(filter, page))
 *   <Feed of={posts}>{post => <FeedEntry key={post.Id} … />}</Feed>
 */
export function useEndless<T>(
  query: (limit: number) => Query<T>,
  askPage: AskPage,
  { remember }: Options = {},
): Endless<T> {
  // Whoever comes back to a place further down finds the list as long as it was.
  const [{ list, refresh }] = useState(() => {
    const length = noted('length', 0)
    const list = endless(askPage, length || MaxRecords)
    let isBack = length > 0
    const refresh = async () => {
      const look = isBack ? list.glance : list.again
      isBack = false
      await look()
      return list.state.value !== 'failed'
    }
    return { list, refresh }
  })
  const { again } = useSync(refresh)
  const limit = list.limit.value
  const state = list.state.value
  useEffect(() => note('length', limit), [limit])
  // These are remembered by themselves: the next start begins with them, however long the list has become.
  const start = useLive(remember ? remembered(remember, query(MaxRecords)) : query(MaxRecords))
  const all = useLive(query(limit))
  const live = all.state === 'waiting' ? start : all
  // The rows of a grown list take a moment to come; those before them tell nothing of its end.
  const read = useRef({ all, limit: 0 })
  if (read.current.all !== all) read.current = { all, limit }
  const isRead = read.current.limit === limit
  const end = !isRead ? 'reading' : live.rows.length >= limit ? 'held' : state
  return {
    live,
    length: limit,
    end,
    again,
    onEnd: () => {
      if (end === 'held' || end === 'more') list.more()
      if (end === 'failed') list.ask()
    },
  }
}
