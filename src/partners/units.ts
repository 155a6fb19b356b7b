/** The loyalty programme's background refreshes: each step waits for the one before it. */
import { monthsBefore } from '../structures/movement_filter'
import { LoadCampaign } from './campaigns/sync'
import { Async_LoadMovement } from './movements/sync'
import {
  Async_AllPartners,
  Async_LoadCategory,
  Async_LoadDiscountType,
  Async_PartnerNumber,
  LoadRegion,
} from './network/sync'

/** The partners come first: the other lists only serve to find them. */
export async function SyncPartner(): Promise<void> {
  if (!(await Async_AllPartners())) return
  await Async_PartnerNumber()
  await Async_LoadCategory()
  await LoadRegion()
  await Async_LoadDiscountType()
  await LoadCampaign()
}

/** Movements refer to partners and categories, so those come first. */
export async function SyncMovements(): Promise<void> {
  const now = new Date()
  await Async_LoadDiscountType()
  await Async_LoadCategory()
  if (await Async_AllPartners()) await Async_LoadMovement(monthsBefore(now, 3), now)
}
