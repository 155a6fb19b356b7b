/** What was typed about a topic and is not posted yet. It outlives the form, and a visitor's the sign-in on the way. */
import { signal } from '@preact/signals'
import { holdBack } from '../../common/new_version'
import { onLeave } from '../../common/wipe'

interface Draft {
  readonly text: string
  /** In stars; 0 for none. */
  readonly rating: number
}

const drafts = signal<ReadonlyMap<string, Draft>>(new Map())
holdBack(() => [...drafts.value.values()].some(({ text }) => text !== ''))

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
