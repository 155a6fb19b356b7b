import { CONTACTFREQUENT, CONTACTREGISTER, CONTACTUSER } from '../core_service/tables'
import { boolean, dateTime, type RecordOf, record, shape, text } from '../runtime/record'

/** A phone contact; IsRegister tells that the number belongs to a user of the app. */
export const PhoneContactRow = shape({ Name: text(), Number: text(), IsRegister: boolean() })
export type PhoneContactRow = RecordOf<typeof PhoneContactRow>

/** A phone contact that a seat was lent to, and when. */
export const FrequentContactRow = shape({ Name: text(), Number: text(), TimeShare: dateTime(), IsRegister: boolean() })
export type FrequentContactRow = RecordOf<typeof FrequentContactRow>

/** A seat that is to be lent to a phone contact, or the news that the passes were refreshed. */
export const ShareByTlm = shape({
  // Changes with every new request.
  Control: boolean(),
  Name: text(),
  TlmNumb: text(),
  VantixId: text(),
  IsRefresh: boolean(),
  EventId: text(),
})
export type ShareByTlm = RecordOf<typeof ShareByTlm>

/** A contact beside its entry among the users of the app. */
export const ContactRegisterUserRow = shape({
  CONTACTREGISTER: record(CONTACTREGISTER),
  CONTACTUSER: record(CONTACTUSER),
  IsRegister: boolean(),
})
export type ContactRegisterUserRow = RecordOf<typeof ContactRegisterUserRow>

export const ContactRegisterUserFrequentRow = shape({
  CONTACTREGISTER: record(CONTACTREGISTER),
  CONTACTUSER: record(CONTACTUSER),
  CONTACTFREQUENT: record(CONTACTFREQUENT),
  IsRegister: boolean(),
})
export type ContactRegisterUserFrequentRow = RecordOf<typeof ContactRegisterUserFrequentRow>
