import { beforeEach, expect, it } from 'vitest'
import { answer } from '../../../club/server/answers'
import { newDevice } from '../../../club/server/new_device'
import { find, save, saveAll } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { GAME, TEAM, TOURNAMENT, VANTIXEVENT } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { ApiV_versionUsersMeVantixGet, EventItem, TeamItem2, VantixRec } from '../../wallet/older/endpoints'
import { ReturnFemaleId } from './endpoints'
import { Async_VantixWallet } from './pass_games'

const kickOff = (day: number) => new Date(2027, 0, day, 20)
const event = (Id: number, day: number, home: string) =>
  blank(EventItem, {
    Id,
    Sheduled: kickOff(day),
    Teams: [
      blank(TeamItem2, { Qualifier: 'Away', ExternalId: 'sr:competitor:2' }),
      blank(TeamItem2, { Qualifier: 'HOME', ExternalId: home }),
    ],
    Competition: { Id: 'sr:tournament:1', Designation: 'Liga' },
  })

beforeEach(async () => {
  await newDevice('18442')
})

it('each seat learns its match: one of the tables, or one of the women’s team, which is added once', async () => {
  const Events = [event(501, 9, 'sr:competitor:1'), event(502, 10, 'sr:competitor:7'), event(503, 17, '')]
  answer(ApiV_versionUsersMeVantixGet, () => ({ Response: [blank(VantixRec, { TicketId: 70041, Events })] }))
  answer(ReturnFemaleId, () => ({ GameExtId: 'women' }))
  const TournamentId = await save(TOURNAMENT, blank(TOURNAMENT, { ExternalId: 'sr:tournament:1' }))
  const HomeTeamId = await save(TEAM, blank(TEAM, { ExternalId: 'sr:competitor:1' }))
  const AwayTeamId = await save(TEAM, blank(TEAM, { ExternalId: 'sr:competitor:2' }))
  const teams = { HomeTeamId, AwayTeamId, TournamentId }
  await save(GAME, blank(GAME, { ExternalId: 'sr:match:1', ScheduleTo: kickOff(9), ...teams }))
  const seats = ['501', '502', '503', '504'].map(ExternalId =>
    blank(VANTIXEVENT, { ExternalId, VantixExternalId: '70041', TransmitedTo: 'Rui' }),
  )
  await saveAll(VANTIXEVENT, seats)

  for (let time = 0; time < 2; time++) expect(await Async_VantixWallet()).toBe(3)
  const held = await find(select(VANTIXEVENT, sql`order by ${VANTIXEVENT.ExternalId}`))
  expect(held.map(({ GameExternalId }) => GameExternalId)).toEqual(['sr:match:1', 'women', 'women', ''])
  expect(held.every(({ TransmitedTo }) => TransmitedTo === 'Rui')).toBe(true)
  expect((await find(select(GAME))).map(({ TicketingId }) => TicketingId)).toEqual(['', '502', '503'])
})
