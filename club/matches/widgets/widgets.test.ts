import { expect, it } from 'vitest'
import * as widgets from '../../../src/matches/sports_data/widgets'
import { handle } from '../../server'
import { lineUpOf } from '../people'
import { matches } from '../season'
import { quelmar, teams } from '../teams'
import { courseOf } from './course'

it('tells of every match as many goals as its score has, by players who are on the pitch', () => {
  const played = matches.filter(({ score }) => score)
  expect(played.length).toBeGreaterThan(14)
  for (const match of played) {
    const goals = courseOf(match).filter(({ kind }) => kind === 'goal')
    const score = [match.home, match.away].map(team => goals.filter(goal => goal.team === team).length)
    expect([match.id, ...score]).toEqual([match.id, ...(match.score ?? [])])
    const changes = courseOf(match).filter(({ kind }) => kind === 'substitution')
    for (const { team, player, minute } of goals) {
      expect(lineUpOf(team).lines.flat()).toContainEqual(player)
      expect(changes.filter(left => left.player.id === player.id && left.minute <= minute)).toEqual([])
    }
  }
})

it('lines up eleven players of every team, each once', () => {
  for (const team of teams)
    expect(
      new Set(
        lineUpOf(team)
          .lines.flat()
          .map(({ id }) => id),
      ).size,
    ).toBe(11)
})

it('draws whatever widget the app asks for, and nothing else', async () => {
  const about = {
    matchId: '4114',
    tournamentId: '52',
    teamUid: quelmar.id.split(':')[2] ?? '',
    playerId: 'sr:player:71009',
  }
  const draw = async (name: string, options: object) => {
    const inputs = new URLSearchParams({ ...options, language: 'en' })
    return handle(new Request(`http://quelmar.example/sports-data/${name}?${inputs}`), '127.0.0.1')
  }
  for (const { name, options } of Object.values(widgets)) {
    const answer = await draw(name, options(about))
    expect([name, answer.status, (await answer.text()).length > 100]).toEqual([name, 200, true])
  }
  expect((await draw('constructor', {})).status).toBe(404)
})
