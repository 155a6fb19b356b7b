/** Fills the lists of countries, languages and regions, each while it is empty. */
import { blank } from '../runtime/record'
import { call } from '../runtime/server_action'
import { GetBoot } from './endpoints'
import { select } from './query'
import { transaction } from './store'
import { COUNTRY, LANGUAGE, REGION } from './tables'

export async function SyncBootstrap(): Promise<void> {
  const { ServerCountryList, ServerLanguageList, ServerRegionList } = await call(GetBoot, {})
  await transaction(async store => {
    const isEmpty = async (table: typeof COUNTRY | typeof LANGUAGE | typeof REGION) =>
      (await store.first(table)).Id === 0
    if (await isEmpty(COUNTRY)) {
      await store.saveAll(
        COUNTRY,
        ServerCountryList.map(({ Name, Code, Prefix }) => ({ Id: 0, Name, Code, Prefix })),
      )
    }
    if (await isEmpty(LANGUAGE)) {
      await store.saveAll(
        LANGUAGE,
        ServerLanguageList.map(({ Code, Name }) => ({ Id: 0, Code, Name })),
      )
    }
    if (await isEmpty(REGION)) {
      // The server numbers countries in its own way; the code is what both sides know.
      const codes = new Map(ServerCountryList.map(({ Id, Code }) => [Id, Code]))
      const countries = new Map((await store.find(select(COUNTRY))).map(({ Id, Code }) => [Code, Id]))
      await store.saveAll(
        REGION,
        ServerRegionList.map(({ ExternalId, Name, ServerCountryId }) =>
          blank(REGION, { ExternalId, Name, CountryId: countries.get(codes.get(ServerCountryId) ?? '') ?? 0 }),
        ),
      )
    }
  })
}
