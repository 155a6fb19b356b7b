/** The refreshes that run in the background, by the names under which they are queued. */
import { ReturnURL } from '../common/addresses'
import { CheckOnline } from '../common/connectivity'
import { guarded } from '../runtime/errors'
import { CreateListContact, LocalSync_IsContactRegister } from '../wallet/sharing/contacts'
import { refreshEntries } from '../wallet/sync'

type Unit = () => Promise<unknown>

/** Each area adds its unit's line. */
const units: Readonly<Record<string, Unit>> = {
  async APPLICATIONREADY() {
    // Links to the club's site need its address before they are tapped.
    await guarded('Shop.ReturnURL', undefined, ReturnURL)
    await (await import('../profile/notifications')).SyncApplicationReady()
  },
  APPLICATIONRESUME: async () => (await import('../partners/pop_messages')).LoadPopMessage(),
  PARTNER: async () => (await import('../partners/units')).SyncPartner(),
  MOVEMENTS: async () => (await import('../partners/units')).SyncMovements(),
  REGISTERCONTACT: CreateListContact,
  async SIGNIN() {
    await refreshEntries()
    await (await import('../profile/notifications')).SyncApplicationReady(true)
    await (await import('../common/account/member')).LoadMemberPhoto()
    await CreateListContact()
    await LocalSync_IsContactRegister()
  },
}

/** Runs a unit; its name counts in any case, an unknown one does nothing, and so does every one offline. */
export async function OfflineDataSync(SyncUnit: string): Promise<void> {
  if (CheckOnline()) await units[SyncUnit.toUpperCase()]?.()
}
