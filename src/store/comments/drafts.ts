/**
 * What was typed about a topic and is not posted yet. It outlives the form, a visitor's the sign-in on the way, and a new
 * version of the app, which loads the page anew.
 */
import { effect, signal } from '@preact/signals'
import { tabStorage } from '../../common/tab_storage'
import { onLeave } from '../../common/wipe'
import { keep, kept } from '../../runtime/keep'

interface Draft {
  readonly text: string
  /** In stars; 0 for none. */
  readonly rating: number
}

const drafts = signal<ReadonlyMap<string, Draft>>(new Map(kept<[string, Draft][]>('drafts', tabStorage)))
effect(() => keep('drafts', JSON.stringify([...drafts.value]), tabStorage))

export const draftOn = (topic: string): Draft => drafts.value.get(topic) ?? { text: '', rating: 0 }

export function changeDraft(topic: string, changes: Partial<Draft>): void {
  drafts.value = new Map(drafts.value).set(topic, { ...draftOn(topic), ...changes })
}

export function dropDraft(topic: string): void {
  drafts.value = new Map([...drafts.value].filter(([name]) => name !== topic))
}

// Nobody publishes what the member before has typed.
onLeave(() => {
  drafts.value = new Map()
})
