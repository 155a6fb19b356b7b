/** Member cards, and the balance of the loyalty card that every member has. */
import { BreakPhone } from '../../src/common/formats'
import {
  CONTACT,
  type CONTACTRec,
  MEMBER,
  MEMBERBALANCE,
  type MEMBERBALANCERec,
  type MEMBERRec,
} from '../../src/core_service/tables'
import { blank } from '../../src/runtime/record'
import { accountOf } from '../common/account'
import type { Member } from '../common/members'

/** Whether a member has not paid the latest fees. */
export const hasOverdueQuotas = (memberNumber: string): boolean => memberNumber === '20917'

const monthsAgo = (months: number) => new Date(new Date().getFullYear(), new Date().getMonth() - months, 1)

/** The member's row in the app; without a membership there is nothing of a card in it. */
export function cardOf(member: Member): MEMBERRec {
  const { memberNumber, admittedOn } = member
  const account = accountOf(member)
  const person = blank(MEMBER, account)
  if (!memberNumber) return person
  const OverdueQuotas = hasOverdueQuotas(memberNumber)
  return {
    ...person,
    AdmitionOn: admittedOn,
    CardName: account.DisplayName,
    Barcode: `1912${memberNumber.padStart(8, '0')}`,
    LastPayedFee: monthsAgo(OverdueQuotas ? 5 : 0),
    OverdueQuotas,
    MemberCategory: 'Efetivo',
  }
}

export const contactOf = ({ mobile, contactEmail }: Member): CONTACTRec =>
  blank(CONTACT, { ...BreakPhone(mobile), FullPhone: mobile, Email: contactEmail })

const balances: Readonly<Record<string, Partial<MEMBERBALANCERec>>> = {
  18442: {
    AccountingBalance: 13.48,
    AvailableBalance: 12.84,
    TotalSavings: 96.3,
    Accumolated: 41.2,
    DirectDiscount: 55.1,
  },
  20917: {
    AccountingBalance: 3.1,
    AvailableBalance: 3.1,
    TotalSavings: 17.45,
    Accumolated: 5.25,
    DirectDiscount: 12.2,
  },
}

export const balanceOf = ({ memberNumber }: Member): MEMBERBALANCERec =>
  blank(MEMBERBALANCE, { ...balances[memberNumber], MemberExtId: memberNumber })
