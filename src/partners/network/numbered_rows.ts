/** Rows that are saved together, and the numbers by which others refer to them. */
import type { Database } from '../../core_service/database'
import type { ColumnName, Table } from '../../core_service/entity'
import { compute, select, sql } from '../../core_service/query'
import type { CATEGORY, DISCOUNTTYPE, PARTNER, REGION } from '../../core_service/tables'
import { longInteger, type RecordOf } from '../../runtime/record'

/** Adds rows together, and answers the numbers that they were given. */
export async function addAll<T extends Table & { readonly Id: ColumnName }>(
  database: Database,
  table: T,
  rows: readonly RecordOf<T>[],
): Promise<number[]> {
  if (rows.length === 0) return []
  const last = sql`select coalesce(max(${table.Id}), 0) from ${table}`
  const [before] = await database.find(compute({ Id: longInteger() }, last))
  await database.saveAll(table, rows)
  const added = sql`select ${table.Id} from ${table} where ${table.Id} > ${before?.Id ?? 0} order by ${table.Id}`
  return (await database.find(compute({ Id: longInteger() }, added))).map(({ Id }) => Id)
}

/** What many rows refer to. */
type Shared = typeof CATEGORY | typeof REGION | typeof DISCOUNTTYPE | typeof PARTNER

/**
 * The numbers of a list's rows, by what names them. Rows that are missing are added, the others stay as they are;
 * of two with the same name the first one counts. One that a movement or the member's address has told by its name alone
 * gets the rest as soon as the list knows the club's number.
 */
export async function numbersIn<T extends Shared>(
  database: Database,
  table: T,
  by: 'Name' | 'ExternalId',
  wanted: readonly RecordOf<T>[],
): Promise<ReadonlyMap<string, number>> {
  const held = await database.find(select<Shared>(table, sql`order by ${table.Name} desc`))
  const known = new Map(held.map(row => [row[by], row]))
  const told = [...new Map(wanted.map(row => [row[by], row])).values()]
  const completed = told.flatMap(row => {
    const { Id, ExternalId } = known.get(row[by]) ?? row
    return ExternalId === '' && row.ExternalId !== '' ? [{ ...row, Id }] : []
  })
  await database.saveAll<Shared>(table, completed)
  const missing = told.filter(row => !known.has(row[by]))
  const added = await addAll<Shared>(database, table, missing)
  const numbers = new Map(held.map(row => [row[by], row.Id]))
  for (const [place, row] of missing.entries()) numbers.set(row[by], added[place] ?? 0)
  return numbers
}
