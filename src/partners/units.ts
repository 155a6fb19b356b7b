/** The loyalty programme's background refreshes: each step waits for the one before it. */
import { isWithin } from '../common/present_time'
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
export async function unlessFresh(load: () => Promise<boolean>): Promise<boolean> {
  const { LastUpdateOn } = await first(SERVER)
  return isWithin(LastUpdateOn, goodFor) || load()
}

/** The partners come first: the other lists only serve to find them. Answers whether all of it has come. */
export async function RefreshPartners(): Promise<boolean> {
  if (!(await Async_AllPartners())) return false
  const lists = []
  for (const load of [Async_PartnerNumber, Async_LoadCategory, LoadRegion, Async_LoadDiscountType, LoadCampaign]) {
    lists.push(await load())
  }
  const isComplete = !lists.includes(false)
  if (isComplete) await change(SERVER, { LastUpdateOn: new Date() })
  return isComplete
}

/** Each partner that is opened asks for all of them, so most of the time there is nothing to do. */
export const SyncPartner = () => unlessFresh(RefreshPartners)

/** Three months of movements for where there is no signal. They refer to partners and categories, so those come first. */
export async function SyncMovements(): Promise<void> {
  const now = new Date()
  await SyncPartner()
  await Async_LoadMovement(monthsBefore(now, 3), now)
}
