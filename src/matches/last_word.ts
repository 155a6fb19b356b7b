/**
 * When somebody last told how the match stands that is being played. A phone that is opened without a connection has the
 * score, but knows nothing of its age from the tables.
 */
import { signal } from '@preact/signals'
import { keep, kept } from '../runtime/keep'

interface Word {
  /** The match's. */
  readonly id: string
  readonly on: number
}

const mark = 'last-word'
const last = signal(kept<Word>(mark))

export function noteWord(id: string, on: number): void {
  const before = last.peek()
  if (before?.id === id && before.on >= on) return
  last.value = { id, on }
  keep(mark, JSON.stringify(last.value))
}

export const lastWordOn = (id: string): Date | undefined =>
  last.value?.id === id ? new Date(last.value.on) : undefined
