import type { WalletUserInfo } from '../card_records'
import type { Str_WalletVantixEvent } from '../pass_records'

/**
 * How the seat of a match stands on the club's resale market. Only the owner of a pass without overdue
 * instalments may offer it, and only while nobody else holds the seat.
 */
export function resaleState(
  match: Str_WalletVantixEvent,
  { isOwner, IsMissingPayment }: WalletUserInfo,
  now: Date,
): 'sold' | 'listed' | 'offered' | 'closed' {
  if (match.SecondMarketSold) return 'sold'
  if (match.OnSecondMarket) return 'listed'
  const isOpen = match.SecondMarketActive && match.SecondMarketIllegible && match.SecondMarketLimit >= now
  return isOpen && isOwner && !IsMissingPayment && match.TransmitedTo === '' ? 'offered' : 'closed'
}

/** What the owner of a pass has done with its seat for a match. Lent or sold, the pass opens no gate then. */
export function seatState({ isOwner }: WalletUserInfo, match: Str_WalletVantixEvent): 'held' | 'lent' | 'sold' {
  if (match.SecondMarketSold) return 'sold'
  return isOwner && match.TransmitedTo !== '' ? 'lent' : 'held'
}
