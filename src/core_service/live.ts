/**
 * Queries that stay true: a component that reads one is drawn again whenever a committed change
 * touches the tables of the query.
 *
 *   const news = useLive(newsOf(GameId), { remember: 'news' })
 */
import { useSignal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { log } from '../runtime/errors'
import type { Stored } from './entity'
import type { Query } from './query'
import { onCommit, rowsOf } from './store'

export interface Live<T> {
  /** "waiting": the first answer is still to come. */
  readonly state: 'waiting' | 'failed' | 'ready'
  readonly rows: readonly T[]
}

const waiting = { state: 'waiting', rows: [] } as const
const failed = { state: 'failed', rows: [] } as const

/** Calls back with a query's rows, now and after each change of them; answers how to stop that. */
export function watch(query: Query<unknown>, onRows: (rows: Stored[][]) => void, onError: (error: unknown) => void) {
  let latest = 0
  const read = async () => {
    const run = ++latest
    try {
      const rows = await rowsOf(query)
      if (run === latest) onRows(rows)
    } catch (error) {
      if (run === latest) onError(error)
    }
  }
  const stop = onCommit(changed => {
    if (query.tables.some(table => changed.has(table))) read()
  })
  read()
  return () => {
    latest++
    stop()
  }
}

/*
 * What a query answered last is kept beside the database, where it can be read at once: the next
 * start paints it before the database is open. It goes when one of its tables changes, and comes back
 * with the fresh rows if the query is on the screen.
 */
const prefix = 'remembered:'
/** More rows than a screen shows at first; a longer list is completed when the database has answered. */
const remembered = 30

interface Memory {
  readonly query: string
  readonly tables: readonly string[]
  readonly rows: Stored[][]
}

const identityOf = (query: Query<unknown>) => JSON.stringify([query.text, query.values])

function recall(name: string, query: Query<unknown>): Stored[][] | undefined {
  const kept = localStorage.getItem(prefix + name)
  const memory: Memory | undefined = kept ? JSON.parse(kept) : undefined
  return memory?.query === identityOf(query) ? memory.rows : undefined
}

function remember(name: string, query: Query<unknown>, rows: Stored[][]): void {
  const memory: Memory = { query: identityOf(query), tables: query.tables, rows: rows.slice(0, remembered) }
  try {
    localStorage.setItem(prefix + name, JSON.stringify(memory))
  } catch (error) {
    // Without room for it, the next start waits for the database.
    log('Store.remember', error)
  }
}

export function forgetChanged(changed: ReadonlySet<string>): void {
  for (const key of Object.keys(localStorage).filter(key => key.startsWith(prefix))) {
    const { tables }: Memory = JSON.parse(localStorage.getItem(key) ?? '')
    if (tables.some(table => changed.has(table))) localStorage.removeItem(key)
  }
}

interface Options {
  /** A name under which the last rows are kept for the next start; not for rows with pictures in them. */
  readonly remember?: string
}

export function useLive<T>(query: Query<T>, { remember: name }: Options = {}): Live<T> {
  const [before] = useState(() => (name === undefined ? undefined : recall(name, query)))
  const live = useSignal<Live<T>>(before ? { state: 'ready', rows: before.map(query.read) } : waiting)
  const identity = identityOf(query)
  useEffect(
    () =>
      watch(
        query,
        rows => {
          if (name !== undefined) remember(name, query, rows)
          live.value = { state: 'ready', rows: rows.map(query.read) }
        },
        error => {
          log('Store.read', error)
          live.value = failed
        },
      ),
    [identity],
  )
  return live.value
}

/** The first row of a live query, or nothing while there is none. */
export const useFirst = <T>(query: Query<T>, options?: Options): T | undefined => useLive(query, options).rows[0]
