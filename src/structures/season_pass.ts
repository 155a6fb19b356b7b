import { VANTIX, VANTIXEVENT, type VANTIXEVENTRec, type VANTIXRec } from '../core_service/tables'
import { blank, boolean, list, longInteger, named, type RecordOf, shape, text } from '../runtime/record'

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

/** The pass as the local table keeps it. */
export function passRow(pass: Str_WalletVantix): VANTIXRec {
  const { ExternalId, MemberNumber, MemberName, WalletVantixEventList, ...same } = pass
  return blank(VANTIX, { ...same, ExternalId: String(ExternalId), MemberExtId: MemberNumber, Name: MemberName })
}

/** The matches of a pass as the local table keeps them. */
export const matchRows = ({ ExternalId, MemberNumber, WalletVantixEventList }: Str_WalletVantix): VANTIXEVENTRec[] =>
  WalletVantixEventList.map(({ OverdueQuotas, PlayedBehindClosedDoors, ...same }) => ({
    ...same,
    Id: 0,
    VantixExternalId: String(ExternalId),
    MemberExtId: MemberNumber,
    overdueQuotas: OverdueQuotas,
    IsPlayedBehindClosedDoors: PlayedBehindClosedDoors,
  }))

export function matchOfPass(row: VANTIXEVENTRec): Str_WalletVantixEvent {
  const { Id, VantixExternalId, MemberExtId, overdueQuotas, IsPlayedBehindClosedDoors, ...same } = row
  return { ...same, OverdueQuotas: overdueQuotas, PlayedBehindClosedDoors: IsPlayedBehindClosedDoors }
}
