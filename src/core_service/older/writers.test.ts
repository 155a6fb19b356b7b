import { beforeEach, expect, it } from 'vitest'
import { blank } from '../../runtime/record'
import { find, first, saveAll, transaction } from '../database'
import { openDatabaseInMemory } from '../memory'
import { select } from '../query'
import { LANGUAGE, MEDIA, PARTNERADDRESS, SIGNALEVENT, VANTIXEVENT } from '../tables'
import { moreStatements } from './definitions'
import { EventVantix_Delete, Media_CreateUpdate, PartnerAddress_Create, SignalEvent_Create } from './writers'

beforeEach(async () => {
  await openDatabaseInMemory()
})

it('links a partner to its shop', async () => {
  await transaction(database => PartnerAddress_Create(database, 3, 8))
  expect(await first(PARTNERADDRESS)).toMatchObject({ Id: 1, PartnerId: 3, AddressId: 8 })
})

it('keeps a media item that is added again as it was, and replaces a logged event', async () => {
  await transaction(database => Media_CreateUpdate(database, blank(MEDIA, { Id: 'v1', Title: 'Resumo' })))
  const again = transaction(database => Media_CreateUpdate(database, blank(MEDIA, { Id: 'v1' })))
  await expect(again).rejects.toThrow('UNIQUE')
  expect((await first(MEDIA)).Title).toBe('Resumo')

  await transaction(async database => {
    const Id = await SignalEvent_Create(database, blank(SIGNALEVENT))
    await SignalEvent_Create(database, blank(SIGNALEVENT, { Id, Success: true }))
  })
  expect(await find(select(SIGNALEVENT))).toEqual([blank(SIGNALEVENT, { Id: 1, Success: true })])
})

it('removes the matches of one season pass and no others', async () => {
  const passes = ['4001', '4001', '04001', '0', '']
  await saveAll(
    VANTIXEVENT,
    passes.map(VantixExternalId => blank(VANTIXEVENT, { VantixExternalId })),
  )
  await transaction(async database => {
    await EventVantix_Delete(database, 0)
    await EventVantix_Delete(database, 4001)
  })
  expect((await find(select(VANTIXEVENT))).map(event => event.VantixExternalId)).toEqual(['04001', '0', ''])
})

it('reads and changes one row by its key', async () => {
  const run = await openDatabaseInMemory()
  await saveAll(LANGUAGE, [
    { Id: 1, Code: 'pt-PT', Name: 'Português' },
    { Id: 2, Code: 'en-US', Name: 'English' },
  ])
  run([{ sql: moreStatements.update(LANGUAGE), values: ['es-ES', 'Español', 2] }])
  const read = (Id: number) => run([{ sql: moreStatements.select(LANGUAGE), values: [Id] }])[0]?.rows
  expect([read(1), read(2)]).toEqual([[[1, 'pt-PT', 'Português']], [[2, 'es-ES', 'Español']]])
})
