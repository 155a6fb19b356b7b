/** Countries, languages and regions that the app knows from its first start. */
import { countryName } from '../../src/common/account/country_names'
import { callingCodes } from '../../src/common/phone_numbers'
import { GetBoot } from '../../src/core_service/endpoints'
import { answer } from '../server/answers'
import { inLanguage } from './in_language'

/** What a country is called in the language that somebody asks in. */
export const countryIn = (code: string, language: string): string =>
  countryName(code, code, inLanguage(['pt-PT', 'en-US', 'es-ES'], language))

/** Where most members live comes first. */
const countries = ['PT', 'ES', 'FR', 'LU', 'CH', 'DE', 'GB', 'BR', 'AO', 'MZ', 'CV', 'GW', 'ST', 'US', 'CA']

export const regions = [
  ...[
    'Aveiro',
    'Beja',
    'Braga',
    'Bragança',
    'Castelo Branco',
    'Coimbra',
    'Évora',
    'Faro',
    'Guarda',
    'Leiria',
    'Lisboa',
  ],
  ...['Portalegre', 'Porto', 'Santarém', 'Setúbal', 'Viana do Castelo', 'Vila Real', 'Viseu', 'Açores', 'Madeira'],
]

const languages = [
  ['pt-PT', 'Português'],
  ['en-US', 'English'],
  ['es-ES', 'Español'],
] as const

answer(GetBoot, (_, { language }) => ({
  ServerCountryList: countries.map((Code, index) => ({
    Id: index + 1,
    Name: countryIn(Code, language),
    Code,
    Prefix: callingCodes.get(Code) ?? '',
  })),
  ServerLanguageList: languages.map(([Code, Name], index) => ({ Id: index + 1, Code, Name })),
  ServerRegionList: regions.map((Name, index) => ({
    Id: index + 1,
    ExternalId: `${index + 1}`,
    Name,
    ServerCountryId: 1,
  })),
}))
