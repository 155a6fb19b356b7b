import { CheckMember, EnrollMember } from '../../common/account/membership'
import { GetBasket, noAnswer } from './basket'

interface Membership {
  readonly MemberNumber: string
  readonly MemberIdentification: string
  /** Links it to the account, too. */
  readonly AssociateMember: boolean
}

/**
 * Proves a membership to the club, which from then on gives the basket a member's prices. Answers why not, in words
 * for the person.
 */
export async function SaveMemberNumber(membership: Membership): Promise<string> {
  const { MemberNumber, MemberIdentification, AssociateMember } = membership
  const isMember = await CheckMember(MemberNumber, MemberIdentification)
  if (isMember === undefined) return noAnswer()
  if (!isMember) return 'Número de Sócio ou Número de Identificação inválidos.'
  const enrolled = AssociateMember
    ? await EnrollMember({ memberId: MemberNumber, documentId: MemberIdentification })
    : { why: '' }
  await GetBasket()
  return enrolled.why
}
