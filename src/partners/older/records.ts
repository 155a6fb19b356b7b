/** Records of partners that nothing uses yet: the screens read the rows of the tables. */
import { DISCOUNT, PARTNER } from '../../core_service/tables'
import { boolean, list, type RecordOf, record, shape, text } from '../../runtime/record'

/** A discount on a partner's tile. */
export const StructDiscount = shape({
  ExternalId: text(),
  // Of the campaign that it belongs to.
  CompanyExtId: text(),
  Description: text(),
  Value: text(),
  IsSpotligh: boolean(),
  TypeExtId: text(),
  TypeOfflineURI: text(),
  TypeName: text(),
})
export type StructDiscount = RecordOf<typeof StructDiscount>

/** A partner's tile, in a list or among what was found. */
export const StructPartner = shape({
  ExternalId: text(),
  LogoOfflineURI: text(),
  StructDiscountList: list(StructDiscount),
})
export type StructPartner = RecordOf<typeof StructPartner>

/** A partner with all its discounts. */
export const PartnerDiscount = shape({ Partner: record(PARTNER), DiscountList: list(DISCOUNT) })
export type PartnerDiscount = RecordOf<typeof PartnerDiscount>

export const Str_DiscountPartner = shape({
  DiscountTypeExtId: text(),
  OfflineURI: text(),
  Image: text(),
  Value: text(),
  Description: text(),
  ExternalId: text(),
  IsPromotion: boolean(),
})
export const Str_Location = shape({
  Store: text(),
  PhoneNumber: text(),
  Address: text(),
  ZipCode: text(),
  City: text(),
})
export const Str_Category = shape({ Name: text() })
export const Str_Contact = shape({ Site: text(), Email: text(), Phone: text(), IsPrefecial: boolean() })

/** All that is told of one partner. */
export const Str_PartnerDetail = shape({
  ExternalId: text(),
  Name: text(),
  Description: text(),
  Logo: text(),
  Thumbnail: text(),
  LogoOfflineURI: text(),
  LogoOfflineBlob: text(),
  ThumbnailOfflineURI: text(),
  Discounts: list(Str_DiscountPartner),
  Locations: list(Str_Location),
  Categorys: list(Str_Category),
  Contacts: list(Str_Contact),
})
export type Str_PartnerDetail = RecordOf<typeof Str_PartnerDetail>

/** What partners are sought by. */
export const Str_DiscountType = shape({ ExternalId: text(), Name: text(), OfflineURI: text() })
export const Str_Region = shape({ ExternalId: text(), Name: text() })
