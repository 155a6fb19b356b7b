/** Whether a member number is one: who only has an account has none, or "0". */
export const isClubMember = (MemberNumber = ''): boolean => /[^0\s]/.test(MemberNumber)
