import { VANTIXEVENT } from '../core_service/tables'
import { boolean, list, longInteger, named, type RecordOf, shape, text } from '../runtime/record'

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
export const Str_WalletVantix = shape({
  ExternalId: named('ticketId', longInteger()),
  Type: named('ticketType', text()),
  MemberNumber: named('memberNumber', text()),
  MemberName: named('memberName', text()),
  IsOwner: named('isOwner', boolean()),
  InRenovation: named('inRenovation', boolean()),
  OverdueInstalments: named('overdueInstalments', boolean()),
  Barcode: named('barcode', text()),
  Door: named('door', text()),
  Stand: named('stand', text()),
  Floor: named('floor', text()),
  Zone: named('zone', text()),
  Sector: named('sector', text()),
  Row: named('row', text()),
  Place: named('place', text()),
  WalletVantixEventList: list(Str_WalletVantixEvent),
  ExemptFromQuotas: boolean(),
})
export type Str_WalletVantix = RecordOf<typeof Str_WalletVantix>
