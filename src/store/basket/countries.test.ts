import { afterEach, expect, it } from 'vitest'
import { COUNTRY } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { locale } from '../../runtime/texts'
import { GetCountriesByNome } from './countries'

const countries = [
  ['Portugal', 'PT'],
  ['Espanha', 'ES'],
  ['Alemanha', 'DE'],
  ['Reino Unido', 'GB'],
  ['Índia', 'IN'],
].map(([Name, Code]) => blank(COUNTRY, { Name, Code }))

afterEach(() => {
  locale.value = 'pt-PT'
})

it.each([
  ['en-US', 'germany', ['Germany']],
  ['es-ES', 'alemania', ['Alemania']],
  ['pt-PT', 'unido ', ['Reino Unido']],
  ['pt-PT', 'in', ['Índia', 'Reino Unido']],
])('finds in %s by "%s": %j', (language, typed, names) => {
  locale.value = language
  expect(GetCountriesByNome(countries, typed).map(({ Name }) => Name)).toEqual(names)
})
