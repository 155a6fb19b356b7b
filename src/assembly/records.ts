/** The records of the general assembly: what the app sends, and what the services behind the club's server hold. */
import { boolean, camelShape, list, longInteger, named, type RecordOf, shape, text } from '../runtime/record'

/** Asks for a place in the assembly. */
export const Inscricao = shape({ NumSocio: text(), Pin: text() })
export type Inscricao = RecordOf<typeof Inscricao>

/** A vote for the list with this number. */
export const Vote = shape({ NumSocio: text(), Pin: text(), Lista: text() })
export type Vote = RecordOf<typeof Vote>

/** Whether a number and a document are a member's. */
export const IsSocioResponse = shape({
  IsSocio: boolean(),
  Success: boolean(),
  ErrorCode: longInteger(),
  ErrorMessage: text(),
})

/** What the human check's service says of an answer. */
export const GetSiteverifyResponse = camelShape({
  Success: boolean(),
  Errorcodes: named('error-codes', list(text())),
})
export type GetSiteverifyResponse = RecordOf<typeof GetSiteverifyResponse>
