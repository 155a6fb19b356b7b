/** Brings the loyalty programme to the device. Screens read the tables, and so also what was seen long ago. */
import { GetDefaultCountry } from '../../common/account/countries'
import { saveChanged } from '../../common/diff_sync'
import { callAsMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import type { Database, transaction } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CATEGORY, DISCOUNT, DISCOUNTTYPE, MOVEMENT, PARTNER, PARTNERNUMBER, REGION } from '../../core_service/tables'
import { kindOf } from '../../runtime/errors'
import { blank, type RecordOf } from '../../runtime/record'
import * as endpoints from '../endpoints'
import type { DiscountItem } from '../records'
import { keepDiscounts, removeEnded } from './keep_discounts'
import { DeletePartnerDetail, keepPartners, type ToldPartner } from './keep_partners'
import { numbersIn } from './numbered_rows'
import type { PartnerFilter } from './queries'

interface Told extends ToldPartner {
  readonly Discounts: readonly RecordOf<typeof DiscountItem>[]
}

/** Each part is written whole; between them, screens can read. */
const partnersAtOnce = 50

async function keepAll(write: typeof transaction, told: readonly Told[]): Promise<void> {
  const { Id: CountryId } = await GetDefaultCountry()
  for (let from = 0; from < told.length; from += partnersAtOnce) {
    const some = told.slice(from, from + partnersAtOnce)
    await write(async database => {
      const numbers = await keepPartners(database, some, CountryId)
      const granted = some.flatMap(({ Id, Discounts }) =>
        Discounts.map(discount => ({ discount, belongs: { PartnerId: numbers.get(Id) ?? 0 } })),
      )
      await keepDiscounts(database, granted)
      const ids = granted.map(({ discount }) => discount.Id)
      await removeEnded(database, [...numbers.values()], ids)
    })
  }
}

/** Marks the partners that the club recommends, in its order, and nobody else. */
async function markHighlighted(database: Database, highlighted: readonly string[]): Promise<void> {
  const partners = await database.find(select(PARTNER))
  const marked = partners.map(partner => {
    const Place = highlighted.indexOf(partner.ExternalId) + 1
    return { ...partner, Place, IsHighlight: Place > 0 }
  })
  await saveChanged(database, PARTNER, marked)
}

/** Removes partners that have left the programme; the card's movements still know them by name. */
async function removeGone(database: Database, which: ReturnType<typeof sql>): Promise<void> {
  const gone = await database.find(select(PARTNER, sql`where ${which}`))
  const numbers = gone.map(({ Id }) => Id)
  await DeletePartnerDetail(database, numbers)
  await database.removeWhere(DISCOUNT, sql`${DISCOUNT.PartnerId} in ${numbers}`)
  const named = sql`select ${MOVEMENT.PartnerId} from ${MOVEMENT} where ${MOVEMENT.PartnerId} in ${numbers}`
  await database.removeWhere(PARTNER, sql`${PARTNER.Id} in ${numbers} and ${PARTNER.Id} not in (${named})`)
}

const idsOf = (partners: readonly Told[]) => partners.map(({ Id }) => Id)

/** All partners. Those that show first are asked for by themselves, before the long answer with everybody. */
export const Async_AllPartners = () =>
  sync('Partner.Async_AllPartners', async write => {
    const highlighted = await callAsMember('LoadPartnerHighlighted', endpoints.ApiV_versionGetPartnersHighlighted, {})
    if (highlighted.Response.length > 0) {
      await keepAll(write, highlighted.Response)
      await write(database => markHighlighted(database, idsOf(highlighted.Response)))
    }
    const all = await callAsMember('LoadAllPartners', endpoints.ApiV_versionGetPartners, {})
    // Nobody at all is more likely a mistake than news.
    if (all.Response.length === 0) return false
    await keepAll(write, all.Response)
    await write(database => removeGone(database, sql`${PARTNER.ExternalId} not in ${idsOf(all.Response)}`))
    return true
  })

/** The partners that match; an empty filter leaves out nobody. */
export const LoadSearchPartner = ({ CategoryExtId, RegionExtId, DiscountTypeExtId }: PartnerFilter) =>
  sync('Partner.LoadSearchPartner', async write => {
    const { Response } = await callAsMember('LoadSearchPartner', endpoints.ApiV_versionGetPartners, {
      filterByCategoryId: CategoryExtId,
      filterByRegionId: RegionExtId,
      filterByDiscountTypeId: DiscountTypeExtId,
    })
    await keepAll(write, Response)
    return true
  })

/** One partner. True also when the club no longer has it: then there is none. */
export const Async_PartnerByExtId = (PartnerExtId: string) =>
  sync('Partner.Async_PartnerByExtId', async write => {
    const asked = { includeDiscounts: 'true', includeLocations: 'true', Id: PartnerExtId }
    const answer = await callAsMember('LoadPartnerByExtId', endpoints.ApiV_versionGetPartnerById, asked).catch(
      error => {
        if (kindOf(error) === 'user') return undefined
        throw error
      },
    )
    if (!answer) {
      await write(database => removeGone(database, sql`${PARTNER.ExternalId} = ${PartnerExtId}`))
      return true
    }
    if (answer.Response.Id !== PartnerExtId) return false
    await keepAll(write, [answer.Response])
    return true
  })

/** Writes a list in which a row is known by its name. */
async function keepByName<T extends typeof CATEGORY | typeof REGION>(
  write: typeof transaction,
  table: T,
  rows: readonly RecordOf<T>[],
): Promise<boolean> {
  await write(async database => {
    const held = await database.find(select<typeof CATEGORY | typeof REGION>(table, sql`order by ${table.Name} desc`))
    const numbers = new Map(held.map(({ Name, Id }) => [Name, Id]))
    const numbered = rows.map(row => ({ ...row, Id: numbers.get(row.Name) ?? 0 }))
    await saveChanged<typeof CATEGORY | typeof REGION>(database, table, numbered)
  })
  return true
}

export const Async_LoadCategory = () =>
  sync('API.Async_LoadCategory', async write => {
    const { Response } = await callAsMember('LoadCategory', endpoints.ApiV_versionGetCategories, {})
    const rows = Response.map(({ Id, Name, IconImage }) => blank(CATEGORY, { ExternalId: Id, Name, Icon: IconImage }))
    return keepByName(write, CATEGORY, rows)
  })

export const LoadRegion = () =>
  sync('Region.LoadRegion', async write => {
    const { Response } = await callAsMember('LoadRegion', endpoints.ApiV_versionGetRegions, {})
    const { Id: CountryId } = await GetDefaultCountry()
    const rows = Response.map(({ id, name }) => blank(REGION, { ExternalId: id, Name: name, CountryId }))
    return keepByName(write, REGION, rows)
  })

/** The one list that comes without a language: a name that came with a discount is better, and stays. */
export const Async_LoadDiscountType = () =>
  sync('Campaign.Async_LoadDiscountType', async write => {
    const { Response } = await callAsMember('LoadDiscountType', endpoints.ApiV_versionGetDiscountsTypes, {})
    const rows = Response.map(({ Id, Name, IconImage }) =>
      blank(DISCOUNTTYPE, { ExternalId: Id, Name, OfflineURI: IconImage }),
    )
    await write(database => numbersIn(database, DISCOUNTTYPE, 'ExternalId', rows))
    return true
  })

/** The cards that tell how large the network of partners is. */
export const Async_PartnerNumber = () =>
  sync('Partner.Async_PartnerNumber', async write => {
    const { Response } = await callAsMember('LoadPartnerNumber', endpoints.ApiV_versionGetPartnersContent, {})
    const cards = Response.map(({ Index, Title, ImageUrl }) =>
      blank(PARTNERNUMBER, { Id: Index, Index, Title, OfflineURI: ImageUrl }),
    )
    if (cards.length > 0) await write(database => database.replaceAll(PARTNERNUMBER, cards))
    return true
  })
