import type { transaction } from '../core_service/database'
import { guarded } from '../runtime/errors'
import { CheckOnline } from './connectivity'
import { unlessWiped } from './wipe'

/**
 * Brings something from the club to the device:
 *
 *   export const LocalSync_Referees = () =>
 *     sync('Sync.LocalSync_Referees', async write => {
 *       const { IsSucess, Referees } = await call(Sync_Referees, {})
 *       if (IsSucess) await write(database => database.replaceAll(REFEREE, Referees))
 *       return IsSucess
 *     })
 *
 * True only when the club's whole, fresh answer stands in the tables. Without a connection, after a
 * failure, or when the member has signed out meanwhile, nothing was written.
 *
 * Fetch everything first, pictures too: while `write` runs, no screen reads. Rows that belong together, say a
 * partner with its shops, are saved in one `write`; a save by itself takes about 20 times as long.
 */
export const sync = async (label: string, load: (write: typeof transaction) => Promise<boolean>): Promise<boolean> =>
  CheckOnline() && guarded(label, false, () => unlessWiped(load))
