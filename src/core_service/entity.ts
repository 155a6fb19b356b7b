/**
 * A local table is described once, as data:
 *
 *   export const POP = entity('POP', { Id: key(), Title: text(), BodyId: reference(), IsIntro: boolean() })
 *   export type POPRec = RecordOf<typeof POP>
 *
 * From the description follow the record's type and blank record, the table's declaration, its
 * statements, and how a value is stored and read. `POP.Title` names the column in a query.
 */
import { dayText, instantText, parseDate, parseInstant } from '../runtime/dates'
import { type Attribute, type Attributes, longInteger, type RecordOf, type Shape, text } from '../runtime/record'

/** What SQLite stores and what a statement binds. */
export type Stored = null | number | string | Uint8Array

interface Column<T> extends Attribute<T> {
  readonly role?: 'key' | 'reference' | 'referenceKey'
  /** The value is encrypted in the database file. */
  readonly isSecret?: boolean
  /** The value stays in the database: what screens remember beside it, a browser may not really delete. */
  readonly isPersonal?: boolean
}

type Columns = Readonly<Record<string, Column<unknown>>>

/** Names a column inside `sql`. */
export class ColumnName {
  constructor(
    readonly table: string,
    readonly column: string,
    /** What the query's text calls the table. */
    readonly alias = table,
  ) {}
}

export interface Table<A extends Attributes = Attributes, Name extends string = string> extends Shape<A> {
  readonly name: Name
  readonly table: string
}

export type Entity<A extends Attributes, Name extends string> = Table<A, Name> & {
  readonly [Column in keyof A]: ColumnName
}

/** A number that the table assigns when a record is saved with 0, and never assigns again. */
export const key = (): Column<number> => ({ ...longInteger(), role: 'key' })

/** A text that the writer supplies: a server's id, a phone number, an address. */
export const textKey = (length = 255): Column<string> => ({ ...text(length), role: 'key' })

/** Holds the key of a row of another table; 0 and the empty text mean "none" and are stored as NULL. */
export function reference(): Column<number>
export function reference<T>(key: Attribute<T>): Column<T>
export function reference(key: Attribute<unknown> = longInteger()): Column<unknown> {
  return { ...key, role: 'reference' }
}

/** A key that is itself the key of another table's row; unlike other text keys it can't be empty. */
export const referenceKey = (length = 255): Column<string> => ({ ...text(length), role: 'referenceKey' })

/** A text that must not be readable in the database file. */
export const secret = (length = 4000): Column<string> => ({ ...text(length), isSecret: true })

/** Something about a person that no screen needs before the database is open. */
export const personal = <T>(attribute: Attribute<T>): Column<T> => ({ ...attribute, isPersonal: true })

/** Describes a table. Its name in the database is made from the entity's name unless `word` is given. */
export function entity<const Name extends string, const A extends Attributes>(
  name: Name,
  attributes: A,
  word: string = name,
): Entity<A, Name> {
  const table = `OSUSR_IOM_${word}`
  const columns = Object.keys(attributes).map(column => [column, new ColumnName(table, column)])
  return { ...Object.fromEntries(columns), name, table, attributes }
}

/** SQLite takes numbers, texts and bytes; this is the one place that knows which value becomes which. */
export function toStored(column: Column<unknown>, value: unknown): Stored {
  if (column.role?.startsWith('reference') && (value === 0 || value === '')) return null
  if (column.type === 'boolean') return value ? 1 : 0
  if (column.type === 'decimal' || column.type === 'currency') return Math.round((value as number) * 1e5) / 1e5
  if (column.type === 'date') return dayText(value as Date)
  if (column.type === 'dateTime') return instantText(value as Date)
  return value as Stored
}

function fromStored(column: Column<unknown>, stored: Stored | undefined): unknown {
  if (stored === null || stored === undefined) return column.blank()
  if (column.type === 'boolean') return stored !== 0
  if (column.type === 'date') return parseDate(String(stored))
  if (column.type === 'dateTime') return parseInstant(String(stored))
  return stored
}

/** Reads the columns of one entity out of a row, beginning at a position. */
export function readRecord<E extends Shape>(of: E, row: readonly Stored[], from = 0): RecordOf<E> {
  const record: Record<string, unknown> = {}
  let position = from
  // Asking for names and columns at once takes several times as long, and a screen waits for hundreds of records.
  for (const name of Object.keys(of.attributes)) {
    record[name] = fromStored(of.attributes[name] as Column<unknown>, row[position++])
  }
  return record as RecordOf<E>
}

const quoted = (name: string) => `"${name}"`
const listed = (names: string[]) => names.map(quoted).join(', ')
export const columnsOf = (of: Shape): [string, Column<unknown>][] => Object.entries(of.attributes as Columns)

const declaredType = {
  text: 'TEXT',
  integer: 'INTEGER',
  longInteger: 'BIGINT',
  decimal: 'DECIMAL(15,5)',
  currency: 'DECIMAL(15,5)',
  boolean: 'BOOLEAN',
  date: 'DATE',
  dateTime: 'DATETIME',
  binary: 'BLOB',
  record: 'TEXT',
  list: 'TEXT',
}

function declaration(column: Column<unknown>): string {
  const isKey = column.role === 'key' || column.role === 'referenceKey'
  if (isKey && column.type === 'longInteger') return 'INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL'
  const type = column.type === 'text' ? `TEXT(${column.length})` : declaredType[column.type]
  if (isKey) return `${type} PRIMARY KEY NOT NULL`
  const initial = column.type === 'binary' ? null : toStored(column, column.blank())
  if (initial === null) return `${type} DEFAULT NULL`
  return `${type} DEFAULT ${typeof initial === 'string' ? `'${initial.replaceAll("'", "''")}'` : initial}`
}

/** The statements of a table. */
export const statements = {
  createTable: (of: Table) =>
    `CREATE TABLE "MAIN".${quoted(of.table)} (${columnsOf(of)
      .map(([name, column]) => `${quoted(name)} ${declaration(column)}`)
      .join(', ')})`,
  addColumn: (of: Table, name: string) =>
    `ALTER TABLE "MAIN".${quoted(of.table)} ADD ${quoted(name)} ${declaration(of.attributes[name] as Column<unknown>)}`,
  insert: (of: Table) => {
    const names = Object.keys(of.attributes)
    return `INSERT INTO ${quoted(of.table)} (${listed(names)}) VALUES (${names.map(() => '?').join(', ')})`
  },
  upsert: (of: Table, records = 1) => {
    const another = `,(${Object.keys(of.attributes)
      .map(() => '?')
      .join(',')})`
    return statements.insert(of).replace('INSERT', 'INSERT OR REPLACE') + another.repeat(records - 1)
  },
  /** Makes universal time of an instant that was stored in the phone's own. */
  toUniversalTime: (of: Table, name: string) =>
    `UPDATE ${quoted(of.table)} SET ${quoted(name)} = datetime(${quoted(name)}, 'utc') WHERE ${quoted(name)} > '1900-01-02'`,
  delete: (of: Table) => `DELETE FROM ${quoted(of.table)} WHERE "Id" = ?`,
  deleteAll: (of: Table) => `DELETE FROM ${quoted(of.table)}`,
}
