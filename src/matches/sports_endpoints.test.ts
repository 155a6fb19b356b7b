import { expect, it } from 'vitest'
import { newDevice } from '../../club/server/new_device'
import { API_GetAllMatchSeasonByTournament } from './older/endpoints'

it('lists the matches of a tournament in the season that the server has set', async () => {
  const club = await newDevice()
  club.mockResolvedValueOnce(Response.json({ MatchSeason: '2026', MatchReturn: 'all' }))
  club.mockResolvedValueOnce(Response.json({ Response: [{ id: 'sr:match:1', teams: [{ id: 'sr:competitor:1' }] }] }))
  const [match] = await API_GetAllMatchSeasonByTournament('1', 'sr:tournament:52')
  expect(match).toMatchObject({ id: 'sr:match:1', teams: [{ id: 'sr:competitor:1', isQuelmar: false, score: 0 }] })
  const asked = { version: '1', ReturnType: 'all', tournamentId: 'sr:tournament:52', SeasonId: '2026' }
  expect(JSON.parse(String(club.mock.calls[1]?.[1]?.body))).toEqual(asked)

  club.mockClear()
  club.mockRejectedValueOnce(new Error('no network'))
  await expect(API_GetAllMatchSeasonByTournament('1', 'sr:tournament:52')).rejects.toThrow('no answer')
  expect(club).toHaveBeenCalledTimes(1)
})
