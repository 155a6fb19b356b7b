import { beforeEach, expect, it } from 'vitest'
import { type Match, matches } from '../../club/matches/season'
import { type Club, newDevice } from '../../club/server/new_device'
import { ourLeague } from '../common/settings'
import { find, replaceAll, save } from '../core_service/database'
import { select } from '../core_service/query'
import { GAME, GAME_NEW, LASTEST, STATE, TEAM_NEW, TICKET, TOURNAMENT_NEW, VANTIXEVENT } from '../core_service/tables'
import { blank } from '../runtime/record'
import { comingMatches, GetClosestGame_New, latestMatches } from './queries'
import { LocalSync_Lastest, LocalSync_MatchById, LocalSync_MatchsByTournament, LocalSync_Tournaments } from './sync'
import { UpdateGameLive } from './update_game'

let club: Club

beforeEach(async () => {
  club = await newDevice()
})

const tonight = matches.find(({ state }) => state === STATE.notStarted) as Match

it('the next matches are replaced whole, and stay when the club does not tell them', async () => {
  await save(LASTEST, blank(LASTEST, { GameExtId: 'over' }))
  expect(await LocalSync_Lastest()).toBe(true)
  const held = await find(latestMatches)
  expect(held.map(({ GameExtId }) => GameExtId)).not.toContain('over')
  expect(held.find(({ GameExtId }) => GameExtId === tonight.id)).toMatchObject({
    HomeAbbreviation: 'Quelmar',
    AwayAbbreviation: 'Vilarém',
    StateId: STATE.notStarted,
    TicketingId: tonight.ticketingId,
  })
  club.mockResolvedValue(Response.json({ IsSucess: false }))
  expect(await LocalSync_Lastest()).toBe(false)
  expect(await find(latestMatches)).toEqual(held)
})

it('a tournament holds its matches with both teams each, and loses one that the club has taken out', async () => {
  await save(GAME_NEW, blank(GAME_NEW, { Id: 'sr:match:1', TournamentId: ourLeague }))
  await LocalSync_MatchsByTournament(ourLeague)
  await LocalSync_MatchsByTournament(ourLeague)
  const games = await find(select(GAME_NEW))
  const teams = await find(select(TEAM_NEW))
  expect([games.length, teams.length]).toEqual([34, 68])
  for (const { Id, HomeTeamExternalId, AwayTeamExternalId } of games) {
    const ofGame = teams.filter(({ GameId }) => GameId === Id).map(team => team.ExternalTeamId)
    expect(ofGame.sort()).toEqual([HomeTeamExternalId, AwayTeamExternalId].sort())
  }
})

it('the tournaments come by themselves, and with a match that is asked for alone', async () => {
  const { IsSucess, Match } = await LocalSync_MatchById(tonight.id)
  expect([IsSucess, Match.TournamentId]).toEqual([true, ourLeague])
  expect(await find(select(TOURNAMENT_NEW))).toHaveLength(1)
  await LocalSync_Tournaments()
  expect(await find(select(TOURNAMENT_NEW))).toHaveLength(3)
  expect(await LocalSync_MatchById('sr:match:0')).toMatchObject({ IsSucess: false })
  // Of last season, and still held as if it were played.
  await save(
    GAME_NEW,
    blank(GAME_NEW, { Id: 'old', TournamentId: 'gone', StateId: STATE.live, ScheduleTo: new Date() }),
  )
  expect(await find(GetClosestGame_New())).toMatchObject([{ Id: tonight.id }])
  await LocalSync_Tournaments()
  expect((await find(select(GAME_NEW))).map(({ Id }) => Id)).toEqual([tonight.id])
})

it('without the latest matches, season’s list, pass and ticket tell each of the next ones once', async () => {
  const seat = { HomeAbbreviation: 'Quelmar', AwayAbbreviation: 'Vilarém', Sheduled: tonight.kickOff }
  await save(VANTIXEVENT, blank(VANTIXEVENT, { ...seat, ExternalId: tonight.ticketingId }))
  await save(TICKET, blank(TICKET, { EventId: 'friendly', HomeTeamAbbreviation: 'Foz', EventDate: tonight.kickOff }))
  const next = async () => (await find(comingMatches(tonight.kickOff))).slice(0, 2)
  expect(await next()).toMatchObject([
    { AwayAbbreviation: 'Vilarém', TournamentName: '', TicketingId: tonight.ticketingId },
    { HomeAbbreviation: 'Foz', StateId: STATE.notStarted, HomeScore: '' },
  ])
  await LocalSync_MatchById(tonight.id)
  expect(await next()).toMatchObject([
    { GameExtId: tonight.id, TournamentName: 'Campeonato' },
    { TicketingId: 'friendly' },
  ])
})

it('the final score reaches every table that lists the match, and no other match', async () => {
  await LocalSync_Lastest()
  await LocalSync_MatchsByTournament(ourLeague)
  await save(GAME, blank(GAME, { ExternalId: tonight.id }))
  const others = async () => (await find(select(GAME_NEW))).filter(({ Id }) => Id !== tonight.id)
  const before = await others()
  await UpdateGameLive(tonight.id, { StateId: STATE.ended, HomeScore: 3, AwayScore: 1 })

  const course = { StateId: STATE.ended, HomeScore: 3, AwayScore: 1 }
  expect(await find(select(GAME))).toMatchObject([course])
  expect((await find(select(GAME_NEW))).find(({ Id }) => Id === tonight.id)).toMatchObject(course)
  expect((await find(latestMatches)).find(({ GameExtId }) => GameExtId === tonight.id)).toMatchObject({
    StateId: STATE.ended,
    HomeScore: '3',
    AwayScore: '1',
  })
  const teams = (await find(select(TEAM_NEW))).filter(({ GameId }) => GameId === tonight.id)
  expect(teams.map(({ Abbreviation, Score }) => [Abbreviation, Score]).sort()).toEqual([
    ['Quelmar', 3],
    ['Vilarém', 1],
  ])
  expect(await others()).toEqual(before)
})

const today = new Date(2026, 4, 9, 18, 0)
const on = (day: number, hour: number) => new Date(2026, 4, day, hour, 0)
const { notStarted, live, ended, closed } = STATE

it.each([
  ['the one that is played', [live, on(9, 17)], [[notStarted, on(9, 20)]]],
  [
    'today’s, though its hour has passed',
    [notStarted, on(9, 15)],
    [
      [notStarted, on(10, 15)],
      [ended, on(8, 15)],
    ],
  ],
  ['the next one rather than one that was last seen days ago', [notStarted, on(12, 15)], [[live, on(6, 20)]]],
  ['the next one rather than today’s result', [notStarted, on(12, 15)], [[ended, on(9, 15)]]],
  [
    'the last one, which ended today',
    [ended, on(9, 16)],
    [
      [ended, on(9, 11)],
      [closed, on(8, 20)],
    ],
  ],
  [
    'none that was called off or has no state',
    undefined,
    [
      [closed, on(20, 15)],
      [0, on(9, 20)],
    ],
  ],
] as const)('the match that matters is %s', async (_, closest, others) => {
  const all = [...others, ...(closest ? [closest] : [])]
  const games = all.map(([StateId, ScheduleTo], Id) =>
    blank(GAME_NEW, { Id: String(Id), TournamentId: ourLeague, StateId, ScheduleTo }),
  )
  const elsewhere = blank(GAME_NEW, { Id: 'elsewhere', StateId: live, ScheduleTo: today })
  await replaceAll(GAME_NEW, [...games, elsewhere])
  const [found] = await find(GetClosestGame_New(ourLeague, today))
  expect(found?.ScheduleTo).toEqual(closest?.[1])
})
