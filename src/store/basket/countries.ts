import { type Query, select, sql } from '../../core_service/query'
import { COUNTRY, type COUNTRYRec } from '../../core_service/tables'

/** A few countries to begin with, and twice as many once the member types. */
const mostAtFirst = 5
const mostFound = 10

/** The countries whose names begin as typed, and that something can be sent to. */
export function GetCountriesByNome(CountryVar: string): Query<COUNTRYRec> {
  const beginning = `${CountryVar.trim().replace(/[%_\\]/g, '\\$&')}%`
  const most = CountryVar.trim() === '' ? mostAtFirst : mostFound
  return select(
    COUNTRY,
    sql`where ${COUNTRY.Name} like ${beginning} escape '\\' and ${COUNTRY.Code} <> '' limit ${most}`,
  )
}
