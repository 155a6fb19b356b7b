import { beforeEach, expect, it } from 'vitest'
import { blank } from '../runtime/record'
import { find, first, saveAll } from './database'
import { openDatabaseInMemory } from './memory'
import { select } from './query'
import { MEDIA, PARTNERADDRESS, SIGNALEVENT, VANTIXEVENT } from './tables'
import { EventVantix_Delete, Media_CreateUpdate, PartnerAddress_Create, SignalEvent_Create } from './writers'

beforeEach(async () => {
  await openDatabaseInMemory()
})

it('links a partner to its shop', async () => {
  await PartnerAddress_Create(3, 8)
  expect(await first(PARTNERADDRESS)).toEqual({ Id: 1, PartnerId: 3, AddressId: 8 })
})

it('keeps a media item that is added again as it was, and replaces a logged event', async () => {
  await Media_CreateUpdate(blank(MEDIA, { Id: 'v1', Title: 'Resumo' }))
  await expect(Media_CreateUpdate(blank(MEDIA, { Id: 'v1' }))).rejects.toThrow('UNIQUE')
  expect((await first(MEDIA)).Title).toBe('Resumo')

  const Id = await SignalEvent_Create(blank(SIGNALEVENT))
  await SignalEvent_Create(blank(SIGNALEVENT, { Id, Success: true }))
  expect(await find(select(SIGNALEVENT))).toEqual([blank(SIGNALEVENT, { Id, Success: true })])
})

it('removes the matches of one season pass and no others', async () => {
  const passes = ['4001', '4001', '04001', '0', '']
  await saveAll(
    VANTIXEVENT,
    passes.map(VantixExternalId => blank(VANTIXEVENT, { VantixExternalId })),
  )
  await EventVantix_Delete(0)
  await EventVantix_Delete(4001)
  expect((await find(select(VANTIXEVENT))).map(event => event.VantixExternalId)).toEqual(['04001', '0', ''])
})
