import { MEMBER, NOTIFICATION } from '../core_service/tables'
import { boolean, list, type RecordOf, record, shape, text } from '../runtime/record'

export const PasswordChange = shape({ old: text(), new: text() })
export type PasswordChange = RecordOf<typeof PasswordChange>

/** All topics of push notifications. */
export const Str_Notification = shape({ UpdatedOn: text(), Tags: list(NOTIFICATION) })
export type Str_Notification = RecordOf<typeof Str_Notification>

/** A topic at the push service, "True" or "False" as the member wants it. */
export const PushTag = shape({ Key: text(), Value: text() })
export type PushTag = RecordOf<typeof PushTag>

export const SetTagsResponse = shape({ Tag: record(PushTag), IsSucess: boolean() })
export type SetTagsResponse = RecordOf<typeof SetTagsResponse>

/** A topic with its switch; IsLoading while a change is on its way to the server. */
export const NotificationTopicRow = shape({ NOTIFICATION: record(NOTIFICATION), IsLoading: boolean() })
export type NotificationTopicRow = RecordOf<typeof NotificationTopicRow>

/** A language to choose, with the name of its flag's picture. */
export const LanguageOption = shape({ flag: text(), lang: text() })
export type LanguageOption = RecordOf<typeof LanguageOption>

/** A member with the name of the category and a phone number to write to. */
export const MemberCategoryPhoneRow = shape({ MEMBER: record(MEMBER), CategoryName: text(), PhoneNumber: text() })
export type MemberCategoryPhoneRow = RecordOf<typeof MemberCategoryPhoneRow>
