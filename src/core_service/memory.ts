/** A store in memory with all tables, for tests. */
import { loadSqlite, prepareTables, sqlite } from './sqlite'
import { connectStore } from './store'
import { entities } from './tables'

const reversed = (text: string) => [...text].reverse().join('')

/** Gives the store a new, empty database and answers the way to run plain statements on it. */
export async function openStoreInMemory() {
  const { oo1 } = await loadSqlite()
  const run = sqlite(new oo1.DB(':memory:'))
  prepareTables(run, entities)
  connectStore(undefined)
  connectStore({
    run: async work => run(work),
    encrypt: async text => reversed(text),
    decrypt: async text => reversed(text),
  })
  return run
}
