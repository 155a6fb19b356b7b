/** Runs statements on an open SQLite database: the phone's in its worker, and one in memory for tests. */
import start, { type Database, type PreparedStatement } from '@sqlite.org/sqlite-wasm'
import { hash } from '../runtime/hash'
import { columnsOf, type Stored, statements, type Table } from './entity'
import { OUTDATED } from './outdated'

/** SQLite without its own report of every statement that fails: the failure goes to the caller. */
export async function loadSqlite() {
  const sqlite3 = await start()
  sqlite3.config.warn = () => {}
  return sqlite3
}

export interface Statement {
  readonly sql: string
  readonly values?: readonly Stored[]
}

export interface Result {
  readonly rows: Stored[][]
  /** The number that the last insert was given. */
  readonly lastId: number
}

/** Runs statements in order, all or none of them. */
export type Run = (work: readonly Statement[]) => Result[]

const keptStatements = 100

export function sqlite(database: Database): Run {
  // What is deleted must not stay readable in the file: it may be a member who has signed out.
  database.exec('PRAGMA secure_delete = ON')
  // SQLite's own UPPER leaves letters with accents as they are.
  database.createFunction('UPPER', (_, text) => (typeof text === 'string' ? text.toUpperCase() : text), {
    arity: 1,
    deterministic: true,
  })
  const prepared = new Map<string, PreparedStatement>()

  function prepare(sql: string): PreparedStatement {
    const known = prepared.get(sql)
    if (known) return known
    const [oldest] = prepared
    if (oldest && prepared.size >= keptStatements) {
      oldest[1].finalize()
      prepared.delete(oldest[0])
    }
    const statement = database.prepare(sql)
    prepared.set(sql, statement)
    return statement
  }

  function runOne({ sql, values = [] }: Statement): Result {
    const statement = prepare(sql)
    const rows: Stored[][] = []
    try {
      if (values.length) statement.bind(values)
      while (statement.step()) rows.push(statement.get([]) as Stored[])
    } finally {
      statement.reset(true)
    }
    return { rows, lastId: Number(database.selectValue('SELECT last_insert_rowid()')) }
  }

  return work => {
    if (work.length < 2) return work.map(runOne)
    database.exec('SAVEPOINT work')
    try {
      const results = work.map(runOne)
      database.exec('RELEASE work')
      return results
    } catch (error) {
      try {
        database.exec('ROLLBACK TO work; RELEASE work')
      } catch {
        // After some errors, a full disk among them, SQLite has already rolled back. What went wrong is told all the same.
      }
      throw error
    }
  }
}

/**
 * Creates the tables that are missing and adds the columns that existing ones lack, which makes those outdated; nothing is
 * ever dropped. A file whose stamp says that it was prepared for these very tables is taken as it is: comparing it takes
 * longer than opening it.
 */
export function prepareTables(run: Run, described: readonly Table[]): void {
  const tables = [OUTDATED, ...described]
  const stamp = hash(JSON.stringify(tables.map(({ table, attributes }) => [table, attributes]))) || 1
  const [prepared] = run([{ sql: 'PRAGMA user_version' }])
  const before = prepared?.rows[0]?.[0]
  if (before === stamp) return
  const [existing] = run([{ sql: 'SELECT upper(m.name), c.name FROM sqlite_schema m, pragma_table_info(m.name) c' }])
  const present = new Set(existing?.rows.flatMap(([table, column]) => [table, `${table}.${column}`]))
  const missing = tables.flatMap((table): Statement[] => {
    if (!present.has(table.table)) return [{ sql: statements.createTable(table) }]
    const lacking = columnsOf(table).filter(([name]) => !present.has(`${table.table}.${name}`))
    if (lacking.length === 0) return []
    const added = lacking.map(([name]) => ({ sql: statements.addColumn(table, name) }))
    return [...added, { sql: statements.upsert(OUTDATED), values: [table.table] }]
  })
  const instants = tables.flatMap(table =>
    columnsOf(table).flatMap(([name, { type }]) =>
      type === 'dateTime' ? [{ sql: statements.toUniversalTime(table, name) }] : [],
    ),
  )
  // Files without a stamp are from the time when instants were stored in the phone's own time.
  const changes = before === 0 ? [...missing, ...instants] : missing
  run([...changes, { sql: `PRAGMA user_version = ${stamp}` }])
}
