import { dayText, parseDate } from '../runtime/dates'
import { integer, type RecordOf, shape, text } from '../runtime/record'

/** A month to choose: "01" to "12", and its name. */
export const Str_Month = shape({ MonthNr: text(), MonthName: text() })
export type Str_Month = RecordOf<typeof Str_Month>

/** A day to choose. */
export const DayOption = shape({ Day: integer() })
export type DayOption = RecordOf<typeof DayOption>

/** A date as three choices; the month is the MonthNr of its option. */
export const Str_Date = shape({ Year: integer(), Month: text(), Day: integer() })
export type Str_Date = RecordOf<typeof Str_Date>

const portuguese = 'Janeiro, Fevereiro, Março, Abril, Maio, Junho, Julho, Agosto, Setembro, Outubro, Novembro, Dezembro'
const monthNames: Readonly<Record<string, string>> = {
  'en-US': 'January, February, March, April, May, June, July, August, September, October, November, December',
  'es-ES': 'Enero, febrero, marzo, abril, mayo, junio, julio, agosto, septiembre, octubre, noviembre, diciembre',
}

export const GetMonths = (language: string): Str_Month[] =>
  (monthNames[language] ?? portuguese)
    .split(', ')
    .map((MonthName, index) => ({ MonthNr: String(index + 1).padStart(2, '0'), MonthName }))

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

/** "05 mar": the month has three letters in every language. */
export function dayAndMonth(date: Date, language: string): string {
  const month = new Intl.DateTimeFormat(language, { month: 'short' }).format(date).slice(0, 3)
  return `${String(date.getDate()).padStart(2, '0')} ${month}`
}
