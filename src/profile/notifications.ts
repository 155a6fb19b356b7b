/** Keeps the phone's registration for notifications, and the topics that it gets, in line with the member's choices. */

import { memberWithContact } from '../common/account/member_row'
import { CheckOnline } from '../common/connectivity'
import { turns } from '../common/in_turn'
import { callInLanguage } from '../common/language'
import { sync } from '../common/sync'
import { find, first, type transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { NOTIFICATION, type NOTIFICATIONRec, SETTING, type SETTINGRec } from '../core_service/tables'
import { device } from '../phone/device'
import { type PushPermission, push } from '../phone/push'
import { parseDate } from '../runtime/dates'
import { guarded } from '../runtime/errors'
import { call } from '../runtime/server_action'
import type { PushTag } from '../structures/profile'
import { Notification_Topics, Notification_UpdateTags, OnesignalAppId, UpdateTagsToNewst } from './endpoints'

/** Whether the phone rings at all: as the member wants, and the phone allows. */
export const rings = ({ SendNotification }: Pick<SETTINGRec, 'SendNotification'>): boolean =>
  SendNotification && push.permission() === 'granted'

const tagOf = ({ Tag, IsSelected }: NOTIFICATIONRec): PushTag => ({ Key: Tag, Value: IsSelected ? 'True' : 'False' })

/** Registers the phone, and answers what the club has to send to; nothing where the phone doesn't allow it. */
async function Notification_Subscribe(): Promise<string | undefined> {
  if (push.permission() !== 'granted') return undefined
  const { AppId } = await call(OnesignalAppId, {})
  return push.register(AppId)
}

export const Notification_UnSubscribe = (): Promise<boolean> =>
  guarded('OneSignal_NEW.Notification_UnSubscribe', false, async () => {
    await push.unregister()
    return true
  })

/** A report that was on its way would undo what the member switches meanwhile. */
const inTurn = turns()

/** Registers the member's phone, or ends that, as the member has chosen. */
export const Notification_SetInicial = (): Promise<void> =>
  guarded('OneSignal_NEW.Notification_SetInicial', undefined, () =>
    inTurn(async () => {
      const [member] = await find(memberWithContact)
      if (!member?.CONTACT.Email) return
      const { SendNotification } = await first(SETTING)
      await (SendNotification ? Notification_Subscribe() : push.unregister())
    }),
  )

/** Takes over the club's topics when they have changed. What the member has chosen among them stays chosen. */
export const Notification_UpdateDataBase = (): Promise<boolean> =>
  sync('OneSignal_NEW.Notification_UpdateDataBase', async write => {
    const { Response } = await callInLanguage(Notification_Topics, {})
    const UpdatedOn = parseDate(Response.UpdatedOn)
    await write(async database => {
      const setting = await database.first(SETTING)
      if (UpdatedOn <= setting.NotificationUpdatedOn) return
      const held = new Map((await database.find(select(NOTIFICATION))).map(topic => [topic.Tag, topic]))
      await database.replaceAll(
        NOTIFICATION,
        Response.Tags.map(topic => {
          const { Id = 0, IsSelected = topic.IsSelected } = held.get(topic.Tag) ?? {}
          return { ...topic, Id, IsSelected }
        }),
      )
      await database.save(SETTING, { ...setting, NotificationUpdatedOn: UpdatedOn })
    })
    return true
  })

/** Tells the club how the phone is reached and which topics it wants, and takes over those that the club remembers better. */
async function report(write: typeof transaction, OneSignalUserId: string, IsFromLogin: boolean): Promise<boolean> {
  const [member] = await find(memberWithContact)
  if (!member?.CONTACT.Email) return false
  const AllClientTags = (await find(select(NOTIFICATION, sql`order by ${NOTIFICATION.Name}`))).map(tagOf)
  const { TagListToUpdate } = await call(UpdateTagsToNewst, {
    // Right after a sign-in the phone remembers no choices, but the club may.
    TagList: IsFromLogin ? [] : AllClientTags,
    UserId: member.MEMBER.ExternalId,
    DeviceHardwareId: await device.id(),
    AllClientTags,
    OneSignalUserId,
    IsFromLogin,
  })
  const known = new Map(TagListToUpdate.map(({ Tag }) => [Tag.Key, Tag.Value === 'True']))
  if (known.size === 0) return true
  await write(async database => {
    const topics = await database.find(select(NOTIFICATION, sql`where ${NOTIFICATION.Tag} in ${[...known.keys()]}`))
    const chosen = topics.map(topic => ({ ...topic, IsSelected: known.get(topic.Tag) ?? false }))
    await database.saveAll(NOTIFICATION, chosen)
  })
  return true
}

export const Notification_UpdateTagsToNewst = (IsFromLogin = false): Promise<boolean> =>
  sync('OneSignal_NEW.Notification_UpdateTagsToNewst', write =>
    inTurn(async () => report(write, (await Notification_Subscribe()) ?? '', IsFromLogin)),
  )

/** What has to be in line after a start and after a sign-in. */
export async function SyncApplicationReady(IsFromLogin = false): Promise<void> {
  await Notification_UpdateDataBase()
  if (!CheckOnline()) return
  await Notification_UpdateTagsToNewst(IsFromLogin)
  await Notification_SetInicial()
}

/** Switches topics at the club, and only then here; answers whether the club has taken it. */
const setTopics = (topics: readonly NOTIFICATIONRec[], IsSelected: boolean, setting: Partial<SETTINGRec>) =>
  sync('Notification.SetTag', async write => {
    const { Success, TagListResponse } = await call(Notification_UpdateTags, {
      TagList: topics.map(topic => tagOf({ ...topic, IsSelected })),
      DeviceHardwareId: await device.id(),
    })
    if (!Success || TagListResponse.some(({ IsSucess }) => !IsSucess)) return false
    await write(async database => {
      await database.saveAll(
        NOTIFICATION,
        topics.map(topic => ({ ...topic, IsSelected })),
      )
      await database.save(SETTING, { ...(await database.first(SETTING)), ...setting })
    })
    return true
  })

/** What became of a switch: "failed" if the club has not taken it, otherwise what the phone says to notifications. */
export type Outcome = PushPermission | 'failed'

/**
 * Switches something on or off, and has the club reach the phone for what is switched on. The phone's question comes
 * first: a browser allows it only right after a tap.
 */
async function turn(isOn: boolean, change: () => Promise<boolean>): Promise<Outcome> {
  const permission = isOn ? await push.askPermission() : 'granted'
  if (permission !== 'granted') return permission
  const isReached = () =>
    sync('Notification.SetAllTags', async write => {
      const address = await Notification_Subscribe()
      return address !== undefined && report(write, address, false)
    })
  return inTurn(async () => ((!isOn || (await isReached())) && (await change()) ? 'granted' : 'failed'))
}

/** Switches one topic; a silent phone rings again for one that is wanted. */
export const SetTag = (topic: NOTIFICATIONRec, isOn: boolean): Promise<Outcome> =>
  turn(isOn, () => setTopics([topic], isOn, isOn ? { SendNotification: true } : {}))

/** Switches the phone's notifications as a whole, and every topic with them. */
export const SetAllTags = (SendNotification: boolean): Promise<Outcome> =>
  turn(SendNotification, async () => {
    const isTaken = await setTopics(await find(select(NOTIFICATION)), SendNotification, { SendNotification })
    if (isTaken && !SendNotification) await Notification_UnSubscribe()
    return isTaken
  })
