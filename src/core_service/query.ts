/**
 * Reading the local tables:
 *
 *   select(POP, sql`where ${POP.IsIntro} = ${true}`)                        // POPRec
 *   select([POP, MESSAGE], sql`left join ${MESSAGE} on …`)                  // { POP: POPRec, MESSAGE: MESSAGERec }
 *   compute({ Unread: integer() }, sql`select count(*) from ${MESSAGE}`)    // { Unread: number }
 *
 * Columns and tables are named by their descriptions; every other value is bound, never pasted.
 */
import { dateTimeText } from '../runtime/dates'
import { type Attributes, type RecordOf, type Shape, shape } from '../runtime/record'
import { ColumnName, columnsOf, readRecord, type Stored, type Table } from './entity'

class Fragment {
  constructor(
    readonly text: string,
    readonly values: readonly Stored[],
    readonly tables: readonly string[],
  ) {}
}

export interface Query<T> extends Fragment {
  read(row: readonly Stored[]): T
  /** The positions of the values that are encrypted in the database. */
  readonly secrets: readonly number[]
}

type Bound = string | number | boolean | Date | readonly (string | number)[]
type Part = Bound | ColumnName | Table | Fragment

function fragmentOf(part: Part): Fragment {
  if (part instanceof Fragment) return part
  if (part instanceof ColumnName) return new Fragment(`"${part.table}"."${part.column}"`, [], [part.table])
  if (part instanceof Date) return new Fragment('?', [dateTimeText(part)], [])
  if (Array.isArray(part)) return new Fragment(`(${part.map(() => '?').join()})`, part, [])
  if (typeof part === 'object') {
    const { table } = part as Table
    return new Fragment(`"${table}"`, [], [table])
  }
  return new Fragment('?', [typeof part === 'boolean' ? Number(part) : part], [])
}

export function sql(texts: TemplateStringsArray, ...parts: Part[]): Fragment {
  const fragments = parts.map(fragmentOf)
  return new Fragment(
    texts.reduce((text, next, index) => text + fragments[index - 1]?.text + next),
    fragments.flatMap(fragment => fragment.values),
    fragments.flatMap(fragment => fragment.tables),
  )
}

/** The condition that a reference names the row with this key; with 0 or an empty key, that it names none. */
export const refersTo = (reference: ColumnName, key: string | number): Fragment =>
  key === 0 || key === '' ? sql`${reference} is null` : sql`${reference} = ${key}`

type Joined<T extends readonly Table[]> = { readonly [E in T[number] as E['name']]: RecordOf<E> }

/** Reads whole records of a table, or of several that `rest` joins to the first one. */
export function select<T extends Table>(from: T, rest?: Fragment): Query<RecordOf<T>>
export function select<const T extends readonly Table[]>(from: T, rest?: Fragment): Query<Joined<T>>
export function select(from: Table | readonly Table[], rest = sql``): Query<unknown> {
  const tables = 'attributes' in from ? [from] : from
  const columns = tables.flatMap(table => columnsOf(table).map(([name, column]) => ({ table, name, column })))
  const starts = tables.map(table => columns.findIndex(column => column.table === table))
  const names = columns.map(({ table, name }) => `"${table.table}"."${name}"`)
  const read = (row: readonly Stored[]) => tables.map((table, index) => readRecord(table, row, starts[index]))
  return {
    text: `select ${names.join(', ')} from "${tables[0]?.table}" ${rest.text}`,
    values: rest.values,
    tables: [...tables.map(table => table.table), ...rest.tables],
    secrets: columns.flatMap(({ column }, index) => (column.isSecret ? [index] : [])),
    read:
      'attributes' in from
        ? row => read(row)[0]
        : row => Object.fromEntries(read(row).map((record, index) => [tables[index]?.name, record])),
  }
}

/** Reads computed columns; the statement is written out whole and yields them in the order given. */
export function compute<const A extends Attributes>(columns: A, statement: Fragment): Query<RecordOf<Shape<A>>> {
  const result = { ...shape(columns), name: '', table: '' }
  return { ...statement, secrets: [], read: row => readRecord(result, row) as RecordOf<Shape<A>> }
}
