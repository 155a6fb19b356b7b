import { expect, it } from 'vitest'
import { GAME_NEW, STATE } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { type Choice, listed, tournamentsBeside } from './list'
import { followed, type Rest, restAfter } from './swipe_card'

/** Twelve matches, the latest first: six to come, "now" and five that were played. */
const games = [
  ...Array.from({ length: 6 }, (_, index) => ({ Id: `+${6 - index}`, StateId: STATE.notStarted })),
  { Id: 'now', StateId: STATE.live },
  ...Array.from({ length: 5 }, (_, index) => ({ Id: `-${index + 1}`, StateId: index ? STATE.closed : STATE.ended })),
].map(game => ({ GAME_NEW: blank(GAME_NEW, game) }))

it.each<[Choice, boolean, string]>([
  ['all', false, '+1 -1 -2 -3 -4'],
  ['all', true, '+6 +5 +4 +3 +2 +1 -1 -2 -3 -4 -5'],
  ['coming', false, 'now +1 +2 +3'],
  ['played', true, '-1 -2 -3 -4 -5'],
])('lists the matches around the one on top: %s, whole: %s', (choice, isWhole, expected) => {
  expect(
    listed(games, 'now', choice, isWhole, new Date())
      .map(({ GAME_NEW }) => GAME_NEW.Id)
      .join(' '),
  ).toBe(expected)
})

it('leads from a tournament to its neighbours, and nowhere from one that is not listed', () => {
  const list = ['a', 'b', 'c'].map(Id => ({ Id }))
  expect(tournamentsBeside(list, 'a')).toEqual({ previous: undefined, next: 'b' })
  expect(tournamentsBeside(list, 'c')).toEqual({ previous: 'b', next: undefined })
  expect(tournamentsBeside(list, 'gone')).toEqual({})
})

it.each<[Rest, number, Rest]>([
  ['closed', -60, 'left'],
  ['closed', 60, 'right'],
  ['closed', -20, 'closed'],
  ['left', 60, 'closed'],
  ['left', -60, 'left'],
  ['right', -60, 'closed'],
])('a card that rests "%s" and is moved by %i comes to rest "%s"', (rest, moved, expected) => {
  expect(restAfter(rest, moved, 300)).toBe(expected)
})

it('moves the face with the finger, but not beyond what lies behind it', () => {
  expect(followed(0, -199, 300)).toBe(-199)
  expect(followed(-150, -200, 300)).toBe(-150)
  expect(followed(100, 151, 300)).toBe(100)
})
