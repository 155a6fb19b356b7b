import { expect, it } from 'vitest'
import { isAtLeast } from './version'

it.each([
  ['1.9', '1.10', true],
  ['2.10.0', '2.9.9', false],
  ['2.9.9', '3.0', true],
  ['1.2.0', '1.2', true],
  ['1.2.1', '1.2', false],
  ['', '0.1', true],
])('with %s as the oldest accepted version, %s may be used: %s', (minimum, installed, isAccepted) => {
  expect(isAtLeast(minimum, installed)).toBe(isAccepted)
})
