import { beforeEach, expect, it } from 'vitest'
import { find, transaction } from '../../core_service/database'
import { openDatabaseInMemory } from '../../core_service/memory'
import { midnight } from '../../runtime/dates'
import { keepDiscounts } from './keep_discounts'
import { keepPartners } from './keep_partners'
import { countIn, noFilter, partnersBy } from './queries'

const kind = (Id: string) => ({ Id, Name: Id, IconImage: '' })
const discount = (Id: string, Value: string) => ({
  ...{ Id, Value, Description: '', LargeImage: '', IsPromotion: false },
  DiscountType: kind(Value),
})
const inDays = (days: number) => midnight(new Date(), days)
const category = (Id: string) => ({ Id, Name: `Category ${Id}`, Description: '', IconSVGId: '', IconImage: '' })
const shop = (Id: string) => ({
  ...{ Name: '', Phone: '' },
  Address: Id,
  ZipCode: '',
  Latitude: 1,
  Longitude: 1,
  Region: { Id, Name: `Region ${Id}` },
})

/** Partners by what they are found by: categories, regions of their shops, kinds of their discounts. */
const partners = {
  baker: [
    ['eat', 'home'],
    ['south', 'south', 'north'],
    ['direct', 'gift'],
  ],
  cook: [['eat'], ['north'], ['gift']],
  painter: [['home'], ['south'], []],
  idle: [[], ['south'], []],
} as const

beforeEach(async () => {
  await openDatabaseInMemory()
  const texts = { Description: '', LogoImage: '', ThumbnailImage: '', Phone: '', Email: '', WebsiteUrl: '' }
  const told = Object.entries(partners).map(([Id, [categories, regions]]) => ({
    ...{ ...texts, Id, Name: Id },
    Categories: categories.map(category),
    Locations: regions.map(shop),
  }))
  await transaction(async database => {
    const numbers = await keepPartners(database, told, 0)
    const granted = Object.entries(partners).flatMap(([id, [, , kinds]]) =>
      kinds.map(name => ({ discount: discount(`${id} ${name}`, name), belongs: { PartnerId: numbers.get(id) ?? 0 } })),
    )
    const ofCampaigns = { PartnerId: numbers.get('painter') ?? 0, CampaignId: 1 }
    await keepDiscounts(database, [
      ...granted,
      { discount: discount('over', 'gift'), belongs: { ...ofCampaigns, StartOn: inDays(-9), EndOn: inDays(-1) } },
      { discount: discount('to come', 'gift'), belongs: { ...ofCampaigns, StartOn: inDays(1), EndOn: inDays(9) } },
    ])
  })
})

it.each([
  [{}, ['baker direct', 'cook gift', 'painter ']],
  [{ CategoryExtId: 'eat' }, ['baker direct', 'cook gift']],
  [{ RegionExtId: 'south' }, ['baker direct', 'painter ']],
  [{ DiscountTypeExtId: 'gift' }, ['baker gift', 'cook gift']],
  [{ CategoryExtId: 'home', RegionExtId: 'north', DiscountTypeExtId: 'direct' }, ['baker direct']],
  [{ CategoryExtId: 'home', DiscountTypeExtId: 'gift', RegionExtId: 'west' }, []],
])('finds for %j each partner once, with the discount that is sought: %j', async (filter, found) => {
  const rows = await find(partnersBy({ ...noFilter, ...filter }))
  expect(rows.map(({ PARTNER, DISCOUNT }) => `${PARTNER.Name} ${DISCOUNT.Value}`)).toEqual(found)
})

it('counts nobody who is known from a movement of the card alone', async () => {
  expect(await find(countIn(''))).toEqual([{ Partners: 3 }])
})
