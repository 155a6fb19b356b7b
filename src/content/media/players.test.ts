import { expect, it } from 'vitest'
import { isPlayedHere } from './players'

it.each([
  ['/videos/goal.webm', true],
  ['', true],
  ['https://WWW.YOUTUBE.COM/watch?v=1', false],
  ['https://youtu.be/1', false],
  ['https://quelmar.example/?from=vimeo.com', false],
])('plays %s itself: %s', (address, expected) => {
  expect(isPlayedHere(address)).toBe(expected)
})
