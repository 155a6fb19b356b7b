import { boolean, date, dateTime, longInteger, type RecordOf, text } from '../../runtime/record'
import { entity, key, reference } from '../entity'

/** The businesses where the loyalty card counts. */
export const PARTNER = entity('PARTNER', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  Description: text(),
  Logo: text(),
  LogoOfflineURI: text(),
  LogoOfflineBlob: text(),
  Thumbnail: text(),
  ThumbnailOfflineURI: text(),
  ThumbnailOfflineBlob: text(),
  IsHighlight: boolean(),
  // Among those that the club recommends, from 1 on.
  Place: longInteger(),
})
export type PARTNERRec = RecordOf<typeof PARTNER>

/** The shops of a partner. */
export const PARTNERADDRESS = entity('PARTNERADDRESS', {
  Id: key(),
  AddressId: reference(),
  PartnerId: reference(),
  // What the shop is called, and its number as it is written.
  Store: text(),
  PhoneNumber: text(),
})
export type PARTNERADDRESSRec = RecordOf<typeof PARTNERADDRESS>

export const PARTNERCATEGORY = entity('PARTNERCATEGORY', {
  Id: key(),
  PartnerId: reference(),
  CategoryId: reference(),
})
export type PARTNERCATEGORYRec = RecordOf<typeof PARTNERCATEGORY>

export const PARTNERCONTACT = entity('PARTNERCONTACT', {
  Id: key(),
  PartnerId: reference(),
  ContactId: reference(),
})
export type PARTNERCONTACTRec = RecordOf<typeof PARTNERCONTACT>

/** The kinds of partners. */
export const CATEGORY = entity('CATEGORY', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  Icon: text(),
  OfflineURL: text(),
  OfflineBlob: text(),
  IsCompleteLoad: boolean(),
})
export type CATEGORYRec = RecordOf<typeof CATEGORY>

/** The kinds of discounts. */
export const DISCOUNTTYPE = entity('DISCOUNTTYPE', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  // The icon's address at the server.
  OfflineURI: text(),
})
export type DISCOUNTTYPERec = RecordOf<typeof DISCOUNTTYPE>

/** What the partners grant, by themselves or in a campaign. */
export const DISCOUNT = entity('DISCOUNT', {
  Id: key(),
  ExternalId: text(),
  PartnerId: reference(),
  DiscountTypeId: reference(),
  Description: text(),
  Value: text(),
  // In BINARY.
  Image: reference(),
  OfflineURI: text(),
  OfflineBlob: text(),
  StartOn: dateTime(),
  EndOn: dateTime(),
  CampaignId: reference(),
  // In MESSAGE.
  TermsAndConditionId: reference(),
  IsHighlight: boolean(),
  IsSpotligh: boolean(),
  IsPromotion: boolean(),
})
export type DISCOUNTRec = RecordOf<typeof DISCOUNT>

/** Discounts that belong together for a time. */
export const CAMPAIGN = entity('CAMPAIGN', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  Title: text(),
  OfflineURI: text(),
  StartAt: date(),
  EndAt: date(),
  // In MESSAGE.
  TermsAndConditionId: reference(),
  IsActive: boolean(),
})
export type CAMPAIGNRec = RecordOf<typeof CAMPAIGN>

/** The cards that tell how large the network of partners is. */
export const PARTNERNUMBER = entity('PARTNERNUMBER', {
  Id: key(),
  // The card's place in the server's list, by which it is found again.
  Index: longInteger(),
  Title: text(),
  OfflineURI: text(),
  OfflineBlob: text(),
})
export type PARTNERNUMBERRec = RecordOf<typeof PARTNERNUMBER>

/** The cards that introduce the loyalty programme in a pop-up. */
export const POP = entity('POP', {
  Id: key(),
  Title: text(),
  // In MESSAGE.
  BodyId: reference(),
  IsIntro: boolean(),
  ActionText: text(),
  ActionURL: text(),
  // In BINARY.
  ImageId: reference(),
})
export type POPRec = RecordOf<typeof POP>
