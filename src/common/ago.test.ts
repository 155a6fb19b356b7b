import { expect, it } from 'vitest'
import { ago } from './ago'

it.each([
  ['half a minute ago', new Date(2026, 0, 7, 21, 59, 30), 'Agora'],
  ['on Monday night', new Date(2026, 0, 5, 23, 30), 'Há 1 dia'],
  ['in the December before last', new Date(2024, 11, 20), 'Há 1 ano'],
])('tells on Wednesday night how long ago something was that happened %s', (_, date, expected) => {
  expect(ago(date, new Date(2026, 0, 7, 22, 0))).toBe(expected)
})
