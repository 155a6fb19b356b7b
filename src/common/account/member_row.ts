/** The signed-in member as the local tables know them. */
import { remembered, select, sql } from '../../core_service/query'
import { CONTACT, MEMBER } from '../../core_service/tables'

export const member = remembered('member', select(MEMBER, sql`limit 1`))

/** The member with their own contact; partners have theirs in the same table. */
export const memberWithContact = remembered(
  'wallet-member',
  select([MEMBER, CONTACT], sql`left join ${CONTACT} on ${CONTACT.Id} = ${MEMBER.ContactId} limit 1`),
)

/** Whether a member number is one: who only has an account has none, or "0". */
export const isClubMember = (MemberNumber = ''): boolean => /[^0\s]/.test(MemberNumber)
