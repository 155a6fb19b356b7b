import { expect, it } from 'vitest'
import { nullDate } from '../runtime/dates'
import { BreakDate, GetDaysOfMonth, GetMonths, RebuildDate } from './date_parts'
import { BreakBirthdate, JoinBirthdate } from './older/birthdate'

it.each([
  ['pt-PT', 'Fevereiro', 'Outubro'],
  ['en-US', 'February', 'October'],
  ['es-ES', 'febrero', 'octubre'],
  ['en-us', 'Fevereiro', 'Outubro'],
])('names the months in %s', (language, february, october) => {
  const months = GetMonths(language)
  expect(months).toHaveLength(12)
  expect(months[1]).toEqual({ MonthNr: '02', MonthName: february })
  expect(months[9]).toEqual({ MonthNr: '10', MonthName: october })
})

it.each([
  ['02', 2024, 29],
  ['02', 1900, 28],
  ['02', 2000, 29],
  ['07', 2023, 31],
  ['08', 2023, 31],
  ['09', 2023, 30],
])('month %s of %d has %d days', (month, year, days) => {
  expect(GetDaysOfMonth(month, year)).toBe(days)
})

it('takes a date apart and puts it together again', () => {
  const date = new Date(2024, 2, 5)
  expect(BreakDate(date)).toEqual({ Year: 2024, Month: '03', Day: 5 })
  expect(RebuildDate(BreakDate(date))).toEqual(date)
  expect(RebuildDate(BreakDate(nullDate))).toEqual(nullDate)
})

it.each([
  [new Date(1990, 0, 31), { Day: 31, Month: 1, Year: 1990 }],
  [nullDate, { Day: 0, Month: 0, Year: 0 }],
])('a date of birth in numbers, known or not: %s', (date, parts) => {
  expect(BreakBirthdate(date)).toEqual(parts)
  expect(JoinBirthdate(parts)).toEqual(date)
  expect(JoinBirthdate({ ...parts, Month: 0 })).toEqual(nullDate)
})

it('gives the last day of the month for a day that the month does not have', () => {
  expect(RebuildDate({ Year: 2023, Month: '02', Day: 31 })).toEqual(new Date(2023, 1, 28))
})
