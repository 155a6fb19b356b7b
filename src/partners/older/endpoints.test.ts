import { expect, it } from 'vitest'
import { newDevice } from '../../../club/server/new_device'
import { callAsMember } from '../../common/sign_in'
import * as endpoints from './endpoints'

it('a partner’s shops and discounts can be asked for by themselves', async () => {
  await newDevice('18442')
  const ask = { PartnerId: '7001', partnerId: '7001', id: '7001' }
  const shops = await callAsMember('Test', endpoints.ApiV_versionGetLocations, ask)
  expect(shops.Response.map(({ Address }) => Address)).toContain('Rua do Molhe, 12')
  expect(Number(shops.Response[0]?.Latitude)).toBeCloseTo(38.52, 1)

  const { Response: discounts } = await callAsMember('Test', endpoints.GetDiscountsByPartnerId, ask)
  expect(discounts.map(({ Value, Partner }) => [Value, Partner.Name])).toEqual([
    ['10 %', 'Padaria Molhe'],
    ['2 por 1', 'Padaria Molhe'],
  ])
  const discountId = discounts[1]?.Id ?? ''
  const one = await callAsMember('Test', endpoints.GetDiscountByPartnerIdAndDiscountId, { ...ask, discountId })
  expect(one.Response).toEqual(discounts[1])
  const highlighted = await callAsMember('Test', endpoints.GetDiscountsHighlighted, {})
  expect(highlighted.Response).toEqual(expect.arrayContaining(discounts))
})
