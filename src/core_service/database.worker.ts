/** Holds the app's database, on the origin's private files, and runs what the page asks for. */
import {
  beginningAnew,
  elsewhere,
  incomplete,
  isDamage,
  itself,
  type Reply,
  type Request,
  takingOver,
  type Work,
} from './database_messages'
import { loadSqlite, prepareTables, type Run, sqlite } from './sqlite'
import { entities } from './tables'

const reply = (...replies: readonly Reply[]) => postMessage(replies)
const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

interface Opened {
  readonly holds: Reply['holds']
  readonly run: Run
  close(): void
}

/** The database, its journal, and what SQLite may want beside them. */
const mostFiles = 6

/** Private browsing may have no files: there the tables last as long as the page. */
const hasFiles = async (): Promise<boolean> =>
  (await navigator.storage?.getDirectory().catch(() => undefined)) !== undefined

/** Private windows of Chromium forget all files after ten minutes in which nobody has looked one up. */
async function lookUp(): Promise<void> {
  const directory = await navigator.storage.getDirectory()
  await directory.getDirectoryHandle('.quelmar')
}

async function open(): Promise<Opened> {
  const { installOpfsSAHPoolVfs, oo1 } = await loadSqlite().catch(() => {
    throw new Error(incomplete)
  })
  const files = await installOpfsSAHPoolVfs({ name: 'quelmar', preserveOnInitFailure: true }).catch(async error => {
    if (await hasFiles()) throw error
  })
  // A page that is left while it makes them leaves fewer, and later there would be no room for a journal.
  await files?.reserveMinimumCapacity(mostFiles)
  if (files) setInterval(() => lookUp().catch(() => {}), 4 * 60_000)

  function openTables(holds: Reply['holds']): Opened {
    const database = files ? new files.OpfsSAHPoolDb('/quelmar.sqlite3') : new oo1.DB(':memory:')
    const close = () => {
      database.close()
      files?.pauseVfs()
    }
    try {
      const run = sqlite(database)
      // A file that opens may still have broken pages.
      const state = self.name === beginningAnew ? database.selectValue('PRAGMA integrity_check(1)') : 'ok'
      if (state !== 'ok') throw new Error(`SQLITE_CORRUPT: ${state}`)
      prepareTables(run, entities)
      return { holds, run, close }
    } catch (error) {
      database.close()
      throw error
    }
  }

  try {
    return openTables(files ? 'file' : 'memory')
  } catch (error) {
    if (!files || self.name !== beginningAnew || !isDamage(textOf(error))) throw error
    await files.wipeFiles()
    return openTables('newFile')
  }
}

/** Answers requests until the page wants the database closed. */
const serve = ({ run, close }: Opened) =>
  new Promise<void>(resolve => {
    const answer = ({ id, work }: Work): Reply => {
      try {
        return { id, results: run(work) }
      } catch (error) {
        return { id, error: textOf(error) }
      }
    }
    addEventListener('message', ({ data }: MessageEvent<Request>) => {
      if (data === 'close') {
        close()
        resolve()
        reply({ id: itself })
        return
      }
      reply(...data.map(answer))
    })
  })

/**
 * A page that was just left gives the files back within this time, in milliseconds; one that is open keeps them. Asked for
 * them it may need longer, and one that the phone has put to sleep never answers.
 */
const patience = self.name === takingOver ? 6000 : 2000

async function own(): Promise<void> {
  try {
    const opened = await open()
    const closed = serve(opened)
    reply({ id: itself, holds: opened.holds })
    if (opened.holds !== 'memory') await closed
  } catch (error) {
    reply({ id: itself, error: textOf(error) })
  }
}

// Whoever has the lock owns the files. Tables in memory belong to their page alone.
navigator.locks
  .request('quelmar-database', { signal: AbortSignal.timeout(patience) }, own)
  .catch(() => reply({ id: itself, error: elsewhere }))
