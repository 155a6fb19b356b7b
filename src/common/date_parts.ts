import { dayText, parseDate } from '../runtime/dates'
import { integer, type RecordOf, shape, text } from '../runtime/record'
import { monthNames } from './formats'

/** A month to choose: "01" to "12", and its name. */
export const Str_Month = shape({ MonthNr: text(), MonthName: text() })
export type Str_Month = RecordOf<typeof Str_Month>

/** A day to choose. */
export const DayOption = shape({ Day: integer() })
export type DayOption = RecordOf<typeof DayOption>

/** A date as three choices; the month is the MonthNr of its option. */
export const Str_Date = shape({ Year: integer(), Month: text(), Day: integer() })
export type Str_Date = RecordOf<typeof Str_Date>

export const GetMonths = (language: string): Str_Month[] =>
  monthNames(language).map((MonthName, index) => ({ MonthNr: String(index + 1).padStart(2, '0'), MonthName }))

export const GetDaysOfMonth = (month: string, year: number): number => new Date(year, Number(month), 0).getDate()

export const dayOptions = (count: number): DayOption[] =>
  Array.from({ length: count }, (_, index) => ({ Day: index + 1 }))

export function BreakDate(date: Date): Str_Date {
  const [year, Month = '', day] = dayText(date).split('-')
  return { Year: Number(year), Month, Day: Number(day) }
}

/** The chosen date; a day that the month doesn't have becomes the month's last one. */
export function RebuildDate({ Year, Month, Day }: Str_Date): Date {
  const day = Math.min(Day, GetDaysOfMonth(Month, Year))
  return parseDate(`${String(Year).padStart(4, '0')}-${Month}-${String(day).padStart(2, '0')}`)
}
