import { expect, it } from 'vitest'
import { nullDate } from '../runtime/dates'
import { kickOffText } from './wording'

const now = new Date(2026, 4, 4, 23, 50)

it.each([
  ['hoje 20:30', new Date(2026, 4, 4, 20, 30), false],
  ['amanhã 00:10', new Date(2026, 4, 5, 0, 10), false],
  ['9 mai 20:30', new Date(2026, 4, 9, 20, 30), false],
  ['3 mai 20:30', new Date(2026, 4, 3, 20, 30), false],
  ['9 mai', new Date(2026, 4, 9), true],
  ['data por marcar', nullDate, false],
])('says "%s"', (text, date, isTimeOpen) => {
  expect(kickOffText(date, isTimeOpen, now)).toBe(text)
})
