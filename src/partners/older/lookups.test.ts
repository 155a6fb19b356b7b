import { beforeEach, expect, it } from 'vitest'
import { type Club, newDevice } from '../../../club/server/new_device'
import { find } from '../../core_service/database'
import { select } from '../../core_service/query'
import { CATEGORY, DISCOUNTTYPE, REGION } from '../../core_service/tables'
import {
  AdvPartner_CategoryName,
  AdvPartner_DiscountType,
  AdvPartner_RegionName,
  LoadCategoryByName,
  LoadRegionByName,
} from './lookups'

let club: Club
beforeEach(async () => {
  club = await newDevice('18442')
})

it('a list that the device lacks is fetched once, and then known without the club', async () => {
  const CategoryId = await LoadCategoryByName('Comer')
  const [category] = await find(select(CATEGORY))
  expect(CategoryId).not.toBe(0)
  club.mockClear()
  expect(await AdvPartner_CategoryName(category?.ExternalId ?? '')).toBe(category?.Name)
  expect(club).not.toHaveBeenCalled()
  expect(await LoadCategoryByName('comer')).toBe(0)

  expect(await AdvPartner_DiscountType('no such kind')).toBe('')
  const [kind] = await find(select(DISCOUNTTYPE))
  expect(await AdvPartner_DiscountType(kind?.ExternalId ?? '')).toBe(kind?.Name)
  expect(await AdvPartner_RegionName('no such region')).toBe('')
  const [region] = await find(select(REGION))
  expect(await LoadRegionByName(region?.Name.toUpperCase() ?? '')).toBe(region?.Id)
})
