/** What the app asks the club about the loyalty programme. */
import { memberInputs } from '../common/endpoints'
import { type Attribute, type Attributes, decimal, list, record, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { ZoltenCard } from './pop_endpoints'
import * as records from './records'

export const inLanguage = { ...memberInputs, language: text() }

export const library = <const I extends Attributes, T>(name: string, inputs: I, Response: Attribute<T>) =>
  serverAction('QMR_Library', name, inputs, { Response })

const partners = list(records.ApiV_versionGetPartnersHighlighted)

/** An empty filter leaves out nobody. */
export const ApiV_versionGetPartners = library(
  'ApiV_versionGetPartners',
  {
    ...inLanguage,
    queryText: text(),
    filterByCategoryId: text(),
    filterByRegionId: text(),
    filterByDiscountTypeId: text(),
    includeDiscounts: text(),
    includeLocations: text(),
  },
  partners,
)
export const ApiV_versionGetPartnersHighlighted = library('ApiV_versionGetPartnersHighlighted', inLanguage, partners)
export const ApiV_versionGetPartnerById = library(
  'ApiV_versionGetPartnerById',
  { ...inLanguage, includeDiscounts: text(), includeLocations: text(), Id: text() },
  record(records.ApiV_versionGetPartnerById2),
)

/** What partners are sought by. */
export const ApiV_versionGetCategories = library('ApiV_versionGetCategories', inLanguage, list(records.CategoryItem))
export const ApiV_versionGetDiscountsTypes = library('ApiV_versionGetDiscountsTypes', memberInputs, list(records.Types))
export const ApiV_versionGetRegions = library('ApiV_versionGetRegions', inLanguage, list(records.Sport))

/** The cards that tell how large the network is. */
export const ApiV_versionGetPartnersContent = library('ApiV_versionGetPartnersContent', inLanguage, list(ZoltenCard))

export const ApiV_versionGetCampaigns = library(
  'ApiV_versionGetCampaigns',
  inLanguage,
  list(records.ApiV_versionGetCampaignsResponse),
)

export const ApiV_versionGetMemberZoltenMovements = library(
  'ApiV_versionGetMemberZoltenMovements',
  {
    ...memberInputs,
    searchString: text(),
    // Days: "2026-09-18".
    from: text(),
    to: text(),
    category: text(),
    startValue: decimal(),
    endValue: decimal(),
    local: text(),
    operation: text(),
  },
  list(records.ApiV_versionGetMemberZoltenMovementsResponse),
)

/** Where the pictures of the map come from: an address with {z}, {x} and {y}, and {key} where the service wants one. */
export const GetApiKeyGoogleMaps = serverAction(
  'QMR_Common',
  'GetApiKeyGoogleMaps',
  {},
  { ApiKey: text(), TileAddress: text() },
)
