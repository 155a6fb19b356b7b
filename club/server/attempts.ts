/** Counts what nobody may do without end: trying out passwords and member numbers, having messages sent. */
const most = 5
const pause = 15 * 60_000

const counts = new Map<string, { readonly count: number; readonly until: number }>()

/** How often it was counted of late. `who` names somebody, and what they are after. */
const countOf = (who: string) => {
  const known = counts.get(who)
  return known && known.until > Date.now() ? known.count : 0
}

export const mustWait = (who: string): boolean => countOf(who) >= most

export function count(who: string): void {
  const counted = countOf(who) + 1
  // The oldest stand first, so that what no longer counts is soon forgotten.
  counts.delete(who)
  counts.set(who, { count: counted, until: Date.now() + pause })
  for (const [oldest, { until }] of counts) {
    if (until > Date.now()) break
    counts.delete(oldest)
  }
}

/** Counts a try if it was wrong, and answers its outcome. A right one wipes out no wrong ones: it may be the guesser's own. */
export function tried(who: string, isRight: boolean): boolean {
  if (!isRight) count(who)
  return isRight
}

/** For what can't be guessed any more, since it has changed. */
export const forget = (who: string): boolean => counts.delete(who)
