import { expect, it } from 'vitest'
import { blank } from '../../runtime/record'
import { WalletUserInfo } from '../card_records'
import { Str_WalletVantixEvent } from '../pass_records'
import { resaleState } from './seat_state'

const now = new Date(2026, 4, 9, 20)
const match = blank(Str_WalletVantixEvent, {
  SecondMarketActive: true,
  SecondMarketIllegible: true,
  SecondMarketLimit: now,
})
const owner = blank(WalletUserInfo, { isOwner: true })

it.each([
  ['offered', 'until the last moment', {}, {}],
  ['closed', 'a minute later', { SecondMarketLimit: new Date(2026, 4, 9, 19, 59) }, {}],
  ['closed', 'while the market is closed', { SecondMarketActive: false }, {}],
  ['closed', 'for a seat that may not be sold', { SecondMarketIllegible: false }, {}],
  ['closed', 'for a seat that somebody else holds', { TransmitedTo: 'Rita' }, {}],
  ['closed', 'for a pass that was lent', {}, { isOwner: false }],
  ['closed', 'for a pass with overdue instalments', {}, { IsMissingPayment: true }],
  ['listed', 'even after the limit', { OnSecondMarket: true, SecondMarketLimit: new Date(0) }, {}],
  ['sold', 'though it was listed', { OnSecondMarket: true, SecondMarketSold: true }, {}],
])('is %s %s', (expected, _, change, holder) => {
  expect(resaleState({ ...match, ...change }, { ...owner, ...holder }, now)).toBe(expected)
})
