/**
 * The member's account, passes and tickets by the club's other road, which answers the passes with their instalments. It
 * fills the same rows as the refreshes in `sync.ts`, which the wallet uses; nothing calls for it yet.
 */
import { LoadMember } from '../../common/account/member'
import { CheckOnline } from '../../common/connectivity'
import { callAsMember, ReAuth } from '../../common/sign_in'
import { sync } from '../../common/sync'
import { find, removeAll, transaction } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { MEMBER, type MEMBERRec, TICKET, type TICKETRec, VANTIX, VANTIXEVENT } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { removeMatch } from '../pass/pass_operations'
import { LoadSync_MemberBalanceWallet, LocalSync_MemberWallet, LocalSync_Ticket } from '../sync'
import { ApiV_versionUsersMeVantixGet, type VantixRec } from './endpoints'

export const LoadVantixBalance = LoadSync_MemberBalanceWallet

const passesAtClub = async (label: string): Promise<VantixRec[]> =>
  (await callAsMember(label, ApiV_versionUsersMeVantixGet, {})).Response

/** Brings the member's season passes, and answers how many there are. */
export async function LoadVantix(): Promise<number> {
  let Length = 0
  await sync('Wallet.LoadVantix', async write => {
    const passes = await passesAtClub('LoadVantix')
    await write(async database => {
      const held = new Map((await database.find(select(VANTIX))).map(pass => [pass.ExternalId, pass]))
      const rows = passes.map(({ TicketId, TicketType, MemberNumber, MemberName, Instalments, ...same }) => {
        const { Id, ExemptFromQuotas, OuverdueValues } = held.get(String(TicketId)) ?? blank(VANTIX)
        const paid = Instalments.filter(({ IsPayed }) => IsPayed).map(({ DatePayed }) => DatePayed.getTime())
        return blank(VANTIX, {
          ...same,
          ...{ Id, ExemptFromQuotas, OuverdueValues },
          ExternalId: String(TicketId),
          Type: TicketType,
          MemberExtId: MemberNumber,
          Name: MemberName,
          ...(paid.length > 0 && { LastPayedInstalment: new Date(Math.max(...paid)) }),
        })
      })
      await database.saveAll(VANTIX, rows)
    })
    Length = passes.length
    return true
  })
  return Length
}

/** Brings the matches of one pass: new ones appear, and those that the device has move to their new hour. */
export const LoadVantixEvent = (VantixExtId: string): Promise<boolean> =>
  sync('Wallet.LoadVantixEvent', async write => {
    const pass = (await passesAtClub('LoadVantixEvent')).find(({ TicketId }) => String(TicketId) === VantixExtId)
    if (!pass) return false
    await write(async database => {
      const ofPass = sql`where ${VANTIXEVENT.VantixExternalId} = ${VantixExtId}`
      const held = new Map((await database.find(select(VANTIXEVENT, ofPass))).map(match => [match.ExternalId, match]))
      const rows = pass.Events.map(({ Id, Sheduled }) => {
        const ExternalId = String(Id)
        const match = held.get(ExternalId) ?? blank(VANTIXEVENT, { MemberExtId: pass.MemberNumber })
        return { ...match, ExternalId, Sheduled, VantixExternalId: VantixExtId }
      })
      await database.saveAll(VANTIXEVENT, rows)
    })
    return true
  })

/** Brings the tickets, and answers those that the device holds then. */
export async function LoadTicket(): Promise<TICKETRec[]> {
  await LocalSync_Ticket()
  return find(select(TICKET))
}

/** Brings the member, and answers the rows that the device holds then. */
export async function LoadMemberWallet_Old(): Promise<MEMBERRec[]> {
  await LocalSync_MemberWallet()
  return find(select(MEMBER))
}

/** Brings all of it, one after the other; answers whether the sign-in still holds. */
export async function LoadMembership(): Promise<boolean> {
  if (!CheckOnline()) return false
  await LoadMember()
  await LoadVantix()
  await LoadTicket()
  return ReAuth('LoadMembership')
}

/** Removes the matches of all passes. */
export const DeleteVantix = (): Promise<void> => removeAll(VANTIXEVENT)

/** Removes one match from a pass, and the pass with its last one; answers whether that was so. */
export const DeleteVantixEvent = (EventId: string, VantixId: string): Promise<boolean> =>
  transaction(database => removeMatch(database, { VantixExtId: VantixId, EventId }))
