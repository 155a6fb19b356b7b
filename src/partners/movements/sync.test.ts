import { beforeEach, expect, test } from 'vitest'
import { partners } from '../../../club/partners/network'
import { newDevice } from '../../../club/server/new_device'
import { find, saveAll } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { MOVEMENT, PARTNER } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { inPeriod, monthsBefore } from '../../structures/movement_filter'
import { Async_LoadMovement, LoadMovement } from './sync'

beforeEach(async () => {
  await newDevice('18442')
})

test('a year of movements comes to the balance; asked for again, they know their partners by then', async () => {
  const now = new Date()
  expect(await Async_LoadMovement(monthsBefore(now, 13), now)).toBe(true)
  const held = await find(select(MOVEMENT))
  const balance = held.reduce((sum, { CreditZVKCard }) => sum + CreditZVKCard, 0)
  expect(balance).toBeCloseTo(12.84)

  await saveAll(
    PARTNER,
    partners.map(({ id, name }) => blank(PARTNER, { ExternalId: id, Name: name })),
  )
  await LoadMovement({ ...inPeriod(monthsBefore(now, 13), now), Search: 'Padaria' })
  expect(await find(select(MOVEMENT))).toHaveLength(held.length)
  const known = await find(select([MOVEMENT, PARTNER], sql`join ${PARTNER} on ${PARTNER.Id} = ${MOVEMENT.PartnerId}`))
  expect(new Set(known.map(row => row.PARTNER.Name.split(' ')[0]))).toEqual(new Set(['Padaria']))
})
