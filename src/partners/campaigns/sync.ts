/** Brings the campaigns with their terms, their discounts and the partners that grant them. */
import { GetDefaultCountry } from '../../common/account/countries'
import { isWithin } from '../../common/present_time'
import { callAsMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import type { Database } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CAMPAIGN, DISCOUNT, MESSAGE, PARTNER, SERVER } from '../../core_service/tables'
import { hasEnded, midnight } from '../../runtime/dates'
import type { RecordOf } from '../../runtime/record'
import { ApiV_versionGetCampaigns } from '../endpoints'
import { keepDiscounts } from '../network/keep_discounts'
import { keepPartners } from '../network/keep_partners'
import type { ApiV_versionGetCampaignsResponse, ApiV_versionGetPartners } from '../records'

/** For so many days after the last refresh of all partners, a campaign tells nothing new of them. */
const freshDays = 10
const aDay = 24 * 3_600_000

/** Answers the number of a campaign's partner; who is unknown, or was told of long ago, is written first. */
export async function LoadPartnerCampaign(
  database: Database,
  partner: RecordOf<typeof ApiV_versionGetPartners>,
  CountryId: number,
): Promise<number> {
  if (partner.Id === '') return 0
  const { Id } = await database.first(
    PARTNER,
    sql`where ${PARTNER.ExternalId} = ${partner.Id} order by ${PARTNER.Name}`,
  )
  const { LastUpdateOn } = await database.first(SERVER)
  if (Id !== 0 && isWithin(LastUpdateOn, freshDays * aDay)) return Id
  const Locations = partner.Locations.map(shop => ({ ...shop, Region: { Id: shop.Region.id, Name: shop.Region.name } }))
  const numbers = await keepPartners(database, [{ ...partner, Locations }], CountryId)
  return numbers.get(partner.Id) ?? 0
}

const signs: Readonly<Record<string, string>> = {
  ...{ lt: '<', '#60': '<', '#x3c': '<' },
  ...{ gt: '>', '#62': '>', '#x3e': '>' },
  ...{ quot: '"', '#34': '"', '#x22': '"' },
  ...{ '#39': "'", '#x27': "'", amp: '&' },
}

/** Some terms come with their markup written out ("&lt;p&gt;", "&#60;p&#62;"), which would stand in the text as it is. */
const withMarkup = (terms: string): string =>
  /&(lt|#60|#x3c);\/?[a-z]/i.test(terms)
    ? terms.replace(/&(#?\w+);/g, (written, name) => signs[name.toLowerCase()] ?? written)
    : terms

/** Keeps a text in the row that held the one before; no text needs no row. */
async function keepTerms(database: Database, Id: number, Message: string): Promise<number> {
  if (Message !== '') return database.save(MESSAGE, { Id, Message: withMarkup(Message) })
  await database.remove(MESSAGE, Id)
  return 0
}

/** Removes discounts of campaigns, with their terms. */
async function removeDiscounts(database: Database, which: ReturnType<typeof sql>): Promise<void> {
  for (const { Id, TermsAndConditionId } of await database.find(select(DISCOUNT, sql`where ${which}`))) {
    await database.remove(MESSAGE, TermsAndConditionId)
    await database.remove(DISCOUNT, Id)
  }
}

async function keepCampaign(database: Database, told: ApiV_versionGetCampaignsResponse, CountryId: number) {
  const held = await database.first(CAMPAIGN, sql`where ${CAMPAIGN.ExternalId} = ${told.Id} order by ${CAMPAIGN.Name}`)
  const today = midnight(new Date())
  const CampaignId = await database.save(CAMPAIGN, {
    Id: held.Id,
    ExternalId: told.Id,
    Name: told.Name,
    Title: told.Title,
    OfflineURI: told.ImageMobile,
    StartAt: told.StartDate,
    EndAt: told.EndDate,
    TermsAndConditionId: await keepTerms(database, held.TermsAndConditionId, told.Conditions),
    IsActive: told.StartDate <= today && !hasEnded(told.EndDate, today),
  })
  const granted = []
  for (const discount of told.Discounts) {
    const before = await database.first(DISCOUNT, sql`where ${DISCOUNT.ExternalId} = ${discount.Id}`)
    granted.push({
      discount,
      belongs: {
        CampaignId,
        PartnerId: await LoadPartnerCampaign(database, discount.Partner, CountryId),
        TermsAndConditionId: await keepTerms(database, before.TermsAndConditionId, discount.Conditions),
        StartOn: discount.StartDate,
        EndOn: told.EndDate,
      },
    })
  }
  await keepDiscounts(database, granted)
  const ids = told.Discounts.map(({ Id }) => Id)
  await removeDiscounts(database, sql`${DISCOUNT.CampaignId} = ${CampaignId} and ${DISCOUNT.ExternalId} not in ${ids}`)
}

export const LoadCampaign = () =>
  sync('Campaign.LoadCampaign', async write => {
    const { Response } = await callAsMember('LoadCampaign', ApiV_versionGetCampaigns, {})
    const { Id: CountryId } = await GetDefaultCountry()
    await write(async database => {
      for (const campaign of Response) await keepCampaign(database, campaign, CountryId)
      const ids = Response.map(({ Id }) => Id)
      const over = await database.find(select(CAMPAIGN, sql`where ${CAMPAIGN.ExternalId} not in ${ids}`))
      for (const { Id, TermsAndConditionId } of over) {
        await removeDiscounts(database, sql`${DISCOUNT.CampaignId} = ${Id}`)
        await database.remove(MESSAGE, TermsAndConditionId)
        await database.remove(CAMPAIGN, Id)
      }
    })
    return true
  })
