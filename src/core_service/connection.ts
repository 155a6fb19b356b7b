/**
 * Connects the store with the app's database. Its files can be open in one page only, so the page
 * that holds a lock owns them; another page may take over, and the first one closes cleanly before.
 */
import { signal } from '@preact/signals'
import { log } from '../runtime/errors'
import { itself, type Reply, type Request } from './database_messages'
import { forgetChanged } from './live'
import { decrypt, encrypt } from './secrets'
import type { Result, Statement } from './sqlite'
import { connectStore, onCommit } from './store'

/** "elsewhere": another page of the app has the store; "failed": it can't be opened. */
export const storeState = signal<'opening' | 'open' | 'elsewhere' | 'failed'>('opening')

const tries = 4
const pause = 250

const pages = new BroadcastChannel('quelmar-store')
let leave = () => {}
pages.addEventListener('message', () => leave())

onCommit(forgetChanged)

/** Starts a worker; answers when its database is open. */
async function startWorker() {
  const worker = new Worker(new URL('./database.worker.ts', import.meta.url), { type: 'module' })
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
      end('The store is closed')
    },
  }
}

/** A page that was just closed may hold the files a moment longer, so opening is tried a few times. */
async function startPatiently(left = tries): ReturnType<typeof startWorker> {
  try {
    return await startWorker()
  } catch (error) {
    if (left <= 1) throw error
    await new Promise(resolve => setTimeout(resolve, pause))
    return startPatiently(left - 1)
  }
}

async function own(): Promise<void> {
  const asked = new Promise<void>(resolve => {
    leave = resolve
  })
  const database = await startPatiently()
  connectStore({ run: database.run, encrypt, decrypt })
  storeState.value = 'open'
  navigator.storage.persist?.()
  await asked
  storeState.value = 'elsewhere'
  connectStore(undefined)
  await database.close()
}

/** Opens the store. `takeOver` makes the page that has it close it first. */
export async function openStore({ takeOver = false } = {}): Promise<void> {
  storeState.value = 'opening'
  if (takeOver) pages.postMessage('leave')
  try {
    await navigator.locks.request('quelmar-store', { ifAvailable: !takeOver }, async lock => {
      if (lock) await own()
      else storeState.value = 'elsewhere'
    })
  } catch (error) {
    log('Store.open', error)
    storeState.value = 'failed'
  }
}
