import { expect, it } from 'vitest'
import { onSync, type SyncNotice, startSyncQueue, TriggerOfflineDataSync } from './sync_queue'

it('runs what was queued before its start, one after the other, and goes on after a failure', async () => {
  const notices: SyncNotice[] = []
  onSync(notice => notices.push(notice))
  TriggerOfflineDataSync('Dropped')
  TriggerOfflineDataSync('Partner', true)
  startSyncQueue(async unit => {
    await new Promise(resolve => setTimeout(resolve))
    if (unit === 'Partner') throw new Error('no partners')
  })
  TriggerOfflineDataSync('Movements')
  await expect.poll(() => notices.length).toBe(4)
  expect(notices).toEqual([
    { state: 'start', unit: 'Partner' },
    { state: 'error', unit: 'Partner', message: 'no partners' },
    { state: 'start', unit: 'Movements' },
    { state: 'complete', unit: 'Movements' },
  ])
})
