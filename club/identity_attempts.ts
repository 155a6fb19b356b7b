/** Counts what was tried in vain, so that nobody can go through all passwords or member numbers. */
const most = 5
const pause = 15 * 60_000

const failures = new Map<string, { readonly count: number; readonly until: number }>()

/** How often `who` has failed of late: somebody, and what they are after. */
const countOf = (who: string) => {
  const known = failures.get(who)
  return known && known.until > Date.now() ? known.count : 0
}

export const mustWait = (who: string): boolean => countOf(who) >= most

/** Notes the outcome of a try, and answers it. A right one wipes out no wrong ones: it may be the guesser's own. */
export function tried(who: string, isRight: boolean): boolean {
  if (!isRight) failures.set(who, { count: countOf(who) + 1, until: Date.now() + pause })
  return isRight
}
