import { beforeEach, expect, it, vi } from 'vitest'
import { type Member, members } from '../../../club/common/members'
import { movementsOf, totalsOf } from '../../../club/partners/movements'
import { type Club, newDevice } from '../../../club/server/new_device'
import { SetLanguage } from '../../common/language'
import { find, save } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CATEGORY, MOVEMENT, PARTNER } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { noFilter } from '../network/queries'
import { Async_LoadCategory, Async_LoadDiscountType, LoadSearchPartner } from '../network/sync'
import { inPeriod, monthsBefore } from './filter'
import { movementsBy } from './queries'
import { Async_LoadMovement } from './sync'

let club: Club
beforeEach(async () => {
  club = await newDevice('18442')
  vi.stubGlobal('document', { documentElement: {} })
})

const now = new Date()
const aYear = inPeriod(monthsBefore(now, 13), now)
const loadYear = () => Async_LoadMovement(aYear.DateFrom, aYear.DateTo)
const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0)

it.each(['pt-PT', 'en-US', 'es-ES'])(
  'a year of movements comes to balance and savings, and is found by its kinds: %s',
  async language => {
    SetLanguage(language)
    // The club takes it back: it was never the member's.
    await save(
      MOVEMENT,
      blank(MOVEMENT, { ExternalId: 'mistake', MovimentDate: monthsBefore(now, 1), CreditZVKCard: 99 }),
    )
    await Promise.all([Async_LoadCategory(), Async_LoadDiscountType(), LoadSearchPartner(noFilter)])
    for (let time = 0; time < 2; time++) expect(await loadYear()).toBe(true)

    const listed = (await find(movementsBy(aYear))).map(({ MOVEMENT }) => MOVEMENT)
    const { AvailableBalance, TotalSavings, Accumolated, DirectDiscount } = totalsOf(members[0] as Member)
    expect(sumOf(listed.map(({ CreditZVKCard }) => CreditZVKCard))).toBeCloseTo(AvailableBalance)
    const saved = listed.map(
      row => row.Discount + (row.CreditZVKCard > 0 || row.PayedValue < 0 ? row.CreditZVKCard : 0),
    )
    expect(sumOf(saved)).toBeCloseTo(TotalSavings)
    expect(listed.filter(({ PayedValue }) => PayedValue < 0)).toHaveLength(1)

    const inCategories = await Promise.all(
      (await find(select(CATEGORY, sql`where ${CATEGORY.ExternalId} <> ''`))).map(({ Name }) =>
        find(movementsBy({ ...aYear, Category: Name })),
      ),
    )
    expect(sumOf(inCategories.map(({ length }) => length))).toBe(listed.filter(({ CategoryId }) => CategoryId).length)
    const ofKind = async (DiscountType: string) =>
      (await find(movementsBy({ ...aYear, DiscountType }))).map(({ MOVEMENT }) => MOVEMENT)
    const credited = await ofKind('balance')
    expect(sumOf(credited.map(({ CreditZVKCard }) => CreditZVKCard))).toBeCloseTo(Accumolated)
    const deducted = await ofKind('direct')
    expect(sumOf(deducted.map(({ Discount }) => Discount))).toBeCloseTo(DirectDiscount)
    expect(deducted.map(({ Discount }) => Discount)).not.toContain(0)
    const given = (await ofKind('offer')).map(({ Description }) => Description.slice(0, 7))
    expect([...new Set(given)]).toEqual([language === 'en-US' ? '2 for 1' : '2 por 1'])
  },
)

it('each movement of a partner has its name, also when the partner is not known yet', async () => {
  await loadYear()
  const partners = await find(
    select([MOVEMENT, PARTNER], sql`join ${PARTNER} on ${PARTNER.Id} = ${MOVEMENT.PartnerId}`),
  )
  const bought = movementsOf(members[0] as Member).filter(({ PartnerId }) => PartnerId)
  expect(partners).toHaveLength(bought.length)
  expect(partners.map(({ PARTNER }) => PARTNER.Name)).not.toContain('')
  expect(club).toHaveBeenCalled()
})
