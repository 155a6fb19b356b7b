/** What the profile's screens ask of the server. */
import { boolean, list, record, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { PushTag, SetTagsResponse, Str_Notification } from './records'

/** The topics of notifications that the club has, each as it is before the member chooses. */
export const Notification_Topics = serverAction(
  'QMR_Common',
  'Notification_Topics',
  { language: text() },
  { Response: record(Str_Notification) },
)

/** Tells the club how this phone is reached, and which topics it wants. */
export const UpdateTagsToNewst = serverAction(
  'QMR_Common',
  'Notification_UpdateTagsToNewst',
  {
    // What the member has chosen on this phone.
    TagList: list(PushTag),
    UserId: text(),
    DeviceHardwareId: text(),
    // Every topic that the phone knows.
    AllClientTags: list(PushTag),
    // What the push service sends to; empty for a phone that gets nothing.
    OneSignalUserId: text(),
    IsFromLogin: boolean(),
  },
  // What the phone has to take over: choices that it no longer remembers.
  { TagListToUpdate: list(SetTagsResponse), HasUpdated: boolean() },
)

/** The app's id at the push service. */
export const OnesignalAppId = serverAction('QMR_Common', 'OnesignalAppId', {}, { AppId: text() })

/** Switches topics on and off for a phone that the club knows. */
export const Notification_UpdateTags = serverAction(
  'QMR/Screens/Notification',
  'Notification_UpdateTags',
  { TagList: list(PushTag), DeviceHardwareId: text() },
  { Success: boolean(), TagListResponse: list(SetTagsResponse) },
)
