import { boolean, integer, type RecordOf, text } from '../../runtime/record'
import { entity, key } from '../entity'

/** The topics of push notifications that the member switches on and off. */
export const NOTIFICATION = entity('NOTIFICATION', {
  Id: key(),
  Name: text(),
  Code: text(),
  IsSelected: boolean(),
  ShowTitle: boolean(),
  Order: integer(),
  SectionName: text(),
  SectionCode: text(),
  // The topic's key at the push service.
  Tag: text(),
})
export type NOTIFICATIONRec = RecordOf<typeof NOTIFICATION>

/** The newsletters that the member can subscribe to. */
export const NEWSLETTER = entity('NEWSLETTER', {
  Id: key(),
  Key: text(),
  // The newsletter's name.
  Value: text(),
  IsSubscribed: boolean(),
  IsActive: boolean(),
})
export type NEWSLETTERRec = RecordOf<typeof NEWSLETTER>
