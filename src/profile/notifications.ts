/** Keeps the phone's registration for notifications, and the topics that it gets, in line with the member's choices. */

import { memberWithContact } from '../common/account/member_row'
import { clubChange } from '../common/club_change'
import { CheckOnline } from '../common/connectivity'
import { turns } from '../common/in_turn'
import { callInLanguage } from '../common/language'
import { sync } from '../common/sync'
import { unlessWiped } from '../common/wipe'
import { find, first, type transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { NOTIFICATION, type NOTIFICATIONRec, SETTING, type SETTINGRec } from '../core_service/tables'
import { device } from '../phone/device'
import { push } from '../phone/push'
import { parseDate } from '../runtime/dates'
import { guarded } from '../runtime/errors'
import { keep, kept } from '../runtime/keep'
import { call } from '../runtime/server_action'
import { t } from '../runtime/texts'
import { Notification_Topics, Notification_UpdateTags, OnesignalAppId, UpdateTagsToNewst } from './endpoints'
import type { PushTag } from './records'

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
      const complete = await database.findComplete(select(NOTIFICATION))
      if (UpdatedOn <= setting.NotificationUpdatedOn && complete.length > 0) return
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

/** Beside the database, until the member leaves: the club has told since the sign-in what they had chosen here before. */
const toldMark = 'topics-told'

/** Tells the club how the phone is reached and which topics it wants, and takes over those that the club remembers better. */
async function report(write: typeof transaction, OneSignalUserId: string, isAsking: boolean): Promise<boolean> {
  // Right after a sign-in the phone remembers no choices, but the club may.
  const IsFromLogin = isAsking || !kept(toldMark)
  const [member] = await find(memberWithContact)
  if (!member?.CONTACT.Email) return false
  const AllClientTags = (await find(select(NOTIFICATION, sql`order by ${NOTIFICATION.Name}`))).map(tagOf)
  const { TagListToUpdate } = await call(UpdateTagsToNewst, {
    TagList: IsFromLogin ? [] : AllClientTags,
    UserId: member.MEMBER.ExternalId,
    DeviceHardwareId: await device.id(),
    AllClientTags,
    OneSignalUserId,
    IsFromLogin,
  })
  const known = new Map(TagListToUpdate.map(({ Tag }) => [Tag.Key, Tag.Value === 'True']))
  // It fails for whoever has left, also where there is nothing to take over.
  await write(async database => {
    const topics = await database.find(select(NOTIFICATION, sql`where ${NOTIFICATION.Tag} in ${[...known.keys()]}`))
    const chosen = topics.map(topic => ({ ...topic, IsSelected: known.get(topic.Tag) ?? false }))
    await database.saveAll(NOTIFICATION, chosen)
    // Without topics there was nothing to ask about.
    keep(toldMark, String(AllClientTags.length > 0))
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

interface Choice {
  /** One topic; without it, it is about all. */
  readonly Tag?: string
  readonly Name?: string
  readonly IsSelected: boolean
  /** What the phone notes with it. */
  readonly setting: Partial<SETTINGRec>
}

const topicsOf = ({ Tag }: Choice) =>
  select(NOTIFICATION, Tag === undefined ? sql`` : sql`where ${NOTIFICATION.Tag} = ${Tag}`)

async function keepChoice(write: typeof transaction, choice: Choice): Promise<void> {
  await write(async database => {
    const topics = await database.find(topicsOf(choice))
    await database.saveAll(
      NOTIFICATION,
      topics.map(topic => ({ ...topic, IsSelected: choice.IsSelected })),
    )
    await database.save(SETTING, { ...(await database.first(SETTING)), ...choice.setting })
  })
  if (choice.setting.SendNotification === false) await Notification_UnSubscribe()
}

/** This text is the same in every language. */
const failed = (isOn: boolean) => `Não foi possível ${isOn ? 'ativar' : 'desativar'} a notificação`

/** Switches topics at the club, and only then here. */
const setTopics = clubChange<Choice>('Notification.SetTag', {
  send: choice =>
    unlessWiped(async write => {
      const topics = await find(topicsOf(choice))
      const { Success, TagListResponse } = await call(Notification_UpdateTags, {
        TagList: topics.map(topic => tagOf({ ...topic, IsSelected: choice.IsSelected })),
        DeviceHardwareId: await device.id(),
      })
      if (!Success || TagListResponse.some(({ IsSucess }) => !IsSucess)) return failed(choice.IsSelected)
      await keepChoice(write, choice)
      return ''
    }),
  isDone: choice =>
    unlessWiped(async write => {
      // The phone takes over what the club remembers.
      if (!(await report(write, (await Notification_Subscribe()) ?? '', true))) throw new Error('Nobody to ask about')
      const isDone = (await find(topicsOf(choice))).every(({ IsSelected }) => IsSelected === choice.IsSelected)
      if (isDone) await keepChoice(write, choice)
      return isDone
    }),
  nameOf: ({ Name }) => Name || t('NOTIFICATION-1-1', 'Notificações'),
})

/**
 * Switches something on or off, and has the club reach the phone for what is switched on. The phone's question comes
 * first: a browser allows it only right after a tap. Answers what a person should read, '' if nothing is wrong or the
 * phone says no to notifications, which the screen tells.
 */
async function turn(choice: Choice): Promise<string> {
  const isOn = choice.IsSelected
  if (isOn && (await push.askPermission()) !== 'granted') return ''
  const isReached = () =>
    sync('Notification.SetAllTags', async write => {
      const address = await Notification_Subscribe()
      return address !== undefined && report(write, address, false)
    })
  return guarded('Notification.turn', '', () =>
    inTurn(async () => (isOn && !(await isReached()) ? failed(isOn) : (await setTopics(choice)).why)),
  )
}

/** Switches one topic; a silent phone rings again for one that is wanted. */
export const SetTag = ({ Tag, Name }: NOTIFICATIONRec, IsSelected: boolean): Promise<string> =>
  turn({ Tag, Name, IsSelected, setting: IsSelected ? { SendNotification: true } : {} })

/** Switches the phone's notifications as a whole, and every topic with them. */
export const SetAllTags = (SendNotification: boolean): Promise<string> =>
  turn({ IsSelected: SendNotification, setting: { SendNotification } })
