import { longInteger, type RecordOf, shape, text } from '../../runtime/record'
import { entity, key, reference } from '../entity'

export const COUNTRY = entity('COUNTRY', {
  Id: key(),
  Name: text(),
  // Two letters: "PT".
  Code: text(50),
  // The dialling prefix, without "+".
  Prefix: text(50),
})
export type COUNTRYRec = RecordOf<typeof COUNTRY>

export const LANGUAGE = entity('LANGUAGE', {
  Id: key(),
  Code: text(50),
  Name: text(50),
})
export type LANGUAGERec = RecordOf<typeof LANGUAGE>

export const REGION = entity('REGION', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  CountryId: reference(),
})
export type REGIONRec = RecordOf<typeof REGION>

/** The three as the server lists them; their numbers are the server's, not those of the tables. */
export const SERVERCOUNTRY = shape({ Id: longInteger(), Name: text(), Code: text(), Prefix: text() })
export const SERVERLANGUAGE = shape({ Id: longInteger(), Code: text(), Name: text() })
export const SERVERREGION = shape({
  Id: longInteger(),
  ExternalId: text(),
  Name: text(),
  ServerCountryId: longInteger(),
})
