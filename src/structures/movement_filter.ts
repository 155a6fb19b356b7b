import { blank, date, decimal, type RecordOf, record, shape, text } from '../runtime/record'
import { BreakDate, RebuildDate, Str_Date } from './date_parts'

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

/** A category or a discount type to choose. */
export const Str_FilterDrop = shape({ ExternalId: text(), Name: text() })
export type Str_FilterDrop = RecordOf<typeof Str_FilterDrop>

/** The movements of the last month. */
export function lastMonth(now: Date): Filter_OptMovement {
  const DateToComp = BreakDate(now)
  const { Year, Month } = BreakDate(new Date(now.getFullYear(), now.getMonth(), 0))
  const DateFrom = RebuildDate({ Year, Month, Day: now.getDate() })
  return blank(Filter_OptMovement, {
    DateTo: RebuildDate(DateToComp),
    DateToComp,
    DateFrom,
    DateFromComp: BreakDate(DateFrom),
  })
}
