/**
 * For choices that show at once and are then sent to the club: what the club tells meanwhile may be older than they are.
 *
 *   const isNewest = changes.watch()
 *   const { Response } = await callAsMember(…)
 *   await write(database => isNewest() && database.replaceAll(…))
 */
export function ownChanges() {
  let begun = 0
  let running = 0
  return {
    async send<T>(work: () => Promise<T>): Promise<T> {
      begun++
      running++
      try {
        return await work()
      } finally {
        running--
      }
    },

    /** Answers a question: whether an answer that is asked for from now on tells all that was chosen here. */
    watch(): () => boolean {
      const before = begun
      const isQuiet = running === 0
      return () => isQuiet && begun === before
    },
  }
}
