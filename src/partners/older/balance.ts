/** The card's balance without the device. Nothing calls for it yet: the screens use the sync of `partners/movements`. */
import { callAsMember } from '../../common/sign_in'
import type { MEMBERBALANCERec } from '../../core_service/tables'
import { ApiV_versionGetMemberZoltenBalanceAndSavings } from './endpoints'

/** What a card holds, straight from the club; the device keeps nothing of it. */
export async function LoadMemberBalanceWallet_Old(memberNumber = '', idNumber = ''): Promise<MEMBERBALANCERec> {
  const card = { memberNumber, idNumber }
  const { Response } = await callAsMember('LoadMemberBalance', ApiV_versionGetMemberZoltenBalanceAndSavings, card)
  return { Id: 0, ...Response }
}
