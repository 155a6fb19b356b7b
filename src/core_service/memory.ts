/** A database in memory with all tables, for tests. */

import { connectDatabase } from './database'
import { loadSqlite, prepareTables, sqlite } from './sqlite'
import { entities } from './tables'

const reversed = (text: string) => [...text].reverse().join('')

/** Puts a new, empty database in the place of the one before, and answers the way to run plain statements on it. */
export async function openDatabaseInMemory() {
  const { oo1 } = await loadSqlite()
  const run = sqlite(new oo1.DB(':memory:'))
  prepareTables(run, entities)
  connectDatabase(undefined)
  connectDatabase({
    run: async work => run(work),
    encrypt: async text => reversed(text),
    decrypt: async text => reversed(text),
  })
  return run
}
