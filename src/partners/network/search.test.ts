import { expect, it } from 'vitest'
import { DISCOUNT, DISCOUNTTYPE, PARTNER } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { cardCredit, directDiscount } from './discount_kinds'
import { noFilter, type PartnerRow } from './queries'
import { inOrder } from './search'

const row = (Name: string, Value: string): PartnerRow => ({
  PARTNER: blank(PARTNER, { Name }),
  DISCOUNT: blank(DISCOUNT, { Value }),
  DISCOUNTTYPE: blank(DISCOUNTTYPE),
})
const rows = [row('Zarco', '10%'), row('Ótica', '9%'), row('Padaria', '5%'), row('Bar', '5%')]

it.each([
  [cardCredit, ['Zarco', 'Ótica', 'Bar', 'Padaria']],
  [directDiscount, ['Bar', 'Ótica', 'Padaria', 'Zarco']],
])('shows partners with a discount of the kind "%s" in their order', (DiscountTypeExtId, names) => {
  const found = inOrder(rows, { ...noFilter, DiscountTypeExtId })
  expect(found.map(({ PARTNER: { Name } }) => Name)).toEqual(names)
})
