/** A date of birth in numbers. Nothing calls for it yet: the forms use `BreakDate` and `RebuildDate`. */
import { isNullDate, nullDate } from '../../runtime/dates'
import { BreakDate, GetDaysOfMonth, RebuildDate } from '../date_parts'

export const IsLeapYear = (Year: number): boolean => GetDaysOfMonth('02', Year) === 29

/** A date of birth in numbers; zeros while it isn't known. */
export function BreakBirthdate(BirthDate: Date) {
  if (isNullDate(BirthDate)) return { Day: 0, Month: 0, Year: 0 }
  const { Day, Month, Year } = BreakDate(BirthDate)
  return { Day, Month: Number(Month), Year }
}

/** The date of birth that the numbers name; none as long as one is missing. */
export const JoinBirthdate = ({ Day = 0, Month = 0, Year = 0 }): Date =>
  Day && Month && Year ? RebuildDate({ Day, Month: String(Month).padStart(2, '0'), Year }) : nullDate
