/**
 * The club may get a new version of the app while this one is open. It takes over at the next change of screen, unless
 * that would cost something that memory alone holds:
 *
 *   holdBack(() => sending > 0)
 */
import { effect } from '@preact/signals'
import { ownFiles } from '../phone/own_files'
import { guarded } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
import { isOutdated } from '../runtime/server_action'
import { shared } from '../runtime/shared'
import { isQueueRunning } from '../runtime/sync_queue'
import { CheckOnline } from './connectivity'

const reasons = [isQueueRunning, () => !CheckOnline()]

/** Names a reason for which the app goes on as it is, for as long as it answers true. */
export function holdBack(reason: () => boolean): void {
  reasons.push(reason)
}

let isFetched = false

/** Whether the next screen belongs to a new version. That is in place then, and the page has to be loaded anew. */
export async function startsAnew(): Promise<boolean> {
  if (isOutdated.value && !isFetched) fetchNewVersion()
  if (!isFetched || reasons.some(reason => reason())) return false
  await inTime(guarded('Version.startsAnew', undefined, ownFiles.takeOver), undefined)
  return true
}

export const fetchNewVersion = shared(async () => {
  isFetched ||= await guarded('Version.fetchNewVersion', false, ownFiles.renew)
})

effect(() => {
  if (isOutdated.value) fetchNewVersion()
})
