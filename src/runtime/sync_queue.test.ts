import { expect, it } from 'vitest'
import { startSyncQueue, TriggerOfflineDataSync } from './sync_queue'

it('runs what was queued before its start, one after the other, and goes on after a failure', async () => {
  const steps: string[] = []
  TriggerOfflineDataSync('Partner')
  TriggerOfflineDataSync('SignIn')
  TriggerOfflineDataSync('Partner', true)
  startSyncQueue(async unit => {
    steps.push(`${unit} starts`)
    await new Promise(resolve => setTimeout(resolve))
    if (unit === 'Partner') throw new Error('no partners')
    steps.push(`${unit} is done`)
  })
  TriggerOfflineDataSync('Movements')
  const inOrder = ['SignIn starts', 'SignIn is done', 'Partner starts', 'Movements starts', 'Movements is done']
  await expect.poll(() => steps).toEqual(inOrder)
})
