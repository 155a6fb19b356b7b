import { boolean, date, dateTime, integer, type RecordOf, text } from '../../runtime/record'
import { entity, key, personal, reference } from '../entity'

/** The signed-in member: one row. */
export const MEMBER = entity('MEMBER', {
  Id: key(),
  ExternalId: text(),
  FirstName: text(),
  LastName: text(),
  DisplayName: text(),
  Nacionality: text(),
  Language: text(),
  BirthDate: personal(date()),
  // "M" or "F".
  Gender: text(),
  FamilySize: integer(),
  // In BINARY.
  Photo: reference(),
  CategoryId: reference(),
  // Of the identity document.
  IdentificationNumber: personal(text()),
  // The tax number.
  ITIN: personal(text()),
  IBAN: personal(text()),
  UseSEPA: boolean(),
  ADC: text(),
  ContactId: reference(),
  AddressId: reference(),
  LastUpdateOn: dateTime(),
  UserId: reference(integer()),
  // Empty or "0" for a user who is not a member of the club.
  MemberNumber: text(),
  Provider: text(),
  AdmitionOn: date(),
  CardName: text(),
  Barcode: text(),
  LastPayedFee: date(),
  OverdueQuotas: boolean(),
  ExemptFromQuotas: boolean(),
  MemberCategory: text(),
})
export type MEMBERRec = RecordOf<typeof MEMBER>

/** Addresses of the member and of the partners' shops. */
export const ADDRESS = entity('ADDRESS', {
  Id: key(),
  Address: personal(text()),
  // The post code before its dash, and after it.
  PostalCode: text(),
  PostalCodeSub: text(),
  Latitude: text(),
  Longitude: text(),
  CountryId: reference(),
  RegionId: reference(),
})
export type ADDRESSRec = RecordOf<typeof ADDRESS>

/** How the member and the partners are reached. */
export const CONTACT = entity('CONTACT', {
  Id: key(),
  // The country's dialling prefix, without "+".
  Prefix: text(),
  // Without the prefix.
  Phone: personal(text()),
  Email: personal(text()),
  Site: text(),
  IsPreferencial: boolean(),
  FullPhone: personal(text()),
})
export type CONTACTRec = RecordOf<typeof CONTACT>
