/** Finds a country by its code or its number. Nothing calls for it yet: the screens go by the list of `account/countries.ts`. */
import { first } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { COUNTRY } from '../../core_service/tables'
import { FormatCountryCode } from '../formats'

/** The row of the country with a code, in any case; 0 if there is none. */
export const GetCountryByCode = async (CountryCode: string): Promise<number> =>
  (await first(COUNTRY, sql`where upper(${COUNTRY.Code}) = ${FormatCountryCode(CountryCode)}`)).Id

/** The code of the country in a row; empty if there is none. */
export const GetCountyById = async (CountryId = 0): Promise<string> =>
  (await first(COUNTRY, sql`where ${COUNTRY.Id} = ${CountryId}`)).Code
