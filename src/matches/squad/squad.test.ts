import { beforeEach, expect, it } from 'vitest'
import { type Club, newDevice } from '../../../club/server/new_device'
import { find, save } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { PLAYER } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { PositionOrder } from './positions'
import { squadByPosition, squadPlayers, squadPositions } from './queries'
import { PlayerLoad, refreshSquad } from './sync'

let club: Club
beforeEach(async () => {
  club = await newDevice()
})

const players = () => find(select(PLAYER, sql`order by ${PLAYER.Name}`))

it('brings the squad by position, and keeps who is marked as a favourite when it comes again', async () => {
  await save(PLAYER, blank(PLAYER, { ExternalId: 'sr:player:1', Name: 'Who, Left' }))
  expect(await PlayerLoad()).toBe(true)
  const [first, ...others] = await players()
  expect(others).toHaveLength(24)
  await save(PLAYER, { ...blank(PLAYER), ...first, IsFavorite: true })
  expect(await PlayerLoad()).toBe(true)
  expect((await players()).map(({ Id, IsFavorite }) => [Id, IsFavorite])).toEqual([
    [first?.Id, true],
    ...others.map(({ Id }) => [Id, false]),
  ])
  const squad = squadByPosition(await find(squadPositions), await find(squadPlayers))
  expect(squad.map(({ PositionName, PlayerInPositionList }) => [PositionName, PlayerInPositionList.length])).toEqual([
    ['Guarda-redes', 3],
    ['Defesas', 8],
    ['Médios', 8],
    ['Avançados', 6],
  ])
  expect(squad[0]?.PlayerInPositionList[1]).toMatchObject({
    Name: 'Resende, Simão',
    Number: 1,
    PictureURL: '/shirts/shirt-keeper-back.webp',
  })
})

it('keeps the squad that it has when the club answers with nobody, or not at all', async () => {
  await PlayerLoad()
  const before = await players()
  club.mockResolvedValueOnce(Response.json({ Response: [] }))
  expect(await PlayerLoad()).toBe(false)
  club.mockRejectedValueOnce(new Error('no network'))
  expect(await PlayerLoad()).toBe(false)
  expect(await players()).toEqual(before)
})

it('asks the club again only for a squad that is a day old', async () => {
  await refreshSquad()
  const asked = club.mock.calls.length
  await refreshSquad()
  expect(club).toHaveBeenCalledTimes(asked)
  const [oldest] = await players()
  await save(PLAYER, { ...blank(PLAYER), ...oldest, LastUpdateOn: new Date(Date.now() - 25 * 3_600_000) })
  await refreshSquad()
  expect(club).toHaveBeenCalledTimes(2 * asked)
})

it.each([
  ['GUARDA-REDES', 1],
  ['Defesa que joga a médio', 2],
  ['Médios', 3],
  ['Avançado', 4],
  ['Treinador', 99],
  ['', 99],
])('the position "%s" stands in place %i', (name, place) => {
  expect(PositionOrder(name)).toBe(place)
})
