/** Brings what the home screen tells to the device. */
import { select, sql } from '../../core_service/query'
import { find, first } from '../../core_service/store'
import { KEYMESSAGE, TIMELINE } from '../../core_service/tables'
import { diffSync } from '../diff_sync'
import { Sync_KeyMessages, Sync_TimeLine } from '../endpoints'
import { pageLength } from '../older_pages'
import { keyMessageRow } from './key_messages'

interface TimeLinePage {
  /** Asks for what is newer than the newest item of the device, instead of the page before a date. */
  readonly UseNewer: boolean
  readonly OlderThan?: Date
}

export async function LocalSync_TimeLine({ UseNewer, OlderThan }: TimeLinePage) {
  const newest = UseNewer && (await first(TIMELINE, sql`order by ${TIMELINE.LastUpdatedOn} desc`)).LastUpdatedOn
  const { IsSucess, NoDiff, TimeLineList } = await diffSync(
    'Sync.LocalSync_TimeLine',
    Sync_TimeLine,
    { maxCount: pageLength, ...(newest && { NewerThan: newest }), ...(OlderThan && { OlderThan }) },
    (store, answer) => store.saveAll(TIMELINE, answer.TimeLineList),
  )
  const TimeLineNew = NoDiff
    ? []
    : TimeLineList.toSorted((a, b) => b.LastUpdatedOn.getTime() - a.LastUpdatedOn.getTime())
  return { IsSucess: IsSucess && (NoDiff || TimeLineNew.length > 0), NoDiff, TimeLineNew }
}

/** Brings the slides as the club has them now; those that it took down go. */
export async function LocalSync_KeyMessage() {
  const held = await find(select(KEYMESSAGE))
  return diffSync(
    'Sync.LocalSync_KeyMessage',
    Sync_KeyMessages,
    { KeyMessageExternalId: held.map(({ Id, Updated, OrderNumber }) => ({ Id, LastUpdate: Updated, OrderNumber })) },
    async (store, { KeyMessages }) => {
      await store.removeAll(KEYMESSAGE)
      await store.saveAll(KEYMESSAGE, KeyMessages.map(keyMessageRow))
    },
  )
}
