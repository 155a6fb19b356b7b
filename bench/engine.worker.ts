/** SQLite alone, on the same kind of files as the app's database: what the database is measured against. */
import { loadSqlite } from '../src/core_service/sqlite'

interface Work {
  readonly sql: string
  readonly values: readonly (string | number | null)[]
}

const { installOpfsSAHPoolVfs } = await loadSqlite()
const { OpfsSAHPoolDb } = await installOpfsSAHPoolVfs({ name: 'bench', clearOnInit: true })
const database = new OpfsSAHPoolDb('/bench.sqlite3')

addEventListener('message', ({ data: { sql, values } }: MessageEvent<Work>) => {
  postMessage(database.selectArrays(sql, [...values]))
})
postMessage('open')
