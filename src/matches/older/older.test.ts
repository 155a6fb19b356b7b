import { beforeEach, expect, it, vi } from 'vitest'
import { type Club, newDevice } from '../../../club/server/new_device'
import { find, save, saveAll } from '../../core_service/database'
import { select } from '../../core_service/query'
import { GAME, SPORT, STATE, TEAM, TOURNAMENT } from '../../core_service/tables'
import { files } from '../../phone/older/files'
import { blank, toJson } from '../../runtime/record'
import { LoadGameByExtId, UpdateGame } from './games'
import { GetClosestGame, GetGameByAPI, GetTournamentByGame, HaveGame, ReturnTeamStats } from './lookups'
import { Competitor, SportEvent2 } from './sports_records'
import { LoadTeamByMatch } from './teams'

let club: Club

beforeEach(async () => {
  club = await newDevice()
  vi.stubGlobal('location', { href: 'http://quelmar.example/' })
  vi.spyOn(files, 'write').mockImplementation(async (folder, name) => `${folder}/${name}`)
  vi.spyOn(files, 'show').mockResolvedValue('')
  vi.spyOn(files, 'remove').mockResolvedValue()
})

const side = (qualifier: string, id: string, score: number) =>
  blank(Competitor, {
    ...{ qualifier, id, score, name: `Team ${id}`, abbreviation: 'VIL', image: `/crests/${id}.svg` },
    ...{ sportId: 'sr:sport:1', sportName: 'Futebol' },
  })
const teams = [side('Home', 'sr:competitor:1', 2), side('away', 'sr:competitor:2', 1)]
const match = blank(SportEvent2, {
  ...{ id: 'sr:match:1', tournamentId: 'sr:tournament:1', status: '100', teams },
  scheduled: new Date(2026, 4, 9, 20, 30),
})

/** Puts answers of the club's in the place of its own, by the names of the actions. */
function clubAnswers(answers: Readonly<Record<string, object>>): void {
  const all = { GetBinaryFromURL: { Response: btoa('picture'), IsSuccess: true }, ...answers }
  club.mockImplementation(async path =>
    Response.json(Object.entries(all).find(([name]) => path.endsWith(`Action${name}`))?.[1]),
  )
}

it('a match comes with its two teams, one sport and its tournament, and a second time changes the same rows', async () => {
  const TournamentId = await save(TOURNAMENT, blank(TOURNAMENT, { ExternalId: 'sr:tournament:1', Name: 'Taça' }))
  const answers = { ApiV_versionSportsMatchByIdGet: { Response: toJson(SportEvent2, match) } }
  clubAnswers({ ...answers, ReturnStatusFromExtId: { StateId: STATE.live } })
  await UpdateGame('sr:match:1')
  clubAnswers({ ...answers, ReturnStatusFromExtId: { StateId: STATE.ended } })
  const { GameId } = await LoadGameByExtId('sr:match:1')

  expect(await find(select(GAME))).toMatchObject([{ Id: GameId, TournamentId, StateId: STATE.ended, HomeScore: 2 }])
  expect(await find(select(SPORT))).toMatchObject([{ ExternalId: 'sr:sport:1', IsFavorite: false }])
  const logos = (await find(select(TEAM))).map(({ OfflineURI }) => OfflineURI)
  expect(new Set(logos).size).toBe(2)
  expect(await ReturnTeamStats('sr:match:1')).toMatchObject({ Home_Name: 'Team sr:competitor:1', Away_Score: 1 })
  expect(await HaveGame(0)).toBe(false)

  const sought = { Schedule: '2026-05-09 20:30:00', HomeTeam: 'sr:competitor:1', AwayTeam: 'sr:competitor:2' }
  const nameless = { TournamentExtId: '0', TournamentDesignation: '', TicketingId: '' }
  expect(await GetGameByAPI({ ...sought, ...nameless, TournamentDesignation: 'TAçA' })).toBe(GameId)
  expect(await GetGameByAPI({ ...sought, ...nameless, TournamentExtId: 'sr:tournament:2' })).toBe(0)
  expect(await GetGameByAPI({ ...sought, ...nameless })).toBe(GameId)
})

it('a match that the provider does not know is no match', async () => {
  clubAnswers({ ApiV_versionSportsMatchByIdGet: {} })
  expect(await UpdateGame('sr:match:0')).toMatchObject({ IsUpdated: false })
  await expect(LoadGameByExtId('sr:match:0')).rejects.toThrow('No data retrived for game with external Id sr:match:0')
  expect(await find(select(GAME))).toEqual([])
})

it('a team keeps its logo until the new one has come, and asks for it again', async () => {
  clubAnswers({})
  await LoadTeamByMatch(teams)
  const [before] = await find(select(TEAM))
  const moved = [{ ...side('home', 'sr:competitor:1', 0), image: '/crests/new.svg' }]
  club.mockResolvedValueOnce(new Response(null, { status: 503 }))
  await LoadTeamByMatch(moved)
  expect((await find(select(TEAM)))[0]).toMatchObject({ Image: before?.Image, OfflineURI: before?.OfflineURI })
  await LoadTeamByMatch(moved)
  expect((await find(select(TEAM)))[0]).toMatchObject({ Image: '/crests/new.svg' })
})

it('the match that matters is the one played now, then the next by its hour, then the last', async () => {
  const now = new Date(2026, 4, 9, 18, 0)
  const on = (day: number, StateId: number, ExternalId: string) =>
    blank(GAME, { ExternalId, StateId, TournamentId: 1, ScheduleTo: new Date(2026, 4, day, 20, 0) })
  await saveAll(GAME, [on(1, STATE.closed, 'a'), on(8, STATE.ended, 'b')])
  const nameOfClosest = async () => {
    const number = await GetClosestGame(1, now)
    return (await find(select(GAME))).find(({ Id }) => Id === number)?.ExternalId
  }
  expect(await nameOfClosest()).toBe('b')
  await saveAll(GAME, [on(20, STATE.notStarted, 'c'), on(12, STATE.notStarted, 'd')])
  expect(await nameOfClosest()).toBe('d')
  await save(GAME, on(9, STATE.live, 'e'))
  expect([await nameOfClosest(), await GetTournamentByGame(now), await GetClosestGame(2, now)]).toEqual(['e', 1, 0])
})
