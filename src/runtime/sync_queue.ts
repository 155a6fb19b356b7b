/**
 * Refreshes that no screen waits for. A unit is queued by its name and run when its turn comes; the
 * queue lives as long as the app, so a change of screen loses none.
 */
import { log } from './errors'

export interface SyncNotice {
  readonly state: 'start' | 'complete' | 'error'
  readonly unit: string
  readonly message?: string
}

type Dispatcher = (unit: string) => Promise<void>

const waiting: string[] = []
const listeners = new Set<(notice: SyncNotice) => void>()
let dispatch: Dispatcher | undefined
let isRunning = false

const tell = (notice: SyncNotice) => {
  for (const listener of listeners) listener(notice)
}

async function run(): Promise<void> {
  if (isRunning || !dispatch) return
  isRunning = true
  for (let unit = waiting.shift(); unit !== undefined; unit = waiting.shift()) {
    tell({ state: 'start', unit })
    try {
      await dispatch(unit)
      tell({ state: 'complete', unit })
    } catch (error) {
      log(`OfflineDataSync.${unit}`, error)
      tell({ state: 'error', unit, message: error instanceof Error ? error.message : String(error) })
    }
  }
  isRunning = false
}

/** Queues a unit and returns at once; `DiscardPendingSyncUnits` drops those that still wait. */
export function TriggerOfflineDataSync(SyncUnit: string, DiscardPendingSyncUnits = false): void {
  if (DiscardPendingSyncUnits) waiting.length = 0
  waiting.push(SyncUnit)
  run()
}

/** Starts the queue, with what is waiting already. */
export function startSyncQueue(dispatcher: Dispatcher): void {
  dispatch = dispatcher
  run()
}

/** Tells of each unit's start and end; answers how to stop that. */
export function onSync(listener: (notice: SyncNotice) => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
