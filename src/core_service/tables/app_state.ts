import { boolean, dateTime, decimal, type RecordOf, text } from '../../runtime/record'
import { entity, key, secret } from '../entity'

const stadiumLatitude = '38.5229'
const stadiumLongitude = '-8.8931'

/** The user's settings and what was already shown once: one row. */
export const SETTING = entity('SETTING', {
  Id: key(),
  Language: text(),
  SendNotification: boolean(true),
  NotificationUpdatedOn: dateTime(),
  // The introductions of the loyalty programme are still to be shown.
  ShowZolten: boolean(true),
  SubscribedNewletter: boolean(true),
  // The games list has still to play its animation.
  AnimateFirstTime: boolean(true),
  ShowPermissionContacts: boolean(),
  StadiumLatitude: text(20, stadiumLatitude),
  StadiumLongitude: text(20, stadiumLongitude),
  // In kilometres from the stadium.
  LightVersionDistance: decimal(0.5),
})
export type SETTINGRec = RecordOf<typeof SETTING>

/** What the signed-in member's calls are authorised with: one row. */
export const TOKEN = entity('TOKEN', {
  Id: key(),
  TokenExtId: secret(),
  TokenType: secret(),
  TokenAccess: secret(),
  TokenExpireOn: dateTime(),
  TokenRefresh: secret(),
  TokenRefreshExpireOn: dateTime(),
  InstrumentationKey: secret(),
  // The member signed in through the link that resets the password.
  IsPasswordReset: boolean(),
})
export type TOKENRec = RecordOf<typeof TOKEN>

/** How the app last stood with the server: one row. */
export const SERVER = entity('SERVER', {
  Id: key(),
  LastUpdateOn: dateTime(),
  LastLoginOn: dateTime(),
  IsServerDown: boolean(),
  CleanFolder: boolean(true),
})
export type SERVERRec = RecordOf<typeof SERVER>
