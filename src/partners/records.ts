/**
 * How the club tells of the loyalty programme. Several records are nearly alike: they come from different answers,
 * which differ in the spelling of a key or in what a discount says of its kind.
 */
import {
  type Attribute,
  boolean,
  camelShape,
  date,
  dateTime,
  decimal,
  list,
  longInteger,
  type RecordOf,
  record,
  shape,
  text,
} from '../runtime/record'

export const texts = <const Name extends string>(...names: readonly Name[]) =>
  Object.fromEntries(names.map(name => [name, text()])) as { readonly [N in Name]: Attribute<string> }

export const CategoryItem = camelShape(texts('Id', 'Name', 'Description', 'IconSVGId', 'IconImage'))
export type CategoryItem = RecordOf<typeof CategoryItem>

/** A kind of discounts. Inside the discounts of a partner list its keys are capitalised. */
export const Types = camelShape(texts('Id', 'Name', 'IconImage'))
export type Types = RecordOf<typeof Types>
export const DiscountType = shape(texts('Id', 'Name', 'IconImage'))

/** A sport elsewhere, here a region. */
export const Sport = camelShape(texts('id', 'name', 'name_SR', 'Designation'))
export type Sport = RecordOf<typeof Sport>

export const shop = texts('Id', 'Name', 'Address', 'ZipCode', 'City', 'Phone', 'Email', 'WebsiteUrl', 'ExternalId')
const place = { Latitude: decimal(), Longitude: decimal() }

export const LocationItem = camelShape({ ...shop, ...place, Region: record(Sport) })
export const LocationItem2 = camelShape({ ...shop, ...place, Region: record(Types) })

export const discount = {
  ...texts('Id', 'Value', 'PreviousValue', 'Description', 'SmallImage', 'MediumImage', 'LargeImage', 'Conditions'),
  IsPromotion: boolean(),
}

export const DiscountItem = camelShape({ ...discount, DiscountType: record(DiscountType), DisplaySize: text() })
export const DiscountItem3 = camelShape({ ...discount, DiscountType: record(Types), DisplaySize: text() })

export const partner = {
  ...texts('Id', 'Name', 'Description', 'LogoImage', 'ThumbnailImage', 'FullWidthImage'),
  ...texts('Phone', 'Email', 'WebsiteUrl'),
  Categories: list(CategoryItem),
}
const store = texts('StoreId', 'Local', 'Category', 'Store', 'HyperLink')

/** A partner inside a shop or a discount. */
export const ApiV_versionGetPartners = camelShape({
  ...partner,
  ...store,
  Locations: list(LocationItem),
  Discounts: list(DiscountItem),
})

/** A partner in a list. */
export const ApiV_versionGetPartnersHighlighted = camelShape({
  ...partner,
  ...store,
  PartnerId: text(),
  Locations: list(LocationItem2),
  Discounts: list(DiscountItem),
  Regions: list(Sport),
})

/** A partner that was asked for by its id. */
export const ApiV_versionGetPartnerById2 = camelShape({
  ...partner,
  PartnerId: text(),
  Locations: list(LocationItem2),
  Discounts: list(DiscountItem3),
  Regions: list(Sport),
})

/** A discount of a campaign. */
export const DiscountItem2 = camelShape({
  ...discount,
  DiscountType: record(CategoryItem),
  DisplaySize: longInteger(),
  StartDate: date(),
  Partner: record(ApiV_versionGetPartners),
})

export const ApiV_versionGetCampaignsResponse = camelShape({
  ...texts('Id', 'Name', 'Title', 'SubTitle', 'ImageBig', 'ImageMedium', 'ImageSmall', 'ImageMobile', 'Conditions'),
  // Days, wherever the phone is: a campaign that ends on Friday counts until the last shop has closed.
  StartDate: date(),
  EndDate: date(),
  Discounts: list(DiscountItem2),
})
export type ApiV_versionGetCampaignsResponse = RecordOf<typeof ApiV_versionGetCampaignsResponse>

export const ApiV_versionGetMemberZoltenMovementsResponse = camelShape({
  Id: text(),
  MovimentDate: dateTime(),
  // Both are empty for the club's own shop and gates.
  ...texts('PartnerId', 'Partner'),
  // A category's name.
  Category: text(),
  ...texts('Local', 'Operation', 'Description'),
  OriginalValue: decimal(),
  Discount: decimal(),
  // What the card was given, or less than 0 for what was paid with it.
  CreditZVKCard: decimal(),
  PayedValue: decimal(),
})
export type ApiV_versionGetMemberZoltenMovementsResponse = RecordOf<typeof ApiV_versionGetMemberZoltenMovementsResponse>
