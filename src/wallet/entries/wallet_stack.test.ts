import { expect, it } from 'vitest'
import { blank } from '../../runtime/record'
import { Str_Wallet, WalletUserInfo } from '../card_records'
import { openedAfterTap, stackOf } from './wallet_stack'

const memberCard = (Member_Number: string) => blank(Str_Wallet, { User_Info: blank(WalletUserInfo, { Member_Number }) })
const card = blank(Str_Wallet)

it.each([
  [['Card', 'Vantix', 'Ticket'], memberCard('1204'), [card, card], [card]],
  [['Card', 'Ticket'], memberCard('1204'), [], [card]],
  [['Vantix'], undefined, [card], []],
  [[], memberCard('0'), [], []],
  [[], memberCard('  '), [], []],
])('has an entry for each kind that shows something: %j', (expected, member, passes, tickets) => {
  expect(stackOf(member, passes, tickets).map(({ type }) => type)).toEqual(expected)
})

it('opens the tapped entry, and closes it with the next tap wherever that falls', () => {
  const closed = stackOf(memberCard('1204'), [], [card])
  const opened = openedAfterTap(closed, 'Ticket')
  const stack = stackOf(memberCard('1204'), [], [card], opened)
  expect(stack.map(({ active }) => active)).toEqual([false, true])
  expect(openedAfterTap(stack, 'Card')).toBe('')
})
