/**
 * Follows one match while it is played:
 *
 *   const stop = followMatch('sr:match:4115', openHub, live => show(live))
 *
 * The hub tells what happens; between its words the minute moves on by itself. Whoever starts it stops it.
 */
import { log } from '../runtime/errors'
import {
  afterMessage,
  afterTick,
  beforeFirstMessage,
  isTicking,
  type LiveGameState,
  type LiveMessage,
} from './live_match'

export interface Hub {
  start(): Promise<void>
  /** The answer comes as a message. */
  askStatus(matchId: string): Promise<void>
  stop(): Promise<void>
}

export interface HubListener {
  onMessage(message: LiveMessage): void
  onClose(): void
}

/** Prepares a connection; answers nothing where there is no hub. */
export type OpenHub = (listener: HubListener) => Promise<Hub | undefined>

export interface LiveMatch extends LiveGameState {
  /** When the hub was last heard. */
  readonly heardOn: Date
}

/** A match that is seen for less than this, while swiping past it, opens no connection. In milliseconds. */
const untilStart = 3000
const untilNextStart = 5000
const aMinute = 60_000

export function followMatch(matchId: string, openHub: OpenHub, show: (live: LiveMatch) => void): () => void {
  let state = beforeFirstMessage(matchId, new Date())
  let heardOn = new Date()
  let hub: Hub | undefined
  let isOver = false
  let start: ReturnType<typeof setTimeout>
  let pulse: ReturnType<typeof setInterval> | undefined

  const change = (next: LiveGameState) => {
    state = next
    show({ ...state, heardOn })
  }

  const failed = (error: unknown) => {
    if (!isOver) log('LiveMatch.connect', error)
  }

  /** A minute without a word from the hub: it may be a quiet match, or a hub that has fallen silent. */
  const beat = () => {
    change(isTicking(state) ? afterTick(state, new Date()) : state)
    hub?.askStatus(matchId).catch(failed)
  }

  const listener: HubListener = {
    onMessage(message) {
      if (isOver) return
      heardOn = new Date()
      clearInterval(pulse)
      pulse = setInterval(beat, aMinute)
      change(afterMessage(state, message, heardOn))
    },
    onClose: () => startIn(untilNextStart),
  }

  async function connect(): Promise<void> {
    try {
      hub ??= await openHub(listener)
      if (isOver) return
      await hub?.start()
      await hub?.askStatus(matchId)
    } catch (error) {
      failed(error)
      // Without an answer a connection is of no use, even if it stands.
      await hub?.stop()
      startIn(untilNextStart)
    }
  }

  function startIn(time: number): void {
    clearTimeout(start)
    if (!isOver) start = setTimeout(connect, time)
  }

  startIn(untilStart)
  return () => {
    isOver = true
    clearTimeout(start)
    clearInterval(pulse)
    hub?.stop().catch(failed)
  }
}
