import { byCountryName } from '../../common/account/country_names'
import { beginsWith, holds } from '../../common/search'
import type { COUNTRYRec } from '../../core_service/tables'

/** A few countries to begin with, and twice as many once the member types. */
const mostAtFirst = 5
const mostFound = 10

/** The countries with what was typed in their names, those first that begin with it. */
export function GetCountriesByNome(countries: readonly COUNTRYRec[], CountryVar: string): COUNTRYRec[] {
  // The club names those first that it sends most to.
  if (CountryVar.trim() === '') return countries.slice(0, mostAtFirst)
  const found = byCountryName(countries).filter(({ Name }) => holds(Name, CountryVar))
  const isFirst = ({ Name }: COUNTRYRec) => beginsWith(Name, CountryVar)
  return [...found.filter(isFirst), ...found.filter(country => !isFirst(country))].slice(0, mostFound)
}
