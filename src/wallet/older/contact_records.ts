/** Records of lending that nothing uses yet. */
import { CONTACTFREQUENT, CONTACTREGISTER, CONTACTUSER } from '../../core_service/tables'
import { boolean, type RecordOf, record, shape, text } from '../../runtime/record'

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
