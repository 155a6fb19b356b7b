/**
 * Reading the local tables:
 *
 *   select(POP, sql`where ${POP.IsIntro} = ${true}`)                        // POPRec
 *   select([POP, MESSAGE], sql`left join ${MESSAGE} on …`)                  // { POP: POPRec, MESSAGE: MESSAGERec }
 *   compute({ Unread: integer() }, sql`select count(*) from ${MESSAGE}`)    // { Unread: number }
 *
 * Columns and tables are named by their descriptions; every other value is bound, never pasted.
 *
 * A `Date` is bound as an instant. A day lasts from midnight to midnight where the phone is:
 *
 *   sql`where ${GAME_NEW.ScheduleTo} >= ${midnight(now)} and ${GAME_NEW.ScheduleTo} < ${midnight(now, 1)}`
 *
 * A table that is needed twice gets two names. Live queries follow it under each:
 *
 *   const Home = as(TEAM_NEW, 'Home')
 *   const Away = as(TEAM_NEW, 'Away')
 *   select([GAME_NEW, Home, Away], sql`left join ${Home} on … left join ${Away} on …`)   // { GAME_NEW, Home, Away }
 *
 * Pictures cost more than all other columns together, so a list that needs none of them leaves them out:
 *
 *   select([PLAYER, without(BINARY, 'Binary')], sql`left join ${BINARY} on ${BINARY.Id} = ${PLAYER.PictureId}`)
 */
import { instantText } from '../runtime/dates'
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
  /** The positions of the values that nobody keeps beside it. */
  readonly personal: readonly number[]
  /** See `remembered`. */
  readonly rememberedAs?: string
}

/** The same query, whose first rows are kept under a name for the next start; not for rows with pictures in them. */
export const remembered = <T>(rememberedAs: string, query: Query<T>): Query<T> => ({ ...query, rememberedAs })

/** A table as a query reads it: under a name of its own, or without some columns. Nothing can be saved through it. */
interface View<A extends Attributes = Attributes, Name extends string = string> extends Shape<A> {
  readonly name: Name
  readonly of: string
  /** What the query's text calls it. */
  readonly alias: string
}

type Source = Table | View
type Columns<A extends Attributes> = { readonly [Column in keyof A]: ColumnName }

const viewOf = (source: Source): View =>
  'alias' in source ? source : { ...source, of: source.table, alias: source.table }

/** The same table under another name. */
export function as<T extends Source, const Name extends string>(
  source: T,
  name: Name,
): View<T['attributes'], Name> & Columns<T['attributes']> {
  const { attributes, of } = viewOf(source)
  const columns = Object.keys(attributes).map(column => [column, new ColumnName(of, column, name)])
  return { ...Object.fromEntries(columns), name, attributes, of, alias: name }
}

/** The same table without the columns that a query has no use for. */
export function without<T extends Source, Left extends string & keyof T['attributes']>(
  source: T,
  ...left: readonly Left[]
): View<Omit<T['attributes'], Left>, T['name']> {
  const { name, attributes, of, alias } = viewOf(source)
  const rest = Object.entries(attributes).filter(([column]) => !left.some(unread => unread === column))
  return { name, attributes: Object.fromEntries(rest) as Omit<T['attributes'], Left>, of, alias }
}

type Bound = string | number | boolean | Date | readonly (string | number)[]
type Part = Bound | ColumnName | Source | Fragment

function fragmentOf(part: Part): Fragment {
  if (part instanceof Fragment) return part
  if (part instanceof ColumnName) return new Fragment(`"${part.alias}"."${part.column}"`, [], [part.table])
  if (part instanceof Date) return new Fragment('?', [instantText(part)], [])
  if (Array.isArray(part)) return new Fragment(`(${part.map(() => '?').join()})`, part, [])
  if (typeof part === 'object') {
    const { of, alias } = viewOf(part as Source)
    return new Fragment(alias === of ? `"${of}"` : `"${of}" "${alias}"`, [], [of])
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

/**
 * The columns of a table, filled from elsewhere; what is not told is null. So several tables make one list:
 *
 *   sql`select ${asColumnsOf(LASTEST, { GameExtId: GAME_NEW.Id })} from ${GAME_NEW} union all select …`
 */
export function asColumnsOf<A extends Attributes>(table: Shape<A>, told: { readonly [Column in keyof A]?: Part }) {
  const columns = Object.keys(table.attributes).map(name => {
    const { text, values, tables } = name in told ? fragmentOf(told[name] as Part) : sql`null`
    return new Fragment(`${text} as "${name}"`, values, tables)
  })
  return columns.reduce((all, next) => sql`${all}, ${next}`)
}

/** The condition that a reference names the row with this key; with 0 or an empty key, that it names none. */
export const refersTo = (reference: ColumnName, key: string | number): Fragment =>
  key === 0 || key === '' ? sql`${reference} is null` : sql`${reference} = ${key}`

type Joined<T extends readonly Source[]> = { readonly [E in T[number] as E['name']]: RecordOf<E> }

/** Reads the records of a table, or of several that `rest` joins to the first one. */
export function select<T extends Source>(from: T, rest?: Fragment): Query<RecordOf<T>>
export function select<const T extends readonly Source[]>(from: T, rest?: Fragment): Query<Joined<T>>
export function select(from: Source | readonly Source[], rest = sql``): Query<unknown> {
  const views = ('attributes' in from ? [from] : from).map(viewOf)
  const columns = views.flatMap(view => columnsOf(view).map(([name, column]) => ({ view, name, column })))
  const starts = views.map(view => columns.findIndex(column => column.view === view))
  const names = columns.map(({ view, name }) => `"${view.alias}"."${name}"`)
  const read = (row: readonly Stored[]) => views.map((view, index) => readRecord(view, row, starts[index]))
  const first = sql`from ${views[0] as View} `
  return {
    text: `select ${names.join(', ')} ${first.text}${rest.text}`,
    values: rest.values,
    tables: [...views.map(view => view.of), ...rest.tables],
    secrets: columns.flatMap(({ column }, index) => (column.isSecret ? [index] : [])),
    personal: columns.flatMap(({ column }, index) => (column.isSecret || column.isPersonal ? [index] : [])),
    read:
      'attributes' in from
        ? row => read(row)[0]
        : row => Object.fromEntries(read(row).map((record, index) => [views[index]?.name, record])),
  }
}

/** Reads computed columns; the statement is written out whole and yields them in the order given. */
export function compute<const A extends Attributes>(columns: A, statement: Fragment): Query<RecordOf<Shape<A>>> {
  const result = shape(columns)
  return { ...statement, secrets: [], personal: [], read: row => readRecord(result, row) }
}
