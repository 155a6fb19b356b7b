import { beforeEach, expect, it } from 'vitest'
import { type Club, newDevice } from '../../../club/server/new_device'
import { find, first, onCommit, save } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import {
  ADDRESS,
  CATEGORY,
  CONTACT,
  DISCOUNT,
  PARTNER,
  PARTNERADDRESS,
  PARTNERCATEGORY,
  PARTNERCONTACT,
} from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { categories, highlightedIn } from './queries'
import { Async_AllPartners, Async_PartnerByExtId, LoadSearchPartner } from './sync'

let club: Club
beforeEach(async () => {
  club = await newDevice('18442')
})

const tables = [PARTNER, ADDRESS, CONTACT, CATEGORY, DISCOUNT, PARTNERADDRESS, PARTNERCATEGORY, PARTNERCONTACT] as const
const held = async () => {
  const counts: Record<string, number> = {}
  for (const table of tables) counts[table.name] = (await find(select<(typeof tables)[number]>(table))).length
  return counts
}

/** Puts something else into what the club answers about one partner. */
function tellOtherwise(changed: object): void {
  const answer = club.getMockImplementation()
  club.mockImplementation(async (path, init) => {
    const reply = (await answer?.(path, init)) ?? Response.error()
    const { Response: partner } = await reply.json()
    return Response.json({ Response: { ...partner, ...changed } })
  })
}

const rowOf = (ExternalId: string) => first(PARTNER, sql`where ${PARTNER.ExternalId} = ${ExternalId}`)

it('brings all partners with what belongs to them, and writes nothing when nothing has changed', async () => {
  // Known from a movement before the others, it takes no better place than the club gives it.
  await save(PARTNER, blank(PARTNER, { ExternalId: '7002', Name: 'Ótica Serra Lume' }))
  await save(CATEGORY, blank(CATEGORY, { Name: 'Saúde' }))
  expect(await Async_AllPartners()).toBe(true)
  const before = await held()
  expect(before).toMatchObject({ PARTNER: 214, CONTACT: 214, PARTNERCONTACT: 214, PARTNERCATEGORY: 214, CATEGORY: 11 })
  expect(before.PARTNERADDRESS).toBe(before.ADDRESS)
  // Nobody could choose a category without the club's number.
  expect((await find(categories)).map(({ ExternalId }) => ExternalId)).not.toContain('')
  const recommended = (await find(highlightedIn(''))).map(({ PARTNER }) => PARTNER.ExternalId)
  expect(recommended).toEqual(Array.from({ length: 22 }, (_, place) => String(7001 + place)))

  const written: string[] = []
  const stop = onCommit(changed => written.push(...changed))
  await LoadSearchPartner({ CategoryExtId: '1', RegionExtId: '', DiscountTypeExtId: '' })
  stop()
  expect(written).toEqual([])
  expect(await held()).toEqual(before)
})

it('a partner that has moved keeps its highlight and its pictures, and leaves its categories to the others', async () => {
  await Async_AllPartners()
  const before = await held()
  const bakery = { ...(await rowOf('7001')), LogoOfflineURI: '/device-files/Partner/a.svg' }
  await save(PARTNER, bakery)
  tellOtherwise({
    name: 'Padaria do Porto',
    categories: [{ id: '2', name: 'Saúde' }],
    locations: [{ address: 'Cais Novo, 1', zipCode: '4000-001', latitude: 0, longitude: 0, region: { name: 'Porto' } }],
    discounts: [],
  })
  expect(await Async_PartnerByExtId('7001')).toBe(true)

  expect(await rowOf('7001')).toEqual({ ...bakery, Name: 'Padaria do Porto' })
  expect(await held()).toEqual({
    ...before,
    ADDRESS: Number(before.ADDRESS) - 4,
    PARTNERADDRESS: Number(before.PARTNERADDRESS) - 4,
    DISCOUNT: Number(before.DISCOUNT) - 2,
  })
  const moved = await first(ADDRESS, sql`where ${ADDRESS.Address} = ${'Cais Novo, 1'}`)
  expect(moved).toMatchObject({ PostalCode: '4000', PostalCodeSub: '001', Latitude: '', Longitude: '' })
})

it('partners that have left the programme go, unless the answer names nobody', async () => {
  await Async_AllPartners()
  const before = await held()
  const stranger = await save(PARTNER, blank(PARTNER, { ExternalId: '1', Name: 'Tasca Fechada' }))
  await save(DISCOUNT, blank(DISCOUNT, { ExternalId: '1-1', PartnerId: stranger }))
  const answer = club.getMockImplementation()
  club.mockImplementation(async () => Response.json({}))
  expect(await Async_AllPartners()).toBe(false)
  expect((await rowOf('1')).Name).toBe('Tasca Fechada')
  club.mockImplementation(answer ?? club)
  expect(await Async_AllPartners()).toBe(true)
  expect(await held()).toEqual(before)

  // Who asks for one alone, from a list of yesterday, is promised nothing by it either.
  await save(PARTNER, blank(PARTNER, { ExternalId: '1', Name: 'Tasca Fechada' }))
  expect(await Async_PartnerByExtId('1')).toBe(true)
  expect(await held()).toEqual(before)
})
