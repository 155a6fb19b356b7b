/** The phones that the club sends notifications to, and which topics each of them wants. */
import { generateRequestDetails, generateVAPIDKeys, type PushSubscription } from 'web-push'
import {
  Notification_Topics,
  Notification_UpdateTags,
  OnesignalAppId,
  UpdateTagsToNewst,
} from '../../src/profile/endpoints'
import type { PushTag } from '../../src/profile/records'
import { inLanguage, type Titles } from '../common/in_language'
import { members } from '../common/members'
import { answer } from '../server/answers'
import { Refusal } from '../server/refusal'
import { topicsIn } from './topics'

type Choices = Map<string, boolean>

interface Phone {
  /** Where its push service takes messages, and the keys that only the phone can read them with. */
  subscription: PushSubscription | undefined
  /** What the app speaks there. */
  readonly language: string
  /** By the ids of the members who have signed in there. */
  readonly choices: Map<string, Choices>
  /** The choices of the one who did so last: nobody else gets notifications there. */
  readonly wanted: Choices
}

/** By the phone's own number, which nobody else knows. */
const phones = new Map<string, Phone>()

const vapidDetails = { subject: 'mailto:app@quelmar.example', ...generateVAPIDKeys() }

const isTopic = (tag: string) => topicsIn('pt-PT').Tags.some(({ Tag }) => Tag === tag)

/** Takes over what a phone wants, and answers of each topic whether there is such a one. */
const take = ({ wanted }: Phone, tags: readonly PushTag[]) =>
  tags.map(Tag => {
    const IsSucess = isTopic(Tag.Key)
    if (IsSucess) wanted.set(Tag.Key, Tag.Value === 'True')
    return { Tag, IsSucess }
  })

/** Push services speak HTTPS; one that is played on this machine may do without. */
const pushService = /^https:|^http:\/\/127\.0\.0\.1:/

/** In characters; a real one has about 500. */
const longestSubscription = 4000
/** In milliseconds, how long a push service may take for a message. */
const patience = 5000

function subscriptionIn(text: string): PushSubscription | undefined {
  if (text === '') return undefined
  if (text.length > longestSubscription) throw new Refusal(422)
  const { endpoint, keys }: PushSubscription = JSON.parse(text)
  if (!pushService.test(endpoint)) throw new Refusal(422)
  return { endpoint, keys: { p256dh: keys.p256dh, auth: keys.auth } }
}

answer(Notification_Topics, ({ language }) => ({ Response: topicsIn(language) }))

answer(OnesignalAppId, () => ({ AppId: vapidDetails.publicKey }))

answer(UpdateTagsToNewst, ({ DeviceHardwareId, UserId, OneSignalUserId, TagList, AllClientTags }, { language }) => {
  if (DeviceHardwareId.length > 64 || !members.some(({ id }) => id === UserId)) throw new Refusal(422)
  const subscription = subscriptionIn(OneSignalUserId)
  const choices = phones.get(DeviceHardwareId)?.choices ?? new Map<string, Choices>()
  const wanted = choices.get(UserId) ?? new Map()
  choices.set(UserId, wanted)
  const phone = { subscription, language, choices, wanted }
  phones.set(DeviceHardwareId, phone)
  take(phone, TagList)
  const remembered = AllClientTags.flatMap(({ Key, Value }) => {
    const isWanted = wanted.get(Key)
    const own = isWanted ? 'True' : 'False'
    return isWanted === undefined || own === Value ? [] : [{ Tag: { Key, Value: own }, IsSucess: true }]
  })
  return { TagListToUpdate: remembered, HasUpdated: TagList.length > 0 }
})

answer(Notification_UpdateTags, ({ DeviceHardwareId, TagList }) => {
  const phone = phones.get(DeviceHardwareId)
  // A phone that the club can't reach gets nothing, whatever it is asked to leave out.
  const isOff = TagList.every(({ Value }) => Value !== 'True')
  return { Success: phone !== undefined || isOff, TagListResponse: phone ? take(phone, TagList) : [] }
})

export interface Notice {
  readonly title: string
  /** Each phone shows it in the language of its app. */
  readonly body: Titles | string
  /** The screen that it is about. */
  readonly launchURL: string
}

/** Sends to all phones that want a topic, and answers how many push services have taken it. */
export async function notify(topic: string, notice: Notice): Promise<number> {
  const reached = [...phones.values()].map(async phone => {
    if (!phone.subscription || !phone.wanted.get(topic)) return 0
    const details = { vapidDetails, TTL: 86_400 }
    const { endpoint, method, headers, body } = generateRequestDetails(
      phone.subscription,
      JSON.stringify({ ...notice, body: inLanguage(notice.body, phone.language) }),
      details,
    )
    const answer = await fetch(endpoint, {
      method,
      headers,
      body: new Uint8Array(body ?? []),
      signal: AbortSignal.timeout(patience),
      // Only the address that the phone named was looked at.
      redirect: 'error',
    })
    // The phone has ended its registration.
    if (answer.status === 404 || answer.status === 410) phone.subscription = undefined
    return answer.ok ? 1 : 0
  })
  const outcomes = await Promise.allSettled(reached)
  return outcomes.filter(outcome => outcome.status === 'fulfilled' && outcome.value === 1).length
}
