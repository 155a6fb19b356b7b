/**
 * The operations that change a local table, reading, and transactions. A change becomes visible
 * when it is committed; then every live query that reads the table runs again.
 *
 * Each save outside a transaction is written to the phone's storage by itself: many of them take about
 * 20 times as long as the same ones in a `transaction`, or together by `saveAll`.
 */
import { type Attribute, blank, type RecordOf } from '../runtime/record'
import { columnsOf, type Stored, statements, type Table, toStored } from './entity'
import { OUTDATED } from './outdated'
import { type Query, select, sql } from './query'
import type { Result, Statement } from './sqlite'

export interface Connection {
  run(work: readonly Statement[]): Promise<readonly Result[]>
  /** Keeps the values of secret columns unreadable in the database file. */
  encrypt(text: string): Promise<string>
  decrypt(text: string): Promise<string>
}

export type KeyOf<T extends Table> = T['attributes'] extends { readonly Id: Attribute<infer K extends string | number> }
  ? K
  : never

/** SQLite binds at most this many values in one statement. */
const mostValues = 32_766
/** A transaction keeps everybody else waiting. It may be long, but one that does nothing meanwhile is broken off. */
const longestStandstill = 5_000

let connected = (_: Connection) => {}
let isConnected = false
const nextConnection = () =>
  new Promise<Connection>(resolve => {
    connected = resolve
  })
let connection = nextConnection()
let openTransaction: Promise<unknown> | undefined

/** Connects the operations with a database; until then they wait. Without one they wait for the next. */
export function connectDatabase(to: Connection | undefined): void {
  if (to) connected(to)
  else if (isConnected) connection = nextConnection()
  isConnected = to !== undefined
}

type Listener = (tables: ReadonlySet<string>) => void
const listeners = new Set<Listener>()

/** Tells about the tables of every committed change; answers how to stop that. */
export function onCommit(listener: Listener): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

const committed: Listener = tables => {
  for (const listener of listeners) listener(tables)
}

type RunOn = (work: readonly Statement[], changed?: Table) => Promise<readonly Result[]>

function operations(run: RunOn) {
  /** What is stored of a record, its secrets still in clear. */
  function valuesOf<T extends Table>(table: T, record: RecordOf<T>): Stored[] {
    return columnsOf(table).map(([name, column]) => {
      const isNewKey = column.role === 'key' && record[name] === 0
      return isNewKey ? null : toStored(column, record[name])
    })
  }

  async function encryptSecrets(table: Table, rows: readonly Stored[][]): Promise<void> {
    const secrets = columnsOf(table).flatMap(([, { isSecret }], index) => (isSecret ? [index] : []))
    if (secrets.length === 0) return
    const { encrypt } = await connection
    for (const row of rows) {
      for (const index of secrets) if (row[index]) row[index] = await encrypt(String(row[index]))
    }
  }

  async function write<T extends Table>(statement: string, table: T, record: RecordOf<T>): Promise<KeyOf<T>> {
    const { Id } = record
    const values = valuesOf(table, record)
    await encryptSecrets(table, [values])
    const [result] = await run([{ sql: statement, values }], table)
    return (Id === 0 ? result?.lastId : Id) as KeyOf<T>
  }

  async function find<T>(query: Query<T>): Promise<T[]> {
    const rows = await rowsOf(query)
    return rows.map(query.read)
  }

  async function rowsOf(query: Query<unknown>): Promise<Stored[][]> {
    const [result] = await run([{ sql: query.text, values: query.values }])
    const rows = result?.rows ?? []
    if (query.secrets.length) {
      const { decrypt } = await connection
      for (const row of rows) for (const index of query.secrets) row[index] = await decrypt(String(row[index] ?? ''))
    }
    return rows
  }

  /** The rows are taken over before anything is waited for: the caller may change its list afterwards. */
  async function upserts(table: Table, rows: readonly Stored[][]): Promise<Statement[]> {
    await encryptSecrets(table, rows)
    const atOnce = Math.floor(mostValues / columnsOf(table).length)
    const work: Statement[] = []
    for (let from = 0; from < rows.length; from += atOnce) {
      const some = rows.slice(from, from + atOnce)
      work.push({ sql: statements.upsert(table, some.length), values: some.flat() })
    }
    return work
  }

  return {
    /** Adds a record whose key is 0 as a new row; any other replaces the row of its key whole. Answers the key. */
    save: <T extends Table>(table: T, record: RecordOf<T>) => write(statements.upsert(table), table, record),

    /** Saves a list, all of it or nothing. */
    async saveAll<T extends Table>(table: T, records: readonly RecordOf<T>[]): Promise<void> {
      const work = await upserts(
        table,
        records.map(record => valuesOf(table, record)),
      )
      if (work.length) await run(work, table)
    },

    /** Puts a list in the place of all rows of a table. The rows that it holds already change nothing and redraw nothing. */
    async replaceAll<T extends Table>(table: T, records: readonly RecordOf<T>[]): Promise<void> {
      const rows = records.map(record => valuesOf(table, record))
      const held = await rowsOf(select(table, sql`order by rowid`))
      // The key comes first, and a new row has none yet.
      const isHeld = (row: readonly Stored[], place: number) =>
        row.every((value, column) => value === held[place]?.[column] || (column === 0 && value === null))
      if (rows.length !== held.length || !rows.every(isHeld)) {
        await run([{ sql: statements.deleteAll(table) }, ...(await upserts(table, rows))], table)
      }
      await run([{ sql: statements.delete(OUTDATED), values: [table.table] }])
    },

    /** Adds a row; a key that another row has is an error. */
    create: <T extends Table>(table: T, record: RecordOf<T>) => write(statements.insert(table), table, record),

    async remove<T extends Table>(table: T, key: KeyOf<T>): Promise<void> {
      await run([{ sql: statements.delete(table), values: [key] }], table)
    },

    async removeAll(table: Table): Promise<void> {
      await run([{ sql: statements.deleteAll(table) }], table)
    },

    /** Removes the rows for which a condition holds. Where there is none, nothing has changed. */
    async removeWhere(table: Table, condition: ReturnType<typeof sql>): Promise<void> {
      const { text, values } = sql`from ${table} where ${condition}`
      const [held] = await run([{ sql: `select 1 ${text} limit 1`, values }])
      if (held?.rows.length) await run([{ sql: `delete ${text}`, values }], table)
    },

    find,

    /**
     * What the device holds, for a question that asks only for what is new. After a table has got a column that is nothing,
     * until `replaceAll` has brought all rows anew.
     */
    async findComplete<T>(query: Query<T>): Promise<T[]> {
      const outdated = await find(select(OUTDATED, sql`where ${OUTDATED.Id} in ${query.tables}`))
      return outdated.length === 0 ? find(query) : []
    },

    /** The stored values of a query's rows, which `query.read` turns into records. */
    rowsOf,

    /** The first row of a table, or of the rows that `rest` leaves; a blank record if there is none. */
    async first<T extends Table>(table: T, rest = sql``): Promise<RecordOf<T>> {
      const [found] = await find(select(table, sql`${rest} limit 1`))
      return found ?? blank(table)
    },
  }
}

export type Database = ReturnType<typeof operations>

const database = operations(async (work, changed) => {
  const { run } = await connection
  while (openTransaction) await openTransaction
  const results = await run(work)
  if (changed) committed(new Set([changed.table]))
  return results
})

export const { save, saveAll, replaceAll, create, remove, removeAll, find, findComplete, rowsOf, first } = database

/** Watches over a transaction: `found` fails when none of its statements has run for a while. */
function standstill() {
  let running = 0
  let timer: ReturnType<typeof setTimeout>
  let breakOff = () => {}
  const found = new Promise<never>((_, reject) => {
    breakOff = () => reject(new Error('A transaction stood still'))
  })
  async function during<T>(statements: Promise<T>): Promise<T> {
    running++
    clearTimeout(timer)
    try {
      return await statements
    } finally {
      running--
      if (running === 0) timer = setTimeout(breakOff, longestStandstill)
    }
  }
  return { found, during, end: () => clearTimeout(timer) }
}

/**
 * Runs several operations as one: all of them count, or none. They go through the database that `work`
 * is given; this module's own functions wait until the transaction has ended, and so does every screen.
 * So whatever comes from the club is fetched before it begins.
 */
export async function transaction<T>(work: (database: Database) => Promise<T>): Promise<T> {
  const { run } = await connection
  while (openTransaction) await openTransaction
  let end = () => {}
  openTransaction = new Promise<void>(resolve => {
    end = resolve
  })
  const changed = new Set<string>()
  let isOver = false
  let failure: unknown
  const still = standstill()
  const inside = operations(async (statements, table) => {
    if (isOver) throw failure ?? new Error('The transaction is over')
    if (table) changed.add(table.table)
    try {
      return await still.during(run(statements))
    } catch (error) {
      // SQLite may have ended it already, and whatever ran from now on would count by itself.
      isOver = true
      failure = error
      throw error
    }
  })
  let result: T
  try {
    await still.during(run([{ sql: 'BEGIN IMMEDIATE' }]))
    result = await Promise.race([work(inside), still.found])
    isOver = true
    if (failure) throw failure
    await run([{ sql: 'COMMIT' }])
  } catch (error) {
    isOver = true
    // SQLite has already rolled back after some errors, a full disk among them.
    await run([{ sql: 'ROLLBACK' }]).catch(() => {})
    throw error
  } finally {
    still.end()
    openTransaction = undefined
    end()
  }
  committed(changed)
  return result
}

/** Changes some columns of the one row that `SETTING`, `TOKEN` or `SERVER` holds, and leaves the others as they are. */
export const change = <T extends Table>(table: T, changes: Partial<RecordOf<T>>): Promise<void> =>
  transaction(async database => {
    await database.save(table, { ...(await database.first(table)), ...changes })
  })
