/**
 * Queries that stay true: a component that reads one is drawn again whenever a committed change
 * touches the tables of the query.
 *
 *   const news = useLive(newsOf(GameId))
 */
import { useSignal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { privateTexts } from '../phone/private_texts'
import { log } from '../runtime/errors'
import { keep, kept } from '../runtime/keep'
import { onCommit, rowsOf } from './database'
import type { Stored } from './entity'
import type { Query } from './query'

export interface Live<T> {
  /** "waiting": the first answer is still to come. */
  readonly state: 'waiting' | 'failed' | 'ready'
  readonly rows: readonly T[]
}

const waiting = { state: 'waiting', rows: [] } as const

const identityOf = (query: Query<unknown>) => JSON.stringify([query.text, query.values])

/** Reads that are under way. Whoever asks for the same rows meanwhile shares the answer, unless something has changed since. */
const reading = new Map<string, Promise<Stored[][]>>()
let changes = 0
onCommit(() => {
  changes++
})

function readRows(query: Query<unknown>): Promise<Stored[][]> {
  const name = `${changes} ${identityOf(query)}`
  const rows = reading.get(name) ?? rowsOf(query)
  reading.set(name, rows)
  const forget = () => reading.delete(name)
  rows.then(forget, forget)
  return rows
}

/** What reads for the screen, each with its tables. */
const readers = new Map<() => void, readonly string[]>()

/** Settles when the queries that run now have answered: what was just written is on the screen then. */
export const allRead = async (): Promise<void> => {
  // What is written meanwhile has them ask once more.
  while (reading.size > 0) await Promise.allSettled(reading.values())
}

/** Calls back with a query's rows, now and after each change of them; answers how to stop that. */
export function watch(query: Query<unknown>, onRows: (rows: Stored[][]) => void, onError: (error: unknown) => void) {
  let latest = 0
  const read = async () => {
    const run = ++latest
    try {
      const rows = await readRows(query)
      if (run === latest) onRows(rows)
    } catch (error) {
      if (run === latest) onError(error)
    }
  }
  const stop = onCommit(changed => {
    if (query.tables.some(table => changed.has(table))) read()
  })
  readers.set(read, query.tables)
  read()
  return () => {
    latest++
    readers.delete(read)
    stop()
  }
}

/** Lets all queries ask once more: another page may have had the database, or it is a new one. */
export function readAgain(): void {
  changes++
  for (const read of readers.keys()) read()
}

/*
 * What a `remembered` query answered last is kept beside the database, where it can be read at once: the next
 * start paints it before the database is open. It goes when one of its tables changes, and comes back
 * with the fresh rows if the query is on the screen.
 */
const prefix = 'remembered:'

/** What `localStorage` has under this prefix goes with its tables, too: here those that the screen was drawn from. */
export const tablesOnScreen = (): string[] => [...new Set([...readers.values()].flat())]

/** More rows than a screen shows at first; a longer list is completed when the database has answered. */
const mostRemembered = 30

interface Memory {
  readonly query: string
  readonly tables: readonly string[]
  /** Under "rows", earlier versions kept instants in the phone's own time. */
  readonly values: Stored[][]
}

function recall(query: Query<unknown>): Stored[][] | undefined {
  const memory = query.rememberedAs && kept<Memory>(prefix + query.rememberedAs, privateTexts)
  return memory && memory.query === identityOf(query) ? memory.values : undefined
}

/** The first rows that a remembered query answered last, without asking the database; none when they may have changed. */
export const rememberedRows = <T>(query: Query<T>): T[] => recall(query)?.map(query.read) ?? []

function remember(query: Query<unknown>, rows: Stored[][]): void {
  if (!query.rememberedAs) return
  const values = rows
    .slice(0, mostRemembered)
    .map(row => row.map((value, index) => (query.personal.includes(index) ? null : value)))
  const memory: Memory = { query: identityOf(query), tables: query.tables, values }
  keep(prefix + query.rememberedAs, JSON.stringify(memory), privateTexts)
}

export function forgetChanged(changed: ReadonlySet<string>): void {
  const places = [
    [privateTexts, privateTexts.names()],
    [localStorage, Object.keys(localStorage)],
  ] as const
  for (const [where, names] of places) {
    for (const name of names.filter(name => name.startsWith(prefix))) {
      const isOutdated = kept<Partial<Memory>>(name, where)?.tables?.some(table => changed.has(table)) ?? true
      if (isOutdated) where.removeItem(name)
    }
  }
}

/** Makes records of rows. A row that is as it was stays the same object, so that nobody draws it again. */
function recordReader<T>() {
  let held = new Map<Stored | undefined, { readonly row: readonly Stored[]; readonly record: T }>()
  return (query: Query<T>, rows: readonly Stored[][]): T[] => {
    const records = rows.map(row => {
      const before = held.get(row[0])
      const isSame = before && row.every((value, index) => value === before.row[index])
      return { row, record: isSame ? before.record : query.read(row) }
    })
    held = new Map(records.map(read => [read.row[0], read]))
    return records.map(({ record }) => record)
  }
}

export function useLive<T>(query: Query<T>): Live<T> {
  const [{ read, start }] = useState(() => {
    const read = recordReader<T>()
    const before = recall(query)
    return { read, start: before ? ({ state: 'ready', rows: read(query, before) } as const) : waiting }
  })
  const live = useSignal<Live<T>>(start)
  const identity = identityOf(query)
  useEffect(
    () =>
      watch(
        query,
        rows => {
          remember(query, rows)
          live.value = { state: 'ready', rows: read(query, rows) }
        },
        error => {
          log('Database.read', error)
          // What shows may be the code that opens the gate.
          live.value = { state: 'failed', rows: live.peek().rows }
        },
      ),
    [identity],
  )
  return live.value
}

/** What several live queries have come to together: one that waits or has failed speaks for all. */
export function stateOfAll(...lives: readonly Live<unknown>[]): Live<unknown>['state'] {
  const states = lives.map(({ state }) => state)
  return states.find(state => state === 'waiting') ?? states.find(state => state === 'failed') ?? 'ready'
}

/** The first row of a live query, or nothing while there is none. */
export const useFirst = <T>(query: Query<T>): T | undefined => useLive(query).rows[0]
