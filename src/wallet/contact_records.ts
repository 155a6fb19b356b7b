import { boolean, dateTime, type RecordOf, shape, text } from '../runtime/record'

/** A phone contact; IsRegister tells that the number belongs to a user of the app. */
export const PhoneContactRow = shape({ Name: text(), Number: text(), IsRegister: boolean() })
export type PhoneContactRow = RecordOf<typeof PhoneContactRow>

/** A phone contact that a seat was lent to, and when. */
export const FrequentContactRow = shape({ Name: text(), Number: text(), TimeShare: dateTime(), IsRegister: boolean() })
export type FrequentContactRow = RecordOf<typeof FrequentContactRow>
