/**
 * Refreshes that no screen waits for. A unit is queued by its name and run when its turn comes; the
 * queue lives as long as the app, so a change of screen loses none.
 */
import { guarded } from './errors'

type Dispatcher = (unit: string) => Promise<void>

let waiting: string[] = []
let dispatch: Dispatcher | undefined
let isRunning = false

export const isQueueRunning = (): boolean => isRunning

async function run(): Promise<void> {
  if (isRunning || !dispatch) return
  const work = dispatch
  isRunning = true
  try {
    while (waiting.length > 0) {
      const unit = waiting.shift() ?? ''
      await guarded(`OfflineDataSync.${unit}`, undefined, () => work(unit))
    }
  } finally {
    isRunning = false
  }
}

/**
 * Queues a unit and returns at once. `DiscardPendingSyncUnits` drops the same unit where it still waits; what others
 * have asked for is not its business.
 */
export function TriggerOfflineDataSync(SyncUnit: string, DiscardPendingSyncUnits = false): void {
  if (DiscardPendingSyncUnits) waiting = waiting.filter(unit => unit !== SyncUnit)
  waiting.push(SyncUnit)
  run()
}

/** Starts the queue, with what is waiting already. */
export function startSyncQueue(dispatcher: Dispatcher): void {
  dispatch = dispatcher
  run()
}
