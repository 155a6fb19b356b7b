/**
 * Asks the club what is new to this device, and keeps it:
 *
 *   diffSync('Sync.LocalSync_Media', Sync_MediaGalleries, { MaxCount: 20 }, (database, { Media }) =>
 *     saveChanged(database, MEDIA, Media),
 *   )
 *
 * What the device holds of it, for the club to compare, is read with `findComplete`.
 *
 * The answer is the server's own, and its `IsSucess` is true only if what came is stored or nothing is
 * new. Without a connection, and after any failure, the device keeps what it has.
 */
import type { Database } from '../core_service/database'
import { type ColumnName, columnsOf, type Table, toStored } from '../core_service/entity'
import { select, sql } from '../core_service/query'
import { type Attribute, type Attributes, blank, type RecordOf, type Shape } from '../runtime/record'
import type { ServerAction } from '../runtime/server_action'
import { callInLanguage } from './language'
import { sync } from './sync'

interface Outcome extends Attributes {
  readonly IsSucess: Attribute<boolean>
  readonly NoDiff: Attribute<boolean>
}

export async function diffSync<I extends Attributes, O extends Outcome>(
  label: string,
  action: ServerAction<I, O>,
  inputs: Partial<RecordOf<Shape<I>>>,
  keep: (database: Database, answer: RecordOf<Shape<O>>) => Promise<unknown>,
): Promise<RecordOf<Shape<O>>> {
  let answer = blank(action.outputs)
  const IsSucess = await sync(label, async write => {
    answer = await callInLanguage(action, inputs)
    if (answer.IsSucess && !answer.NoDiff) await write(database => keep(database, answer))
    return answer.IsSucess
  })
  return { ...answer, IsSucess }
}

/** Saves the rows that are new or changed; what stays as it is redraws no list. */
export async function saveChanged<T extends Table & { readonly Id: ColumnName }>(
  database: Database,
  table: T,
  rows: readonly RecordOf<T>[],
): Promise<void> {
  const ids = rows.map(({ Id }) => String(Id))
  const held = await database.rowsOf(select<T>(table, sql`where ${table.Id} in ${ids}`))
  const known = new Set(held.map(row => JSON.stringify(row)))
  // A table keeps less than the club sends: dates without their milliseconds.
  const asStored = (row: RecordOf<T>) => columnsOf(table).map(([name, column]) => toStored(column, row[name]))
  await database.saveAll(
    table,
    rows.filter(row => !known.has(JSON.stringify(asStored(row)))),
  )
}
