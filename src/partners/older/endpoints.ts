/**
 * A partner's shops and discounts asked for by themselves, and the card's balance without the device. Nothing calls for them
 * yet: what the app asks stands in `partners/endpoints.ts`, where a partner is answered with all that belongs to it.
 */
import { memberInputs } from '../../common/endpoints'
import { camelShape, dateTime, decimal, list, named, record, text } from '../../runtime/record'
import { inLanguage, library } from '../endpoints'
import { ApiV_versionGetPartners, DiscountItem, discount, LocationItem2, partner, Sport, shop, texts } from '../records'

/** A partner as `ApiV_versionGetPartnerById2`, but for its keys. No answer of the club is one. */
export const ApiV_versionGetPartnerById = camelShape({
  ...partner,
  PartnerId: named('PartnerId', text()),
  Locations: list(LocationItem2),
  Discounts: list(DiscountItem),
  Regions: list(Sport),
})

/** A discount that was asked for by itself. */
export const Highlighted2 = camelShape({
  ...discount,
  DiscountType: text(),
  DisplaySize: text(),
  Partner: record(ApiV_versionGetPartners),
  StartDate: dateTime(),
  EndDate: dateTime(),
})

export const ApiV_versionGetLocationsResponse = camelShape({
  ...shop,
  ...texts('Latitude', 'Longitude'),
  Region: record(Sport),
  Partner: record(ApiV_versionGetPartners),
})

export const ApiV_versionGetMemberZoltenBalanceAndSavingsResp = camelShape({
  MemberExtId: text(),
  AccountingBalance: decimal(),
  AvailableBalance: decimal(),
  TotalSavings: decimal(),
  Accumolated: decimal(),
  DirectDiscount: decimal(),
})

const discounts = list(Highlighted2)

export const ApiV_versionGetLocations = library(
  'ApiV_versionGetLocations',
  { ...memberInputs, id: text() },
  list(ApiV_versionGetLocationsResponse),
)

export const GetDiscountsHighlighted = library('GetDiscountsHighlighted', inLanguage, discounts)
export const GetDiscountsByPartnerId = library(
  'GetDiscountsByPartnerId',
  { ...inLanguage, PartnerId: text() },
  discounts,
)
export const GetDiscountByPartnerIdAndDiscountId = library(
  'GetDiscountByPartnerIdAndDiscountId',
  { ...inLanguage, partnerId: text(), discountId: text() },
  record(Highlighted2),
)

export const ApiV_versionGetMemberZoltenBalanceAndSavings = library(
  'ApiV_versionGetMemberZoltenBalanceAndSavings',
  { ...memberInputs, memberNumber: text(), idNumber: text() },
  record(ApiV_versionGetMemberZoltenBalanceAndSavingsResp),
)
