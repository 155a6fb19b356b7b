/** Refreshes of the wallet's tables. Screens read the tables, and need to know no more than whether one has succeeded. */

import { saveChanged } from '../common/diff_sync'
import { callAsMember, sharedByMember } from '../common/sign_in'
import { sync } from '../common/sync'
import { type Database, find, first, type transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { CONTACT, MEMBER, MEMBERBALANCE, TICKET, VANTIX, VANTIXEVENT } from '../core_service/tables'
import { keep } from '../runtime/keep'
import { Sync_MemberBalance, Sync_MemberInfo, Sync_Tickets, Sync_Vantix } from './endpoints'
import { matchRows, passRow } from './pass/rows'

/** The season passes with their matches. */
export const LocalSync_VantixWallet = () => sync('Sync.LocalSync_VantixWallet', loadPasses)

const heldPasses = async ({ find }: Pick<Database, 'find'>) => ({
  Vantix: await find(select(VANTIX, sql`order by ${VANTIX.Name}`)),
  VantixEvent: await find(select(VANTIXEVENT, sql`order by ${VANTIXEVENT.ExternalId}`)),
})

async function loadPasses(write: typeof transaction): Promise<boolean> {
  const sent = await heldPasses({ find })
  const { IsSucess, HasDiff, VantixList } = await callAsMember('LocalSync_VantixWallet', Sync_Vantix, sent)
  if (!IsSucess || !HasDiff) return IsSucess
  const isWritten = await write(async database => {
    // A seat that was lent or put on sale while the club answered is newer than the answer.
    if (JSON.stringify(await heldPasses(database)) !== JSON.stringify(sent)) return false
    await database.replaceAll(VANTIX, VantixList.map(passRow))
    await database.replaceAll(VANTIXEVENT, VantixList.flatMap(matchRows))
    return true
  })
  return isWritten || loadPasses(write)
}

/** The tickets for single matches. */
export const LocalSync_Ticket = () =>
  sync('Sync.LocalSync_Ticket', async write => {
    const Ticket = await find(select(TICKET))
    const { IsSucess, HasDiff, TicketList } = await callAsMember('LocalSync_Ticket', Sync_Tickets, { Ticket })
    if (!IsSucess || !HasDiff) return IsSucess
    const tickets = TicketList.map(ticket => ({ ...ticket, Id: 0 }))
    await write(database => database.replaceAll(TICKET, tickets))
    return true
  })

/** The member with the card's data, and the member's own contact. */
export const LocalSync_MemberWallet = () =>
  sync('Sync.LocalSync_MemberWallet', async write => {
    const answer = await callAsMember('LocalSync_MemberWallet', Sync_MemberInfo, {})
    const { IsSucess, MemberInfo, Contact, IsMember } = answer
    if (!IsSucess || !MemberInfo.ExternalId) return false
    await write(async database => {
      // The club knows nothing of the numbers that rows have on this device.
      const held = await database.first(MEMBER)
      const { Id, AddressId, Photo, CategoryId } = held
      const ContactId = held.ContactId || (await database.save(CONTACT, { ...Contact, Id: 0 }))
      await saveChanged(database, CONTACT, [{ ...Contact, Id: ContactId }])
      const MemberNumber = IsMember ? MemberInfo.MemberNumber : ''
      const member = { ...MemberInfo, ...{ Id, ContactId, AddressId, Photo, CategoryId, MemberNumber } }
      await saveChanged(database, MEMBER, [member])
    })
    return true
  })

/** Beside the database: the club has told this phone of everything once, so an answer that is lost later hides no old code. */
export const toldMark = 'wallet-told'

/** All that opens the gate; answers of each whether it has come. After a sign-in the wallet's screen asks for it too. */
export const refreshEntries = sharedByMember(async () => {
  const told = await Promise.all([LocalSync_MemberWallet(), LocalSync_VantixWallet(), LocalSync_Ticket()])
  if (!told.includes(false)) keep(toldMark, 'true')
  return told
})

/** The balance of the member's loyalty card. */
export const LoadSync_MemberBalanceWallet = () =>
  sync('Sync.LoadSync_MemberBalanceWallet', async write => {
    const { MemberNumber, IdentificationNumber } = await first(MEMBER)
    const { IsSucess, MemberBalance } = await callAsMember('LoadSync_MemberBalanceWallet', Sync_MemberBalance, {
      memberNumber: MemberNumber,
      idNumber: IdentificationNumber,
    })
    if (!IsSucess || !MemberBalance.MemberExtId) return false
    await write(database => database.replaceAll(MEMBERBALANCE, [{ ...MemberBalance, Id: 0 }]))
    return true
  })

/** The balance, and whether fees are still overdue: the member may come back from paying them. */
export async function refreshCard(): Promise<boolean> {
  const [isTold] = await Promise.all([LoadSync_MemberBalanceWallet(), LocalSync_MemberWallet()])
  return isTold
}
