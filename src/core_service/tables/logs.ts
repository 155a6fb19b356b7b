import { boolean, dateTime, type RecordOf, text } from '../../runtime/record'
import { entity, key, reference } from '../entity'

/** The error texts that the other logs point to. */
export const ERRORMESSAGE = entity('ERRORMESSAGE', {
  Id: key(),
  Error: text(50000),
})
export type ERRORMESSAGERec = RecordOf<typeof ERRORMESSAGE>

/** Calls of the server's interfaces. */
export const API = entity('API', {
  Id: key(),
  Name: text(),
  // When it was called.
  Call: dateTime(),
  Success: boolean(),
  DeviceId: text(),
  ErrorMessageId: reference(),
})
export type APIRec = RecordOf<typeof API>

/** Links opened in the browser. */
export const BROWSER = entity('BROWSER', {
  Id: key(),
  Instante: dateTime(),
  Link: text(),
  Open: boolean(),
  ErrorMessageId: reference(),
})
export type BROWSERRec = RecordOf<typeof BROWSER>

/** Errors of no more particular kind. */
export const GENERICERROR = entity('GENERICERROR', {
  Id: key(),
  DeviceId: text(),
  Instante: dateTime(),
  ErrorMessageId: reference(),
})
export type GENERICERRORRec = RecordOf<typeof GENERICERROR>

/** Runs of the app's actions. */
export const JAVASCRIPT = entity('JAVASCRIPT', {
  Id: key(),
  ErrorMessageId: reference(),
  Instante: dateTime(),
  Success: boolean(),
  DeviceId: text(),
  // The module of the action.
  Espace: text(),
  Action: text(),
})
export type JAVASCRIPTRec = RecordOf<typeof JAVASCRIPT>

/** What was used and tapped. */
export const METRIC = entity('METRIC', {
  Id: key(),
  Instant: dateTime(),
  SourceType: text(),
  SourceName: text(),
  ItemId: text(),
  ClickEvent: text(),
  DeviceId: text(),
})
export type METRICRec = RecordOf<typeof METRIC>

/** Attempts to renew the sign-in. */
export const REAUTH = entity('REAUTH', {
  Id: key(),
  LastTry: dateTime(),
  Success: boolean(),
  DeviceId: text(),
  ErrorMessageId: reference(),
})
export type REAUTHRec = RecordOf<typeof REAUTH>

/** Events received from the live-match hub. */
export const SIGNALEVENT = entity('SIGNALEVENT', {
  Id: key(),
  Instante: dateTime(),
  Token: text(),
  Json: text(),
  Success: boolean(),
  ErrorMessageId: reference(),
  DeviceId: text(),
})
export type SIGNALEVENTRec = RecordOf<typeof SIGNALEVENT>
