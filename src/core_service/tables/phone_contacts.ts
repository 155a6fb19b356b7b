import { dateTime, type RecordOf, text } from '../../runtime/record'
import { entity, key, textKey } from '../entity'

/** The phone's own contacts, for passing a seat on to one of them. */
export const CONTACTUSER = entity(
  'CONTACTUSER',
  {
    Id: key(),
    Name: text(),
    // Without the prefix, like the keys of the two tables below.
    Number: text(),
    Prefix: text(),
  },
  'USERCONTACT',
)
export type CONTACTUSERRec = RecordOf<typeof CONTACTUSER>

/** The phone numbers that belong to users of the app. */
export const CONTACTREGISTER = entity('CONTACTREGISTER', {
  Id: textKey(20),
})
export type CONTACTREGISTERRec = RecordOf<typeof CONTACTREGISTER>

/** The phone numbers that a seat was passed on to. */
export const CONTACTFREQUENT = entity(
  'CONTACTFREQUENT',
  {
    Id: textKey(20),
    TimeShare: dateTime(),
  },
  'FREQUENTCONTACT',
)
export type CONTACTFREQUENTRec = RecordOf<typeof CONTACTFREQUENT>
