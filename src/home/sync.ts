/** Brings what the home screen tells to the device. */

import { diffSync, saveChanged } from '../common/diff_sync'
import { IncrementRecords } from '../common/endless'
import { Sync_KeyMessages, Sync_TimeLine } from '../content/endpoints'
import { find, findComplete } from '../core_service/database'
import { select } from '../core_service/query'
import { KEYMESSAGE, TIMELINE } from '../core_service/tables'
import { nullDate } from '../runtime/dates'
import { keyMessageRow } from './slides'
import { newestItems } from './timeline_items'

interface TimeLinePage {
  /** Asks only for what is newer than the newest item of the device, instead of the page before a date. */
  readonly UseNewer: boolean
  readonly OlderThan: Date
}

/** Brings a page of the timeline, and answers what is on it now. */
export async function LocalSync_TimeLine({ UseNewer, OlderThan }: TimeLinePage) {
  const [newest] = UseNewer ? await findComplete(newestItems(1)) : []
  const { IsSucess, NoDiff, TimeLineList } = await diffSync(
    'Sync.LocalSync_TimeLine',
    Sync_TimeLine,
    { maxCount: IncrementRecords, OlderThan, NewerThan: newest?.LastUpdatedOn ?? nullDate },
    // Asked as if the device held nothing, the answer takes the place of what it may hold all the same.
    (database, answer) =>
      UseNewer && !newest
        ? database.replaceAll(TIMELINE, answer.TimeLineList)
        : saveChanged(database, TIMELINE, answer.TimeLineList),
  )
  return { IsSucess, NoDiff, TimeLineNew: UseNewer ? await find(newestItems(IncrementRecords)) : TimeLineList }
}

/** Brings the slides as the club has them now; those that it took down go. */
export async function LocalSync_KeyMessage() {
  const held = await findComplete(select(KEYMESSAGE))
  return diffSync(
    'Sync.LocalSync_KeyMessage',
    Sync_KeyMessages,
    { KeyMessageExternalId: held.map(({ Id, Updated, OrderNumber }) => ({ Id, LastUpdate: Updated, OrderNumber })) },
    (database, { KeyMessages }) => database.replaceAll(KEYMESSAGE, KeyMessages.map(keyMessageRow)),
  )
}
