import { MEMBER } from '../core_service/tables'
import { boolean, dateTime, type RecordOf, record, shape, text } from '../runtime/record'

/** The wish to lend a match's seat to a phone contact. */
export const ShareByTlm = shape({
  // Changes with every wish, so that the same contact can be chosen twice.
  Control: boolean(),
  Name: text(),
  TlmNumb: text(),
  VantixId: text(),
  // No wish, but the news that the passes were refreshed.
  IsRefresh: boolean(),
  EventId: text(),
})
export type ShareByTlm = RecordOf<typeof ShareByTlm>

/** A phone contact; IsRegister tells that the number belongs to a user of the app. */
export const PhoneContactRow = shape({ Name: text(), Number: text(), IsRegister: boolean() })
export type PhoneContactRow = RecordOf<typeof PhoneContactRow>

/** A phone contact that a seat was lent to, and when. */
export const FrequentContactRow = shape({ Name: text(), Number: text(), TimeShare: dateTime(), IsRegister: boolean() })
export type FrequentContactRow = RecordOf<typeof FrequentContactRow>

export const MemberCategoryPhoneRow = shape({ MEMBER: record(MEMBER), CategoryName: text(), PhoneNumber: text() })
export type MemberCategoryPhoneRow = RecordOf<typeof MemberCategoryPhoneRow>
