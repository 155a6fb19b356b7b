/** Fills the lists of countries, languages and regions, each while it is empty. */
import { blank, type RecordOf } from '../runtime/record'
import { call } from '../runtime/server_action'
import { transaction } from './database'
import { GetBoot } from './endpoints'
import { select } from './query'
import { COUNTRY, LANGUAGE, REGION } from './tables'

export const fetchPlaces = () => call(GetBoot, {})

export async function keepPlaces({
  ServerCountryList,
  ServerLanguageList,
  ServerRegionList,
}: RecordOf<typeof GetBoot.outputs>): Promise<void> {
  await transaction(async database => {
    const isEmpty = async (table: typeof COUNTRY | typeof LANGUAGE) => (await database.first(table)).Id === 0
    if (await isEmpty(COUNTRY)) {
      await database.saveAll(
        COUNTRY,
        ServerCountryList.map(({ Name, Code, Prefix }) => ({ Id: 0, Name, Code, Prefix })),
      )
    }
    if (await isEmpty(LANGUAGE)) {
      await database.saveAll(
        LANGUAGE,
        ServerLanguageList.map(({ Code, Name }) => ({ Id: 0, Code, Name })),
      )
    }
    // The one in the member's address outlasts a change of language.
    const regions = await database.find(select(REGION))
    if (regions.length < 2) {
      // The server numbers countries in its own way; the code is what both sides know.
      const codes = new Map(ServerCountryList.map(({ Id, Code }) => [Id, Code]))
      const countries = new Map((await database.find(select(COUNTRY))).map(({ Id, Code }) => [Code, Id]))
      await database.saveAll(
        REGION,
        ServerRegionList.filter(({ Name }) => Name !== regions[0]?.Name).map(({ ExternalId, Name, ServerCountryId }) =>
          blank(REGION, { ExternalId, Name, CountryId: countries.get(codes.get(ServerCountryId) ?? '') ?? 0 }),
        ),
      )
    }
  })
}

export const SyncBootstrap = async (): Promise<void> => keepPlaces(await fetchPlaces())
