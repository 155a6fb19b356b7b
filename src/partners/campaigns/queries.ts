/** What the screens of the campaigns read from the tables. */
import { select, sql } from '../../core_service/query'
import { CAMPAIGN, DISCOUNT, DISCOUNTTYPE, PARTNER } from '../../core_service/tables'

/** All of them, also what is over: the card may still hold what it gave. */
export const campaigns = select(CAMPAIGN, sql`order by ${CAMPAIGN.Id} limit 50`)

const withPartner = sql`left join ${PARTNER} on ${PARTNER.Id} = ${DISCOUNT.PartnerId}
  left join ${DISCOUNTTYPE} on ${DISCOUNTTYPE.Id} = ${DISCOUNT.DiscountTypeId}`

/** What all campaigns grant. */
export const granted = select(
  [DISCOUNT, PARTNER, DISCOUNTTYPE],
  sql`${withPartner} where ${DISCOUNT.CampaignId} in (select ${CAMPAIGN.Id} from ${CAMPAIGN}) order by ${DISCOUNT.Id}`,
)

export type Granted = ReturnType<typeof granted.read>

/** A discount of a campaign, by the club's number. */
export const discountBy = (DiscountId: string) =>
  select(
    [DISCOUNT, CAMPAIGN, PARTNER, DISCOUNTTYPE],
    sql`join ${CAMPAIGN} on ${CAMPAIGN.Id} = ${DISCOUNT.CampaignId} ${withPartner}
      where ${DISCOUNT.ExternalId} = ${DiscountId} limit 1`,
  )
