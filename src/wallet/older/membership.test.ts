import { beforeEach, expect, it } from 'vitest'
import { answer } from '../../../club/server/answers'
import { newDevice } from '../../../club/server/new_device'
import { find } from '../../core_service/database'
import { select } from '../../core_service/query'
import { VANTIX, VANTIXEVENT } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { ApiV_versionUsersMeVantixGet, EventItem, InstalmentItem, VantixRec } from './endpoints'
import { DeleteVantixEvent, LoadVantix, LoadVantixEvent } from './membership'

const match = (Id: number, day: number) => blank(EventItem, { Id, Sheduled: new Date(2027, 0, day, 20) })
const instalment = (month: number, IsPayed: boolean) =>
  blank(InstalmentItem, { IsPayed, DatePayed: new Date(2026, month, 1) })

let passes = [
  blank(VantixRec, {
    TicketId: 70041,
    MemberName: 'Inês Barrocas',
    Instalments: [instalment(8, true), instalment(10, true), instalment(11, false)],
    Events: [match(1, 9), match(2, 23)],
  }),
]

beforeEach(async () => {
  answer(ApiV_versionUsersMeVantixGet, () => ({ Response: passes }))
  await newDevice('18442')
})

const matches = async () =>
  (await find(select(VANTIXEVENT))).map(({ ExternalId, Sheduled }) => [ExternalId, Sheduled.getDate()])

it('a pass and its matches keep their rows, and the pass goes with its last match', async () => {
  for (let time = 0; time < 2; time++) expect(await LoadVantix()).toBe(1)
  const [pass, ...others] = await find(select(VANTIX))
  expect(others).toEqual([])
  expect(pass).toMatchObject({ Name: 'Inês Barrocas', LastPayedInstalment: new Date(2026, 10, 1) })

  await LoadVantixEvent('70041')
  passes = passes.map(pass => ({ ...pass, Events: [match(1, 10), match(2, 23)] }))
  await LoadVantixEvent('70041')
  expect(await matches()).toEqual([
    ['1', 10],
    ['2', 23],
  ])
  expect(await DeleteVantixEvent('1', '70041')).toBe(false)
  expect(await DeleteVantixEvent('2', '70041')).toBe(true)
  expect(await find(select(VANTIX))).toEqual([])
})
