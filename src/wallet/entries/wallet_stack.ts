import { isClubMember } from '../../common/account/member_row'
import { blank, boolean, type RecordOf, shape, text } from '../../runtime/record'
import type { Str_Wallet } from '../card_records'

/** An entry of the wallet's stack: all cards of one kind, "Card", "Vantix" or "Ticket". */
export const WalletItemState = shape({ game_ID: text(), type: text(), active: boolean() })
export type WalletItemState = RecordOf<typeof WalletItemState>

/** One entry for each kind that has something to show; `opened` names the kind that lies open, if any. */
export function stackOf(
  member: Str_Wallet | undefined,
  passes: readonly Str_Wallet[],
  tickets: readonly Str_Wallet[],
  opened = '',
): WalletItemState[] {
  const kinds = [
    { type: 'Card', isShown: isClubMember(member?.User_Info.Member_Number) },
    { type: 'Vantix', isShown: passes.length > 0 },
    { type: 'Ticket', isShown: tickets.length > 0 },
  ]
  return kinds
    .filter(({ isShown }) => isShown)
    .map(({ type }) => blank(WalletItemState, { type, active: type === opened }))
}

/** The kind that lies open after a tap: a tap opens an entry, and while one is open any tap closes it. */
export const openedAfterTap = (stack: readonly WalletItemState[], tapped: string): string =>
  stack.some(({ active }) => active) ? '' : tapped
