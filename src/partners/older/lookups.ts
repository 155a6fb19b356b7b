/** What the lists call what partners are sought by, and the other way round. Nothing calls for them yet. */
import { first } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { CATEGORY, DISCOUNTTYPE, REGION } from '../../core_service/tables'
import { Async_LoadCategory, Async_LoadDiscountType, LoadRegion } from '../network/sync'

/** Looks again when the club has told its list anew, if the device knows none such. */
async function known<T extends { readonly Id: number }>(look: () => Promise<T>, load: () => Promise<boolean>) {
  const found = await look()
  return found.Id === 0 && (await load()) ? look() : found
}

const named = (table: typeof CATEGORY | typeof DISCOUNTTYPE | typeof REGION, load: () => Promise<boolean>) => {
  const look = (ExternalId: string) =>
    first<typeof CATEGORY | typeof DISCOUNTTYPE | typeof REGION>(
      table,
      sql`where ${table.ExternalId} = ${ExternalId} order by ${table.Name}`,
    )
  return async (ExternalId: string): Promise<string> => (await known(() => look(ExternalId), load)).Name
}

export const AdvPartner_CategoryName = named(CATEGORY, Async_LoadCategory)
export const AdvPartner_DiscountType = named(DISCOUNTTYPE, Async_LoadDiscountType)
export const AdvPartner_RegionName = named(REGION, LoadRegion)

/** The number of a category on this device; 0 if there is none of this name. */
export const LoadCategoryByName = async (CategoryName: string): Promise<number> =>
  (await known(() => first(CATEGORY, sql`where ${CATEGORY.Name} = ${CategoryName}`), Async_LoadCategory)).Id

/** The number of a region on this device, whatever the case of its name; 0 if there is none. */
export const LoadRegionByName = async (RegionName: string): Promise<number> =>
  (await first(REGION, sql`where upper(${REGION.Name}) = upper(${RegionName}) order by ${REGION.Name}`)).Id
