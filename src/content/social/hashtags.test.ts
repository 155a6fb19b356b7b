import { expect, it } from 'vitest'
import { marked, shortened } from './hashtags'

it.each([
  ['a'.repeat(100), 'a'.repeat(100)],
  ['a'.repeat(101), `${'a'.repeat(97)}...`],
  [`${'a'.repeat(96)}⚽️🏆🏆🏆`, `${'a'.repeat(96)}⚽...`],
  [`${'a'.repeat(95)}⚽🏆🏆🏆`, `${'a'.repeat(95)}⚽...`],
])('shortens %s', (text, expected) => {
  expect(shortened(text)).toBe(expected)
})

const span = (text: string) => `<span class="hashtag-text">${text}</span>`

it.each([
  ['Golo! #Quelmar #DaFoz', `Golo! ${span('#Quelmar')} ${span('#DaFoz')}`],
  ['#golaço ##foz # foz', `${span('#golaço')} #${span('#foz')} # foz`],
  ['Ver https://quelmar.example/#onze.', `Ver ${span('https://quelmar.example/#onze.')}`],
  ['HTTPS://quelmar.example https:// x', 'HTTPS://quelmar.example https:// x'],
  ['https://quelmar.example&nbsp;hoje', `${span('https://quelmar.example')}\u00a0hoje`],
  ['<b>#1</b> <a>Bilhetes</a>', `<b>${span('#1')}</b> Bilhetes`],
])('marks %s', (text, expected) => {
  expect(marked(text)).toBe(expected)
})
