/** Turns a request down: 401 and 403 for want of a right, 422 for what can't be done, 429 for what is asked too often. */
export class Refusal extends Error {
  constructor(
    readonly status: 400 | 401 | 403 | 422 | 429,
    /** What the person reads about it, where they can do something. */
    readonly why = '',
  ) {
    super(`Refused with ${status}`)
  }
}
