/** What a member carries to the stadium: the member card, season passes and tickets, and the loyalty card's balance. */

import type { Table } from '../../src/core_service/entity'
import { TICKET, VANTIX, VANTIXEVENT } from '../../src/core_service/tables'
import { type RecordOf, toJson } from '../../src/runtime/record'
import { Sync_MemberBalance, Sync_MemberInfo, Sync_Tickets, Sync_Vantix } from '../../src/wallet/endpoints'
import { matchRows, passRow } from '../../src/wallet/pass/rows'
import { memberOf } from '../common/members'
import { answer } from '../server/answers'
import { balanceOf, cardOf, contactOf } from './cards'
import './operations'
import { passesOf } from './passes'
import { ticketsOf } from './tickets'

/** Whether a device holds other rows than it should; their order and numbers there are its own affair. */
function differ<T extends Table>(table: T, held: readonly RecordOf<T>[], right: readonly RecordOf<T>[]): boolean {
  const described = (rows: readonly RecordOf<T>[]) =>
    rows.map(row => JSON.stringify(toJson(table, { ...row, Id: 0 }))).sort()
  return described(held).join() !== described(right).join()
}

answer(Sync_Vantix, ({ Authorization, Vantix, VantixEvent }) => {
  const VantixList = passesOf(memberOf(Authorization))
  const HasDiff =
    differ(VANTIX, Vantix, VantixList.map(passRow)) || differ(VANTIXEVENT, VantixEvent, VantixList.flatMap(matchRows))
  return { IsSucess: true, VantixList, HasDiff }
})

answer(Sync_Tickets, ({ Authorization, Ticket }, { language }) => {
  const TicketList = ticketsOf(memberOf(Authorization), language)
  return { IsSucess: true, TicketList, HasDiff: differ(TICKET, Ticket, TicketList) }
})

answer(Sync_MemberInfo, ({ Authorization }, { language }) => {
  const member = memberOf(Authorization)
  return {
    IsSucess: true,
    MemberInfo: cardOf(member, language),
    Contact: contactOf(member),
    IsMember: member.memberNumber !== '',
  }
})

answer(Sync_MemberBalance, ({ Authorization, memberNumber, idNumber }) => {
  const member = memberOf(Authorization)
  if (!memberNumber || memberNumber !== member.memberNumber || idNumber !== member.identityNumber) {
    return { IsSucess: false, ErrorMsg: 'Este cartão não é teu.' }
  }
  return { IsSucess: true, MemberBalance: balanceOf(member) }
})
