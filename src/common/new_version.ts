/**
 * The club may get a new version of the app while this one is open. It takes over at the next change of screen, unless
 * that would cost something that memory alone holds:
 *
 *   holdBack(() => sending > 0)
 */
import { effect } from '@preact/signals'
import { ownFiles } from '../phone/own_files'
import { guarded } from '../runtime/errors'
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

/** Whether the next screen belongs to a new version, which the page has to be loaded anew for. */
export const startsAnew = (): boolean => isFetched && !reasons.some(reason => reason())

export const fetchNewVersion = shared(async () => {
  isFetched ||= await guarded('Version.fetchNewVersion', false, ownFiles.renew)
})

effect(() => {
  if (isOutdated.value) fetchNewVersion()
})
