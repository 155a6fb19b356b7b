/** What the card's screen reads from the tables. */
import { holds } from '../../common/search'
import { select, sql } from '../../core_service/query'
import { CATEGORY, DISCOUNT, DISCOUNTTYPE, MOVEMENT, PARTNER } from '../../core_service/tables'
import { midnight } from '../../runtime/dates'
import { cardCredit, directDiscount } from '../network/discount_kinds'
import type { Filter_OptMovement, Str_Movement } from './filter'

/** What a movement tells by itself of the kind of its discount. Money paid back takes the discount back with it. */
const amounts: Readonly<Record<string, ReturnType<typeof sql>>> = {
  [cardCredit]: sql`(${MOVEMENT.CreditZVKCard} > 0 or (${MOVEMENT.CreditZVKCard} < 0 and ${MOVEMENT.PayedValue} < 0))`,
  [directDiscount]: sql`${MOVEMENT.Discount} <> 0`,
}

/** The movements that a filter lets through, the latest first. What was typed is compared by `searchMovements`. */
export const movementsBy = ({ DateFrom, DateTo, Category, ValueFrom, ValueTo, DiscountType }: Filter_OptMovement) =>
  select(
    [MOVEMENT, PARTNER],
    sql`left join ${PARTNER} on ${PARTNER.Id} = ${MOVEMENT.PartnerId}
      left join ${CATEGORY} on ${CATEGORY.Id} = ${MOVEMENT.CategoryId}
      where ${MOVEMENT.MovimentDate} >= ${midnight(DateFrom)} and ${MOVEMENT.MovimentDate} < ${midnight(DateTo, 1)}
        and ${Category === '' ? sql`true` : sql`${CATEGORY.Name} = ${Category}`}
        and ${ValueFrom === 0 ? sql`true` : sql`${MOVEMENT.PayedValue} >= ${ValueFrom}`}
        and ${ValueTo === 0 ? sql`true` : sql`${MOVEMENT.PayedValue} <= ${ValueTo}`}
        and ${DiscountType === '' ? sql`true` : (amounts[DiscountType] ?? grants(DiscountType))}
      order by ${MOVEMENT.MovimentDate} desc`,
  )

/** Of other kinds a movement says nothing; its partner does, unless it was for a discount or a credit. */
const grants = (DiscountType: string) =>
  sql`${MOVEMENT.Discount} = 0 and ${MOVEMENT.CreditZVKCard} = 0 and ${PARTNER.Id} in (
    select ${DISCOUNT.PartnerId} from ${DISCOUNT}
    join ${DISCOUNTTYPE} on ${DISCOUNTTYPE.Id} = ${DISCOUNT.DiscountTypeId}
    where ${DISCOUNTTYPE.ExternalId} = ${DiscountType})`

type MovementRow = ReturnType<ReturnType<typeof movementsBy>['read']>

const movementOf = ({ MOVEMENT: row, PARTNER: { Name } }: MovementRow): Str_Movement => ({
  ...row,
  Date: row.MovimentDate,
  Partner: Name || row.Local,
  CreditQmrCard: row.CreditZVKCard,
})

/** The movements with what was typed in any of their words. */
export const searchMovements = (rows: readonly MovementRow[], Search: string): Str_Movement[] =>
  rows
    .map(movementOf)
    .filter(({ Partner, Local, Description, Operation }) =>
      holds(`${Partner} ${Local} ${Description} ${Operation}`, Search),
    )
