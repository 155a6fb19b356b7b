import { BreakDate, RebuildDate, Str_Date } from '../../common/date_parts'
import { blank, date, dateTime, decimal, type RecordOf, record, shape, text } from '../../runtime/record'

/** Which movements of the loyalty card are listed. */
export const Filter_OptMovement = shape({
  Search: text(),
  DateTo: date(),
  DateToComp: record(Str_Date),
  DateFrom: date(),
  DateFromComp: record(Str_Date),
  // A category's name.
  Category: text(),
  ValueFrom: decimal(),
  ValueTo: decimal(),
  DiscountType: text(),
})
export type Filter_OptMovement = RecordOf<typeof Filter_OptMovement>

/** A movement of the loyalty card, in euros. */
export const Str_Movement = shape({
  ExternalId: text(),
  Date: dateTime(),
  // The partner's name, or where it was if that was none.
  Partner: text(),
  Discount: decimal(),
  // What the card was given, or less than 0 for what was paid with it.
  CreditQmrCard: decimal(),
  PayedValue: decimal(),
  OriginalValue: decimal(),
  Operation: text(),
  Local: text(),
  Description: text(),
})
export type Str_Movement = RecordOf<typeof Str_Movement>

/** The same day some months earlier, or that month's last one: there is no 31 February. */
export function monthsBefore(now: Date, months: number): Date {
  const { Year, Month } = BreakDate(new Date(now.getFullYear(), now.getMonth() - months, 1))
  return RebuildDate({ Year, Month, Day: now.getDate() })
}

/** The movements between two days. */
export const inPeriod = (DateFrom: Date, DateTo: Date): Filter_OptMovement =>
  blank(Filter_OptMovement, {
    DateTo,
    DateToComp: BreakDate(DateTo),
    DateFrom,
    DateFromComp: BreakDate(DateFrom),
  })

/**
 * An amount as people write it: "12,5", "12.5", "1.000,50", "€ 20". Nothing typed is 0, and what is no amount is nothing.
 */
export function amountIn(typed: string): number | undefined {
  const figures = typed.replace(/[€\s]/g, '')
  if (figures === '') return 0
  if (!/^\d+([.,]\d{3})*([.,]\d{1,2})?$/.test(figures)) return undefined
  const [, whole = '', cents = ''] = /^(.*?)(?:[.,](\d{1,2}))?$/.exec(figures) ?? []
  return Number(`${whole.replace(/[.,]/g, '')}.${cents}`)
}

/** What the list begins with. */
export const lastMonth = (now: Date): Filter_OptMovement => inPeriod(monthsBefore(now, 1), monthsBefore(now, 0))

/** What a person has chosen: not the period, if it is still what the list begins with. That one moves with the day. */
export function chosenIn(filter: Filter_OptMovement, begins: Filter_OptMovement): Partial<Filter_OptMovement> {
  const { DateFrom, DateFromComp, DateTo, DateToComp, ...others } = filter
  const isChosen = DateFrom.getTime() !== begins.DateFrom.getTime() || DateTo.getTime() !== begins.DateTo.getTime()
  return isChosen ? filter : others
}
