import { NOTIFICATION } from '../core_service/tables'
import { boolean, list, type RecordOf, record, shape, text } from '../runtime/record'

/** All topics of push notifications. */
export const Str_Notification = shape({ UpdatedOn: text(), Tags: list(NOTIFICATION) })
export type Str_Notification = RecordOf<typeof Str_Notification>

/** A topic at the push service, "True" or "False" as the member wants it. */
export const PushTag = shape({ Key: text(), Value: text() })
export type PushTag = RecordOf<typeof PushTag>

export const SetTagsResponse = shape({ Tag: record(PushTag), IsSucess: boolean() })
export type SetTagsResponse = RecordOf<typeof SetTagsResponse>
