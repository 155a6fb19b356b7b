/**
 * Lets changes of one thing at the club follow each other, so that none overtakes another and the newest one counts:
 *
 *   const inTurn = turns()
 *   export const ClearBasket = () => inTurn(() => change('ClearBasket', …))
 *
 * Work that waits for its own turn again never ends.
 */
export function turns() {
  let last: Promise<unknown> = Promise.resolve()
  return function inTurn<T>(work: () => Promise<T>): Promise<T> {
    const turn = last.then(work)
    last = turn.catch(() => {})
    return turn
  }
}
