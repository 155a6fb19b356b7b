/** Records of the profile that nothing uses yet. */
import { MEMBER, NOTIFICATION } from '../../core_service/tables'
import { boolean, type RecordOf, record, shape, text } from '../../runtime/record'

/** A topic with its switch; IsLoading while a change is on its way to the server. */
export const NotificationTopicRow = shape({ NOTIFICATION: record(NOTIFICATION), IsLoading: boolean() })
export type NotificationTopicRow = RecordOf<typeof NotificationTopicRow>

/** A language to choose, with the name of its flag's picture. */
export const LanguageOption = shape({ flag: text(), lang: text() })
export type LanguageOption = RecordOf<typeof LanguageOption>

/** A member with the name of the category and a phone number to write to. */
export const MemberCategoryPhoneRow = shape({ MEMBER: record(MEMBER), CategoryName: text(), PhoneNumber: text() })
export type MemberCategoryPhoneRow = RecordOf<typeof MemberCategoryPhoneRow>
