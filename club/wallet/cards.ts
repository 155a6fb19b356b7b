/** Member cards, and the balance of the loyalty card that every member has. */
import { BreakPhone } from '../../src/common/phone_numbers'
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
import { inLanguage } from '../common/in_language'
import type { Member } from '../common/members'
import { totalsOf } from '../partners/movements'

/** How many months of fees a member has not paid. */
const owed = new Map([['20917', 5]])
export const monthsOwed = (memberNumber: string): number => owed.get(memberNumber) ?? 0
export const hasOverdueQuotas = (memberNumber: string): boolean => monthsOwed(memberNumber) > 0
export const payQuotas = (memberNumber: string): boolean => owed.delete(memberNumber)

const monthsAgo = (months: number) => new Date(new Date().getFullYear(), new Date().getMonth() - months, 1)

/** The member's row in the app; without a membership there is nothing of a card in it. */
export function cardOf(member: Member, language: string): MEMBERRec {
  const { memberNumber, admittedOn } = member
  const account = accountOf(member)
  const person = blank(MEMBER, account)
  if (!memberNumber) return person
  return {
    ...person,
    AdmitionOn: admittedOn,
    CardName: account.DisplayName,
    Barcode: `1912${memberNumber.padStart(8, '0')}`,
    LastPayedFee: monthsAgo(monthsOwed(memberNumber)),
    OverdueQuotas: hasOverdueQuotas(memberNumber),
    MemberCategory: inLanguage(['Efetivo', 'Full member', 'Numerario'], language),
  }
}

export const contactOf = ({ mobile, contactEmail }: Member): CONTACTRec =>
  blank(CONTACT, { ...BreakPhone(mobile), FullPhone: mobile, Email: contactEmail })

export const balanceOf = (member: Member): MEMBERBALANCERec =>
  blank(MEMBERBALANCE, { ...totalsOf(member), MemberExtId: member.memberNumber })
