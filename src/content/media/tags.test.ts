import { expect, it } from 'vitest'
import { chosen, type MediaChoice, mediaFilters, tagsBeside } from './tags'

const tags = ['GAME', 'ALL', 'futebol', 'clube'].map((Id, Order) => ({ Id, Value: Id, Order }))

it.each([
  ['ALL', '', [undefined, 'ALL', 'futebol']],
  ['ALL', 'sr:match:1', ['GAME', 'ALL', 'futebol']],
  ['GAME', 'sr:match:1', [undefined, 'GAME', 'ALL']],
  ['clube', '', ['futebol', 'clube', undefined]],
  ['gone', '', [undefined, undefined, undefined]],
])('stops at the ends of the tags: %s, match "%s"', (TagKey, GameId, expected) => {
  const { previous, current, next } = tagsBeside(tags, TagKey, GameId)
  expect([previous?.Id, current?.Id, next?.Id]).toEqual(expected)
})

it('lets a chosen filter change places with the one on the button', () => {
  const steps: MediaChoice[] = ['Gallery', 'Video', 'All']
  let choices: readonly MediaChoice[] = mediaFilters
  const seen = steps.map(choice => {
    choices = chosen(choices, choice)
    return choices.join()
  })
  expect(seen).toEqual(['Gallery,All,Video', 'Video,All,Gallery', 'All,Video,Gallery'])
})
