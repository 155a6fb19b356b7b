import { onLeave } from '../common/wipe'

/**
 * For choices that show at once and are then sent to the club: what the club tells meanwhile may be older than they are.
 *
 *   const isNewest = changes.watch()
 *   const { Response } = await callAsMember(…)
 *   await write(database => isNewest() && database.replaceAll(…))
 */
export function ownChanges() {
  let begun = 0
  const running = new Set<symbol>()
  // What a member who has left was still waiting for says nothing about the next one's.
  onLeave(() => running.clear())
  return {
    async send<T>(work: () => Promise<T>): Promise<T> {
      begun++
      const change = Symbol()
      running.add(change)
      try {
        return await work()
      } finally {
        running.delete(change)
      }
    },

    /** Answers a question: whether an answer that is asked for from now on tells all that was chosen here. */
    watch(): () => boolean {
      const before = begun
      const isQuiet = running.size === 0
      return () => isQuiet && begun === before
    },
  }
}
