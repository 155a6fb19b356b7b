/** Answers what the app asks about a member's loyalty card. Whose it is, the authorization tells. */

import { holds } from '../../src/common/search'
import { ApiV_versionGetMemberZoltenMovements } from '../../src/partners/endpoints'
import { ApiV_versionGetMemberZoltenBalanceAndSavings } from '../../src/partners/older/endpoints'
import { dayText } from '../../src/runtime/dates'
import { memberOf } from '../common/members'
import { answer } from '../server/answers'
import { Refusal } from '../server/refusal'
import { movementsOf, totalsOf } from './movements'

answer(ApiV_versionGetMemberZoltenMovements, (asked, { language }) => {
  const Response = movementsOf(memberOf(asked.Authorization), language).filter(movement => {
    const day = dayText(movement.MovimentDate)
    return (
      holds(
        `${movement.Partner} ${movement.Local} ${movement.Description} ${movement.Operation}`,
        asked.searchString,
      ) &&
      (!asked.from || day >= asked.from) &&
      (!asked.to || day <= asked.to) &&
      (!asked.category || movement.Category === asked.category) &&
      (!asked.startValue || movement.PayedValue >= asked.startValue) &&
      (!asked.endValue || movement.PayedValue <= asked.endValue)
    )
  })
  return { Response }
})

answer(ApiV_versionGetMemberZoltenBalanceAndSavings, ({ Authorization, memberNumber, idNumber }) => {
  const member = memberOf(Authorization)
  if (memberNumber !== member.memberNumber || idNumber !== member.identityNumber) throw new Refusal(403)
  return { Response: { MemberExtId: memberNumber, ...totalsOf(member) } }
})
