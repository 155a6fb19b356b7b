import { VANTIXEVENT } from '../core_service/tables'
import { boolean, camelShape, list, longInteger, named, type RecordOf, shape, text } from '../runtime/record'

const { Id, VantixExternalId, MemberExtId, overdueQuotas, IsPlayedBehindClosedDoors, ...carried } =
  VANTIXEVENT.attributes

/** One match of a season pass, with the seat and what became of it; the pass itself is known from the context. */
export const Str_WalletVantixEvent = shape({
  ...carried,
  OverdueQuotas: overdueQuotas,
  PlayedBehindClosedDoors: IsPlayedBehindClosedDoors,
})
export type Str_WalletVantixEvent = RecordOf<typeof Str_WalletVantixEvent>

/** A season pass with its matches, as the club's server sends it. */
export const Str_WalletVantix = camelShape({
  ExternalId: named('ticketId', longInteger()),
  Type: named('ticketType', text()),
  MemberNumber: text(),
  MemberName: text(),
  IsOwner: boolean(),
  InRenovation: boolean(),
  OverdueInstalments: boolean(),
  Barcode: text(),
  Door: text(),
  Stand: text(),
  Floor: text(),
  Zone: text(),
  Sector: text(),
  Row: text(),
  Place: text(),
  WalletVantixEventList: named('WalletVantixEventList', list(Str_WalletVantixEvent)),
  ExemptFromQuotas: named('ExemptFromQuotas', boolean()),
})
export type Str_WalletVantix = RecordOf<typeof Str_WalletVantix>
