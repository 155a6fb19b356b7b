import { beforeEach, expect, test } from 'vitest'
import { newDevice } from '../../../club/server/new_device'
import { find } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { MOVEMENT, PARTNER } from '../../core_service/tables'
import { inPeriod, monthsBefore } from './filter'
import { Async_LoadMovement, LoadMovement } from './sync'

beforeEach(async () => {
  await newDevice('18442')
})

test('a year of movements comes to the balance; asked for again they are the same, each with its partner', async () => {
  const now = new Date()
  expect(await Async_LoadMovement(monthsBefore(now, 13), now)).toBe(true)
  const held = await find(select(MOVEMENT))
  const balance = held.reduce((sum, { CreditZVKCard }) => sum + CreditZVKCard, 0)
  expect(balance).toBeCloseTo(12.84)

  await LoadMovement({ ...inPeriod(monthsBefore(now, 13), now), Search: 'Padaria' })
  expect(await find(select(MOVEMENT))).toEqual(held)
  const partners = await find(
    select([MOVEMENT, PARTNER], sql`join ${PARTNER} on ${PARTNER.Id} = ${MOVEMENT.PartnerId}`),
  )
  expect(partners).toHaveLength(72)
  expect(partners.map(({ PARTNER }) => PARTNER.Name)).not.toContain('')
})
