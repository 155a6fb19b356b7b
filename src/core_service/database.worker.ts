/** Holds the app's database, on the origin's private files, and runs what the page asks for. */
import { elsewhere, itself, type Reply, type Request, takingOver } from './database_messages'
import { loadSqlite, prepareTables, sqlite } from './sqlite'
import { entities } from './tables'

const reply = (message: Reply) => postMessage(message)
const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

async function open(): Promise<void> {
  const { installOpfsSAHPoolVfs } = await loadSqlite()
  const files = await installOpfsSAHPoolVfs({ name: 'quelmar', preserveOnInitFailure: true })
  const database = new files.OpfsSAHPoolDb('/quelmar.sqlite3')
  const run = sqlite(database)
  prepareTables(run, entities)

  addEventListener('message', ({ data }: MessageEvent<Request>) => {
    if (data === 'close') {
      database.close()
      files.pauseVfs()
      reply({ id: itself })
      return
    }
    try {
      reply({ id: data.id, results: run(data.work) })
    } catch (error) {
      reply({ id: data.id, error: textOf(error) })
    }
  })
}

// Whoever has the lock owns the files, for as long as this worker lives.
navigator.locks.request('quelmar-database', { ifAvailable: self.name !== takingOver }, async lock => {
  if (!lock) return reply({ id: itself, error: elsewhere })
  await open().then(
    () => reply({ id: itself }),
    error => reply({ id: itself, error: textOf(error) }),
  )
  return new Promise(() => {})
})
