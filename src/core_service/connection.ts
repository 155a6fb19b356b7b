/**
 * Opens the app's database. Its files can be open in one page only; another page may
 * take over, and the first one closes them cleanly before.
 */
import { signal } from '@preact/signals'
import { log } from '../runtime/errors'
import { connectDatabase, onCommit } from './database'
import { elsewhere, itself, type Reply, type Request, takingOver } from './database_messages'
import { forgetChanged } from './live'
import { decrypt, encrypt } from './secrets'
import type { Result, Statement } from './sqlite'

/** "elsewhere": another page of the app has the database; "failed": it can't be opened. */
export const databaseState = signal<'opening' | 'open' | 'elsewhere' | 'failed'>('opening')

const tries = 4
const pause = 250

const pages = new BroadcastChannel('quelmar-database')
let leave = () => {}
pages.addEventListener('message', () => leave())

onCommit(forgetChanged)

/** Starts a worker; answers when its database is open. */
async function startWorker(name: string) {
  const worker = new Worker(new URL('./database.worker.ts', import.meta.url), { type: 'module', name })
  const waiting = new Map<number, (reply: Reply) => void>()
  let last = itself
  let ending = ''
  worker.addEventListener('message', ({ data }: MessageEvent<Reply>) => {
    waiting.get(data.id)?.(data)
    waiting.delete(data.id)
  })
  const replyTo = (id: number) =>
    new Promise<Reply>(resolve => {
      if (ending) resolve({ id, error: ending })
      else waiting.set(id, resolve)
    })
  const ask = (request: Request) => worker.postMessage(request)

  /** Nobody waits for a worker that has gone. */
  function end(reason: string): void {
    ending = reason
    worker.terminate()
    for (const [id, answer] of waiting) answer({ id, error: reason })
  }
  worker.addEventListener('error', ({ message }) => end(message || 'The worker could not be loaded'))

  const { error } = await replyTo(itself)
  if (error !== undefined) {
    end(error)
    throw new Error(error)
  }
  return {
    async run(work: readonly Statement[]): Promise<readonly Result[]> {
      const id = ++last
      const reply = replyTo(id)
      ask({ id, work })
      const { results, error } = await reply
      if (!results) throw new Error(error)
      return results
    },
    async close(): Promise<void> {
      const closed = replyTo(itself)
      ask('close')
      await closed
      end('The database is closed')
    },
  }
}

const isElsewhere = (error: unknown) => error instanceof Error && error.message === elsewhere

/** A page that was just closed may hold the files a moment longer, so opening is tried a few times. */
async function startPatiently(name: string, left = tries): ReturnType<typeof startWorker> {
  try {
    return await startWorker(name)
  } catch (error) {
    if (left <= 1 || isElsewhere(error)) throw error
    await new Promise(resolve => setTimeout(resolve, pause))
    return startPatiently(name, left - 1)
  }
}

/** Opens the database. `takeOver` makes the page that has it close it first. */
export async function openDatabase({ takeOver = false } = {}): Promise<void> {
  databaseState.value = 'opening'
  if (takeOver) pages.postMessage('leave')
  try {
    const database = await startPatiently(takeOver ? takingOver : '')
    leave = () => {
      leave = () => {}
      databaseState.value = 'elsewhere'
      connectDatabase(undefined)
      database.close()
    }
    connectDatabase({ run: database.run, encrypt, decrypt })
    databaseState.value = 'open'
    navigator.storage.persist?.()
  } catch (error) {
    databaseState.value = isElsewhere(error) ? 'elsewhere' : 'failed'
    if (!isElsewhere(error)) log('Database.open', error)
  }
}
