import { saveChanged } from '../../common/diff_sync'
import type { Database } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { DISCOUNT, type DISCOUNTRec, DISCOUNTTYPE } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import type { Types } from '../records'
import { numbersIn } from './numbered_rows'

/** What all answers have in common that tell of a discount. */
interface ToldDiscount {
  readonly Id: string
  readonly Value: string
  readonly Description: string
  readonly LargeImage: string
  readonly IsPromotion: boolean
  readonly DiscountType: Types
}

/** A discount, and what the tables say of it beside its own texts. */
interface Granted {
  readonly discount: ToldDiscount
  readonly belongs: Partial<DISCOUNTRec> & Pick<DISCOUNTRec, 'PartnerId'>
}

/** Writes discounts, of a partner or a campaign. What is told of a known one takes the place of what was told before. */
export async function keepDiscounts(database: Database, granted: readonly Granted[]): Promise<void> {
  const told = granted.map(({ discount: { DiscountType } }) =>
    blank(DISCOUNTTYPE, { ExternalId: DiscountType.Id, Name: DiscountType.Name, OfflineURI: DiscountType.IconImage }),
  )
  const types = await numbersIn(database, DISCOUNTTYPE, 'ExternalId', told)
  // These names come in the language that was asked for; those of the list of kinds may not.
  const renamed = new Map(told.map(type => [type.ExternalId, { ...type, Id: types.get(type.ExternalId) ?? 0 }]))
  await saveChanged(database, DISCOUNTTYPE, [...renamed.values()])
  const ids = granted.map(({ discount }) => discount.Id)
  const rows = await database.find(select(DISCOUNT, sql`where ${DISCOUNT.ExternalId} in ${ids}`))
  const held = new Map(rows.map(row => [row.ExternalId, row]))
  await saveChanged(
    database,
    DISCOUNT,
    granted.map(({ discount: { Id, Value, Description, LargeImage, IsPromotion, DiscountType }, belongs }) => ({
      ...(held.get(Id) ?? blank(DISCOUNT)),
      ...belongs,
      ExternalId: Id,
      Value,
      Description,
      OfflineURI: LargeImage,
      IsPromotion,
      DiscountTypeId: types.get(DiscountType.Id) ?? 0,
    })),
  )
}

/** Takes away what partners no longer grant. The discounts of a campaign are the campaign's. */
export const removeEnded = (database: Database, partners: readonly number[], granted: readonly string[]) =>
  database.removeWhere(
    DISCOUNT,
    sql`${DISCOUNT.PartnerId} in ${partners} and ${DISCOUNT.CampaignId} is null and ${DISCOUNT.ExternalId} not in ${granted}`,
  )
