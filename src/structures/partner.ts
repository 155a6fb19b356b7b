import type {
  ADDRESSRec,
  BINARYRec,
  CATEGORYRec,
  CONTACTRec,
  DISCOUNTRec,
  DISCOUNTTYPERec,
  PARTNERRec,
  REGIONRec,
} from '../core_service/tables'
import { boolean, decimal, list, type RecordOf, shape, text } from '../runtime/record'

export const StructDiscount = shape({
  ExternalId: text(),
  // The campaign.
  CompanyExtId: text(),
  Description: text(),
  Value: text(),
  IsSpotligh: boolean(),
  TypeExtId: text(),
  TypeOfflineURI: text(),
  TypeName: text(),
})
export type StructDiscount = RecordOf<typeof StructDiscount>

/** A partner in a list; its tile shows the first discount. */
export const StructPartner = shape({
  ExternalId: text(),
  LogoOfflineURI: text(),
  StructDiscountList: list(StructDiscount),
})
export type StructPartner = RecordOf<typeof StructPartner>

/** A partner's shop on the map. */
export const PartnerLocation = shape({
  Id: text(),
  Store: text(),
  Address: text(),
  Latitude: text(),
  Longitude: text(),
  ZipCode: text(),
  City: text(),
  Website: text(),
  Email: text(),
  PhoneNumber: text(),
  StoreHours: text(),
  // In kilometres from the device.
  DistanceTo: decimal(),
})
export type PartnerLocation = RecordOf<typeof PartnerLocation>

export const Str_DiscountPartner = shape({
  DiscountTypeExtId: text(),
  OfflineURI: text(),
  Image: text(),
  Value: text(),
  Description: text(),
  ExternalId: text(),
  IsPromotion: boolean(),
})
export type Str_DiscountPartner = RecordOf<typeof Str_DiscountPartner>

export const Str_Location = shape({
  Store: text(),
  PhoneNumber: text(),
  Address: text(),
  ZipCode: text(),
  City: text(),
})
export type Str_Location = RecordOf<typeof Str_Location>

export const Str_Category = shape({ Name: text() })
export type Str_Category = RecordOf<typeof Str_Category>

export const Str_Contact = shape({ Site: text(), Email: text(), Phone: text(), IsPrefecial: boolean() })
export type Str_Contact = RecordOf<typeof Str_Contact>

/** All that is known of one partner. */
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

/** Two of the choices in the partner search. */
export const Str_DiscountType = shape({ ExternalId: text(), Name: text(), OfflineURI: text() })
export type Str_DiscountType = RecordOf<typeof Str_DiscountType>

export const Str_Region = shape({ ExternalId: text(), Name: text() })
export type Str_Region = RecordOf<typeof Str_Region>

/** The rows that the local tables hold about a partner. */
interface PartnerRows {
  readonly partner: PARTNERRec
  readonly discounts: readonly { DISCOUNT: DISCOUNTRec; DISCOUNTTYPE: DISCOUNTTYPERec; BINARY: BINARYRec }[]
  readonly shops: readonly { ADDRESS: ADDRESSRec; CONTACT: CONTACTRec; REGION: REGIONRec }[]
  readonly categories: readonly CATEGORYRec[]
  readonly contacts: readonly CONTACTRec[]
}

export const partnerDetail = ({ partner, discounts, shops, categories, contacts }: PartnerRows): Str_PartnerDetail => ({
  ExternalId: partner.ExternalId,
  Name: partner.Name,
  Description: partner.Description,
  Logo: partner.Logo,
  Thumbnail: partner.Thumbnail,
  LogoOfflineURI: partner.LogoOfflineURI,
  LogoOfflineBlob: partner.LogoOfflineBlob,
  ThumbnailOfflineURI: partner.ThumbnailOfflineURI,
  Discounts: discounts.map(({ DISCOUNT, DISCOUNTTYPE, BINARY }) => ({
    DiscountTypeExtId: DISCOUNTTYPE.ExternalId,
    OfflineURI: DISCOUNT.OfflineURI,
    Image: BINARY.OriginURL,
    Value: DISCOUNT.Value,
    Description: DISCOUNT.Description,
    ExternalId: DISCOUNT.ExternalId,
    IsPromotion: DISCOUNT.IsPromotion,
  })),
  Locations: shops.map(({ ADDRESS, CONTACT, REGION }) => ({
    Store: '',
    PhoneNumber: CONTACT.Phone,
    Address: ADDRESS.Address,
    ZipCode: `${ADDRESS.PostalCode}-${ADDRESS.PostalCodeSub}`,
    City: REGION.Name,
  })),
  Categorys: categories.map(({ Name }) => ({ Name })),
  Contacts: contacts.map(({ Site, Email, Phone, IsPreferencial }) => ({
    Site,
    Email,
    Phone,
    IsPrefecial: IsPreferencial,
  })),
})
