/** What the screens of the partner network read from the tables. */
import { as, compute, select, sql } from '../../core_service/query'
import {
  ADDRESS,
  CATEGORY,
  CONTACT,
  DISCOUNT,
  DISCOUNTTYPE,
  PARTNER,
  PARTNERADDRESS,
  PARTNERCATEGORY,
  PARTNERCONTACT,
  REGION,
} from '../../core_service/tables'
import { midnight, nullDate } from '../../runtime/dates'
import { integer } from '../../runtime/record'
import { cardCredit } from './discount_kinds'

/** What partners are sought by: the club's numbers. An empty one leaves out nobody. */
export interface PartnerFilter {
  readonly CategoryExtId: string
  readonly RegionExtId: string
  readonly DiscountTypeExtId: string
}

export const noFilter: PartnerFilter = { CategoryExtId: '', RegionExtId: '', DiscountTypeExtId: '' }

/** A partner in no category is known from a movement of the card alone, by its name. */
const isIn = (CategoryExtId: string) =>
  CategoryExtId === ''
    ? sql`${PARTNER.Id} in (select ${PARTNERCATEGORY.PartnerId} from ${PARTNERCATEGORY})`
    : sql`${PARTNER.Id} in (
        select ${PARTNERCATEGORY.PartnerId} from ${PARTNERCATEGORY}
        join ${CATEGORY} on ${CATEGORY.Id} = ${PARTNERCATEGORY.CategoryId}
        where ${CATEGORY.ExternalId} = ${CategoryExtId})`

const hasShopIn = (RegionExtId: string) =>
  RegionExtId === ''
    ? sql`true`
    : sql`${PARTNER.Id} in (
        select ${PARTNERADDRESS.PartnerId} from ${PARTNERADDRESS}
        join ${ADDRESS} on ${ADDRESS.Id} = ${PARTNERADDRESS.AddressId}
        join ${REGION} on ${REGION.Id} = ${ADDRESS.RegionId}
        where ${REGION.ExternalId} = ${RegionExtId})`

const Other = as(DISCOUNT, 'Other')
const OtherType = as(DISCOUNTTYPE, 'OtherType')

/** A partner's own discounts have no dates; those of a campaign count from its first day until the end of its last one. */
const isValid = (discount: Pick<typeof DISCOUNT, 'StartOn' | 'EndOn'>) => {
  const today = midnight(new Date())
  return sql`(${discount.StartOn} < ${midnight(today, 1)}
    and (${discount.EndOn} <= ${nullDate} or ${discount.EndOn} >= ${today}))`
}

/**
 * The partners that a filter lets through, each once, with one discount of the kind that is sought: its own before that of
 * a campaign, and of several that go to the card the highest, which is a percentage.
 */
const partnersWithDiscount = (filter: PartnerFilter, which: ReturnType<typeof sql>) => {
  const rank =
    filter.DiscountTypeExtId === cardCredit
      ? sql`cast(${Other.Value} as real) desc, ${Other.Id}`
      : sql`${Other.CampaignId} is not null, ${Other.Id}`
  const isOfKind =
    filter.DiscountTypeExtId === '' ? sql`true` : sql`${OtherType.ExternalId} = ${filter.DiscountTypeExtId}`
  return select(
    [PARTNER, DISCOUNT, DISCOUNTTYPE],
    sql`left join ${DISCOUNT} on ${DISCOUNT.Id} = (
        select ${Other.Id} from ${Other}
        left join ${OtherType} on ${OtherType.Id} = ${Other.DiscountTypeId}
        where ${Other.PartnerId} = ${PARTNER.Id} and ${isOfKind} and ${isValid(Other)}
        order by ${rank} limit 1)
      left join ${DISCOUNTTYPE} on ${DISCOUNTTYPE.Id} = ${DISCOUNT.DiscountTypeId}
      where ${isIn(filter.CategoryExtId)} and ${hasShopIn(filter.RegionExtId)}
        and ${filter.DiscountTypeExtId === '' ? sql`true` : sql`${DISCOUNT.Id} is not null`} and ${which}
      order by ${PARTNER.Place}, ${PARTNER.Id}`,
  )
}
export type PartnerRow = ReturnType<ReturnType<typeof partnersWithDiscount>['read']>

export const partnersBy = (filter: PartnerFilter) => partnersWithDiscount(filter, sql`true`)

/** Those that the club recommends, in its order. */
export const highlightedIn = (CategoryExtId: string) =>
  partnersWithDiscount({ ...noFilter, CategoryExtId }, sql`${PARTNER.IsHighlight}`)

export const countIn = (CategoryExtId: string) =>
  compute({ Partners: integer() }, sql`select count(*) from ${PARTNER} where ${isIn(CategoryExtId)}`)

/** By the club's own numbers: the phone's tell only of which it heard first, perhaps in a movement of the card. */
const inClubOrder = sql`order by cast(${CATEGORY.ExternalId} as integer), ${CATEGORY.Id}`

/** As the club has told them, also where no partner is known yet. */
export const allCategories = select(CATEGORY, sql`where ${CATEGORY.ExternalId} <> '' ${inClubOrder} limit 50`)
export const allDiscountTypes = select(DISCOUNTTYPE, sql`order by ${DISCOUNTTYPE.Id} limit 50`)

/** What can be chosen: lists without what nobody would be found by. */
export const categories = select(
  CATEGORY,
  sql`where ${CATEGORY.Id} in (select ${PARTNERCATEGORY.CategoryId} from ${PARTNERCATEGORY}) ${inClubOrder}`,
)
export const discountTypes = select(
  DISCOUNTTYPE,
  sql`where ${DISCOUNTTYPE.Id} in (select ${DISCOUNT.DiscountTypeId} from ${DISCOUNT}) order by ${DISCOUNTTYPE.Id}`,
)
export const regions = select(
  REGION,
  sql`where ${REGION.Id} in (
      select ${ADDRESS.RegionId} from ${ADDRESS}
      join ${PARTNERADDRESS} on ${PARTNERADDRESS.AddressId} = ${ADDRESS.Id})
    order by ${REGION.Name}`,
)

/** Of two rows for one partner the first by name counts. */
const withExtId = (PartnerExtId: string) =>
  sql`where ${PARTNER.ExternalId} = ${PartnerExtId} order by ${PARTNER.Name} limit 1`

const numberOf = (PartnerExtId: string) => sql`(select ${PARTNER.Id} from ${PARTNER} ${withExtId(PartnerExtId)})`

/** Whom the club tells of has a way to be reached; of others, movements of the card know the name alone. */
export const partnerBy = (PartnerExtId: string) =>
  select(
    PARTNER,
    sql`where ${PARTNER.Id} = ${numberOf(PartnerExtId)}
      and ${PARTNER.Id} in (select ${PARTNERCONTACT.PartnerId} from ${PARTNERCONTACT})`,
  )

/** What a partner grants now, by itself and in campaigns. */
export const discountsOf = (PartnerExtId: string) =>
  select(
    [DISCOUNT, DISCOUNTTYPE],
    sql`left join ${DISCOUNTTYPE} on ${DISCOUNTTYPE.Id} = ${DISCOUNT.DiscountTypeId}
      where ${DISCOUNT.PartnerId} = ${numberOf(PartnerExtId)} and ${isValid(DISCOUNT)}
      order by ${DISCOUNT.CampaignId} is not null, ${DISCOUNT.Id}`,
  )

export const contactsOf = (PartnerExtId: string) =>
  select(
    CONTACT,
    sql`join ${PARTNERCONTACT} on ${PARTNERCONTACT.ContactId} = ${CONTACT.Id}
      where ${PARTNERCONTACT.PartnerId} = ${numberOf(PartnerExtId)} and ${CONTACT.IsPreferencial}`,
  )

export const shopsOf = (PartnerExtId: string) =>
  select(
    [ADDRESS, REGION, PARTNERADDRESS],
    sql`join ${PARTNERADDRESS} on ${PARTNERADDRESS.AddressId} = ${ADDRESS.Id}
      left join ${REGION} on ${REGION.Id} = ${ADDRESS.RegionId}
      where ${PARTNERADDRESS.PartnerId} = ${numberOf(PartnerExtId)} order by ${PARTNERADDRESS.Id}`,
  )
