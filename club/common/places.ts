/** Countries, languages and regions that the app knows from its first start. */
import { GetBoot } from '../../src/core_service/endpoints'
import { answer } from '../server/answers'

const countries = [
  ['Portugal', 'PT', '351'],
  ['Espanha', 'ES', '34'],
  ['França', 'FR', '33'],
  ['Luxemburgo', 'LU', '352'],
  ['Suíça', 'CH', '41'],
  ['Alemanha', 'DE', '49'],
  ['Reino Unido', 'GB', '44'],
  ['Brasil', 'BR', '55'],
  ['Angola', 'AO', '244'],
  ['Moçambique', 'MZ', '258'],
  ['Cabo Verde', 'CV', '238'],
  ['Guiné-Bissau', 'GW', '245'],
  ['São Tomé e Príncipe', 'ST', '239'],
  ['Estados Unidos', 'US', '1'],
  ['Canadá', 'CA', '1'],
] as const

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

answer(GetBoot, () => ({
  ServerCountryList: countries.map(([Name, Code, Prefix], index) => ({ Id: index + 1, Name, Code, Prefix })),
  ServerLanguageList: languages.map(([Code, Name], index) => ({ Id: index + 1, Code, Name })),
  ServerRegionList: regions.map((Name, index) => ({
    Id: index + 1,
    ExternalId: `${index + 1}`,
    Name,
    ServerCountryId: 1,
  })),
}))
