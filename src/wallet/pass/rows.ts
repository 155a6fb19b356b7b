/** A season pass as the club sends it, and as the local tables keep it. */
import { VANTIX, type VANTIXEVENTRec, type VANTIXRec } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import type { Str_WalletVantix, Str_WalletVantixEvent } from '../pass_records'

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
