import { binary, integer, type RecordOf, text } from '../../runtime/record'
import { entity, key } from '../entity'

/** Long texts that rows of other tables point to. */
export const MESSAGE = entity('MESSAGE', {
  Id: key(),
  Message: text(100000),
})
export type MESSAGERec = RecordOf<typeof MESSAGE>

/** Images that rows of other tables point to. */
export const BINARY = entity('BINARY', {
  Id: key(),
  Binary: binary(),
  OriginURL: text(),
  Width: integer(),
  Height: integer(),
  ExternalId: text(),
})
export type BINARYRec = RecordOf<typeof BINARY>
