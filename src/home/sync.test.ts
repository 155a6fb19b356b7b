import { expect, it } from 'vitest'
import { newDevice } from '../../club/server/new_device'
import { find, findComplete } from '../core_service/database'
import type { Table } from '../core_service/entity'
import { openDatabaseInMemory } from '../core_service/memory'
import { select } from '../core_service/query'
import { prepareTables } from '../core_service/sqlite'
import { entities, KEYMESSAGE, NOTIFICATION, TIMELINE } from '../core_service/tables'
import { Notification_UpdateDataBase } from '../profile/notifications'
import { nullDate } from '../runtime/dates'
import { LocalSync_KeyMessage, LocalSync_TimeLine } from './sync'

it.each<[string, Table, string, () => Promise<unknown>]>([
  ['slides', KEYMESSAGE, 'Title', LocalSync_KeyMessage],
  ['timeline', TIMELINE, 'Title', () => LocalSync_TimeLine({ UseNewer: true, OlderThan: nullDate })],
  ['topics', NOTIFICATION, 'Name', Notification_UpdateDataBase],
])(
  'fills a column that the table of the %s gets when a phone holds rows already',
  async (_, table, column, refresh) => {
    await newDevice()
    const run = await openDatabaseInMemory()
    await refresh()
    const told = await find(select(table))

    run([{ sql: `alter table ${table.table} drop column ${column}` }, { sql: 'pragma user_version = 1' }])
    prepareTables(run, entities)
    expect(await find(select(table))).toEqual(told.map(row => ({ ...row, [column]: '' })))
    await refresh()
    expect(await findComplete(select(table))).toEqual(told)
  },
)
