/**
 * Opens the app's database. Its files can be open in one page only; another page may take over, and the
 * first one closes them cleanly before.
 */
import { computed, signal } from '@preact/signals'
import { log } from '../runtime/errors'
import { pause } from '../runtime/in_time'
import { connectDatabase, onCommit } from './database'
import {
  beginningAnew,
  elsewhere,
  incomplete,
  isDamage,
  isLoss,
  itself,
  type Reply,
  type Request,
  takingOver,
  type Work,
} from './database_messages'
import { forgetChanged, readAgain } from './live'
import { decrypt, encrypt } from './secrets'
import type { Result, Statement } from './sqlite'
import { entities } from './tables'

/** "elsewhere": another page of the app has the database; "failed": it can't be opened, or is damaged. */
export const databaseState = signal<'opening' | 'open' | 'elsewhere' | 'failed'>('opening')

/** Whether it is there, or about to be. Without it, nothing that a person begins would come to an end. */
export const hasDatabase = computed(() => databaseState.value === 'open' || databaseState.value === 'opening')

/** Whether the database could not be opened because a part of the app itself has not come. */
export const isIncomplete = signal(false)

const tries = 4
/** Between two of them, in milliseconds. */
const between = 250

onCommit(forgetChanged)

function startWorker(name: string) {
  const begun = name === '' ? globalThis.begunDatabase : undefined
  globalThis.begunDatabase = undefined
  const worker = begun?.worker ?? new Worker(new URL('./database.worker.ts', import.meta.url), { type: 'module', name })
  const waiting = new Map<number, (reply: Reply) => void>()
  let last = itself
  let ending = ''
  worker.addEventListener('message', ({ data }: MessageEvent<readonly Reply[]>) => {
    for (const reply of data) {
      waiting.get(reply.id)?.(reply)
      waiting.delete(reply.id)
    }
  })
  const replyTo = (id: number) =>
    new Promise<Reply>(resolve => {
      if (ending) resolve({ id, error: ending })
      else waiting.set(id, resolve)
    })
  const ask = (request: Request) => worker.postMessage(request)
  let asked: Work[] = []
  const askAll = () => {
    if (asked.length) ask(asked)
    asked = []
  }

  /** Nobody waits for a worker that has gone. */
  function end(reason: string): void {
    ending = reason
    worker.terminate()
    for (const [id, answer] of waiting) answer({ id, error: reason })
  }
  worker.addEventListener('error', ({ message }) => end(message || incomplete))

  let isOpen = false
  const opened = (begun?.opened ?? replyTo(itself)).then((reply = { id: itself, error: incomplete }) => {
    isOpen = reply.error === undefined
    if (reply.error !== undefined) end(reply.error)
    return reply
  })
  return {
    opened,
    async run(work: readonly Statement[]): Promise<readonly Result[]> {
      const id = ++last
      const reply = replyTo(id)
      if (asked.push({ id, work }) === 1) queueMicrotask(askAll)
      const { results, error = '' } = await reply
      // The rest of the file may still serve, so it stays open.
      if (isDamage(error)) databaseState.value = 'failed'
      isLost ||= isLoss(error)
      if (!results) throw new Error(error)
      return results
    },
    async close(): Promise<void> {
      if (isOpen) {
        const closed = replyTo(itself)
        askAll()
        ask('close')
        await closed
      }
      end('The database is closed')
    },
  }
}

const pages = new BroadcastChannel('quelmar-database')
let held: ReturnType<typeof startWorker> | undefined
let isInMemory = false
/** The tables have gone while they were open. */
let isLost = false
let closed = Promise.resolve()
/** An opening ends without a result when another one, or the loss of the files, has come after it. */
let turn = 0

/** Gives the files back, also in the middle of opening them. */
function release(): void {
  turn++
  if (!held) return
  connectDatabase(undefined)
  closed = held.close()
  held = undefined
  readAgain()
}

interface Opening {
  /** The page that has the database closes it first. */
  readonly takeOver?: boolean
  /** A new file takes the place of a damaged one. What that held is lost, so a person must have asked for it. */
  readonly anew?: boolean
}

export async function openDatabase({ takeOver = false, anew = false }: Opening = {}): Promise<void> {
  // Opened once more, they would be empty, and what the screens remember would go, too.
  if (isLost && databaseState.value === 'failed' && !anew) return
  isLost = false
  release()
  const mine = turn
  databaseState.value = 'opening'
  if (takeOver) pages.postMessage('leave')
  await closed
  // A page that was just closed may hold the files a moment longer, so opening is tried a few times.
  for (let left = tries; mine === turn; left--) {
    const worker = startWorker(takeOver ? takingOver : anew ? beginningAnew : '')
    held = worker
    const { error, holds } = await worker.opened
    if (mine !== turn) return
    if (error === undefined) {
      isInMemory = holds === 'memory'
      if (holds === 'newFile') forgetChanged(new Set(entities.map(({ table }) => table)))
      connectDatabase({ run: worker.run, encrypt, decrypt })
      databaseState.value = 'open'
      return
    }
    held = undefined
    isIncomplete.value = error === incomplete
    if (error === elsewhere || left === 1) {
      databaseState.value = error === elsewhere ? 'elsewhere' : 'failed'
      if (error !== elsewhere) log('Database.open', new Error(error))
      return
    }
    await pause(between)
  }
}

pages.addEventListener('message', () => {
  if (isInMemory || (databaseState.value === 'failed' && !held)) return
  release()
  databaseState.value = 'elsewhere'
})

// Safari keeps a page that was left, and its worker with the files, for the way back. Until then they are free.
globalThis.addEventListener?.('pagehide', ({ persisted }) => {
  if (persisted && !isInMemory) release()
})
globalThis.addEventListener?.('pageshow', ({ persisted }) => {
  if (persisted && !isInMemory) openDatabase()
})
