/** The states of the older tables. Nothing calls for them yet. */
import { call } from '../../runtime/server_action'
import { ReturnStatusFromExtId } from './endpoints'

/** The state that stands for one in the provider's words; 0 for one that the club doesn't know. */
export const ReturnStatus = async (StatusExtId: string): Promise<number> =>
  (await call(ReturnStatusFromExtId, { ExternalId: StatusExtId })).StateId
