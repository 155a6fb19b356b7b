import { markMember, stayWithMember } from './sign_in'

/**
 * Lets changes of one thing at the club follow each other, so that none overtakes another and the newest one counts:
 *
 *   const inTurn = turns()
 *   export const ClearBasket = () => inTurn(() => change('ClearBasket', …))
 *
 * Work that waits for its own turn again never ends. When the member leaves, what still waits is dropped, and all that
 * they have asked for fails, as in `callAsMember`. The next member waits for none of it.
 */
export function turns() {
  let last: Promise<unknown> = Promise.resolve()
  let isSameMember = markMember()
  return function inTurn<T>(work: () => Promise<T>): Promise<T> {
    if (!isSameMember()) last = Promise.resolve()
    isSameMember = markMember()
    const stay = stayWithMember('In turn')
    const begin = () => {
      stay()
      return work()
    }
    const turn = last.then(begin).finally(stay)
    last = turn.catch(() => {})
    return turn
  }
}
