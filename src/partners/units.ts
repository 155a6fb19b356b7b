/** The loyalty programme's background refreshes: each step waits for the one before it. */
import { change, first } from '../core_service/database'
import { SERVER } from '../core_service/tables'
import { LoadCampaign } from './campaigns/sync'
import { monthsBefore } from './movements/filter'
import { Async_LoadMovement } from './movements/sync'
import {
  Async_AllPartners,
  Async_LoadCategory,
  Async_LoadDiscountType,
  Async_PartnerNumber,
  LoadRegion,
} from './network/sync'

/** For so long, in milliseconds, the device's partners are as good as the club's own. */
const goodFor = 10 * 60_000

/** Runs a refresh of partners, unless all of them have just come. */
export async function unlessFresh(load: () => Promise<unknown>): Promise<unknown> {
  const { LastUpdateOn } = await first(SERVER)
  return Date.now() - LastUpdateOn.getTime() <= goodFor || load()
}

/** The partners come first: the other lists only serve to find them. */
export async function RefreshPartners(): Promise<void> {
  if (!(await Async_AllPartners())) return
  const lists = []
  for (const load of [Async_PartnerNumber, Async_LoadCategory, LoadRegion, Async_LoadDiscountType, LoadCampaign]) {
    lists.push(await load())
  }
  if (!lists.includes(false)) await change(SERVER, { LastUpdateOn: new Date() })
}

/** Each partner that is opened asks for all of them, so most of the time there is nothing to do. */
export const SyncPartner = () => unlessFresh(RefreshPartners)

/** Movements refer to partners and categories, so those come first. */
export async function SyncMovements(): Promise<void> {
  const now = new Date()
  await Async_LoadDiscountType()
  await Async_LoadCategory()
  if (await Async_AllPartners()) await Async_LoadMovement(monthsBefore(now, 3), now)
}
