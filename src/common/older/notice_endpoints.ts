/**
 * The club's own notification service, which devices and e-mail addresses can be enrolled with. Nothing calls for it yet:
 * notifications go by the push service, see `profile/notifications.ts`.
 */
import { boolean, camelShape, list, record, text } from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'
import { MemberInfo } from '../account/endpoints'
import { memberInputs } from '../endpoints'

export const NotificationEnrollData = camelShape({
  platform: text(),
  pushChannel: text(),
  language: text(),
  eventLiveFootball: boolean(),
  Topics: list(text()),
})

export const ApiV_versionNotificationsEnrollmentByDeviceIdPut = serverAction(
  'QMR_Library',
  'ApiV_versionNotificationsEnrollmentByDeviceIdPut',
  { deviceId: text(), Request: record(NotificationEnrollData), ...memberInputs },
  {},
)

export const ApiV_versionNotificationsEnrollmentByDeviceIdDelet = serverAction(
  'QMR_Library',
  'ApiV_versionNotificationsEnrollmentByDeviceIdDelet',
  { deviceId: text(), ...memberInputs },
  {},
)

/** Subscribes an e-mail address to what a segment is told. */
export const ApiV_versionNotificationsSegmentsBySegmentIdSubscr = serverAction(
  'QMR_Library',
  'ApiV_versionNotificationsSegmentsBySegmentIdSubscr',
  { segmentId: text(), email: text(), language: text(), version: text() },
  { Response: record(MemberInfo) },
)
