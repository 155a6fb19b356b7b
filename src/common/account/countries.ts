import { first, transaction } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { COUNTRY, type COUNTRYRec } from '../../core_service/tables'
import { guarded } from '../../runtime/errors'
import { FormatCountryCode } from '../formats'
import { callInLanguage } from '../language'
import { callingCodes } from '../phone_numbers'
import { ApiV_versionMembersCountriesGet } from './endpoints'

/** All that something can be sent to, or called. */
export const countries = select(COUNTRY, sql`where ${COUNTRY.Code} <> '' limit 250`)

/** Portugal; a blank record while the countries are not there. */
export const GetDefaultCountry = (): Promise<COUNTRYRec> =>
  first(COUNTRY, sql`where upper(${COUNTRY.Code}) = ${'PT'} order by ${COUNTRY.Name}`)

/** Completes the countries with those that the club knows; answers how many these are. */
export const LoadCountry = (): Promise<number> =>
  guarded('Region.LoadCountry', 0, async () => {
    const { Response } = await callInLanguage(ApiV_versionMembersCountriesGet, {})
    await transaction(async database => {
      const known = new Map(
        (await database.find(select(COUNTRY))).map(country => [country.Code.toUpperCase(), country]),
      )
      const rows = Response.map(({ Name, IsO2 }) => {
        const Code = FormatCountryCode(IsO2)
        return { Id: 0, Prefix: callingCodes.get(Code) ?? '', ...known.get(Code), Code, Name }
      })
      await database.saveAll(COUNTRY, rows)
    })
    return Response.length
  })
