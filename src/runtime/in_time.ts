export const pause = (milliseconds = 0) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** What the work answers, or the other answer when it takes too long. The work itself goes on. */
export const inTime = <T>(work: Promise<T>, otherwise: T, patience = 4000): Promise<T> =>
  Promise.race([work, new Promise<T>(resolve => setTimeout(resolve, patience, otherwise))])
