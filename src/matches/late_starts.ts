/**
 * The tables hold that a match has not begun, but not when the club said so. Said after the hour of the kick-off, it
 * means that the match begins late.
 */
import { signal } from '@preact/signals'
import { STATE } from '../core_service/tables'
import { keep, kept } from '../runtime/keep'
import { noteWord } from './last_word'

const mark = 'late-starts'

/** When the club last said so, by the match's id. */
const saidOn = signal(kept<Readonly<Record<string, number>>>(mark) ?? {})

/** In milliseconds. Without a connection nobody says when such a match begins after all. */
const counts = 15 * 60 * 1000

interface Told {
  readonly id: string
  /** One of STATE. */
  readonly state: number
  readonly kickOff: Date
}

/** Notes what the club has just answered. */
export function noteAnswer(matches: readonly Told[], now = Date.now()): void {
  const played = matches.find(({ state }) => state === STATE.live)
  if (played) noteWord(played.id, now)
  const late = matches.filter(({ state, kickOff }) => state === STATE.notStarted && kickOff.getTime() <= now)
  const before = Object.entries(saidOn.peek())
  if (late.length + before.length === 0) return
  const others = before.filter(([id, on]) => now - on < counts && !matches.some(match => match.id === id))
  saidOn.value = Object.fromEntries([...others, ...late.map(({ id }) => [id, now])])
  keep(mark, JSON.stringify(saidOn.value))
}

export function isLate({ id, kickOff }: Pick<Told, 'id' | 'kickOff'>, now: Date): boolean {
  const on = saidOn.value[id] ?? 0
  return on >= kickOff.getTime() && Math.abs(now.getTime() - on) < counts
}
