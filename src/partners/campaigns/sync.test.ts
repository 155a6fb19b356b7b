import { beforeEach, expect, it } from 'vitest'
import { type Club, newDevice } from '../../../club/server/new_device'
import { change, find, first, save } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CAMPAIGN, DISCOUNT, MESSAGE, PARTNER, SERVER } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { LoadCampaign } from './sync'

let club: Club
beforeEach(async () => {
  club = await newDevice('18442')
})

const termsOf = async (ExternalId: string) => {
  const { TermsAndConditionId } = await first(CAMPAIGN, sql`where ${CAMPAIGN.ExternalId} = ${ExternalId}`)
  return (await first(MESSAGE, sql`where ${MESSAGE.Id} = ${TermsAndConditionId}`)).Message
}

it('each campaign has its own terms, its discounts and their partners; what is over goes', async () => {
  const over = await save(CAMPAIGN, blank(CAMPAIGN, { ExternalId: 'over', TermsAndConditionId: 900 }))
  await save(MESSAGE, { Id: 900, Message: 'Old' })
  await save(DISCOUNT, blank(DISCOUNT, { ExternalId: 'over-1', CampaignId: over }))
  for (let time = 0; time < 2; time++) {
    expect(await LoadCampaign()).toBe(true)
    expect(await termsOf('farol-aceso')).toContain('quotas em dia')
    expect(await termsOf('inverno-na-foz')).toContain('só em armações')
    // The club sent these with their markup written out.
    expect(await termsOf('regresso-as-aulas')).toMatch(/^<p>A campanha terminou/)
    expect(await find(select(MESSAGE))).toHaveLength(3)
    const granted = await find(
      select([DISCOUNT, PARTNER], sql`join ${PARTNER} on ${PARTNER.Id} = ${DISCOUNT.PartnerId}`),
    )
    expect(granted).toHaveLength(9)
  }
})

it.each([
  [10, 'Padaria'],
  [11, 'Padaria Molhe'],
])('%i days after the last refresh of all partners a known one is called %s', async (days, name) => {
  await save(PARTNER, blank(PARTNER, { ExternalId: '7001', Name: 'Padaria' }))
  await change(SERVER, { LastUpdateOn: new Date(Date.now() - (days * 24 - 1) * 3_600_000) })
  await LoadCampaign()
  expect(await first(PARTNER, sql`where ${PARTNER.ExternalId} = '7001'`)).toMatchObject({ Name: name })
})

it('keeps the campaigns when the club does not answer, and none when it has none', async () => {
  await LoadCampaign()
  club.mockImplementation(async () => new Response(null, { status: 500 }))
  await LoadCampaign()
  expect(await find(select(CAMPAIGN))).toHaveLength(3)
  club.mockImplementation(async () => Response.json({ Response: [] }))
  await LoadCampaign()
  expect(await find(select(CAMPAIGN))).toHaveLength(0)
  expect(await find(select(DISCOUNT))).toHaveLength(0)
})
