import { useEffect, useRef, useState } from 'preact/hooks'
import { useSync } from '../../common/use_sync'
import { guarded } from '../../runtime/errors'
import { afterChange, type Comments, lastChange, nameOf, type Topic, takeComments } from './comments'
import type { Comment } from './endpoints'

/** What people say about a topic; what the club has just done for the member, who is the `author`, shows at once. */
export function useComments(topic: Topic, author: Pick<Comment, 'userId' | 'userDisplayName'>) {
  const [comments, setComments] = useState<Comments>()
  /** Whether the club has left the last question about them unanswered. */
  const [isIncomplete, setIncomplete] = useState(false)

  const questions = useRef(0)
  /** Only the answer to the last question counts: the one before may not know yet what was posted meanwhile. */
  async function load(): Promise<boolean> {
    const question = ++questions.current
    const found = await guarded('Comments.load', undefined, () => takeComments(topic))
    if (question === questions.current) {
      setIncomplete(!found)
      if (found) setComments(found)
    }
    return found !== undefined
  }
  const refresh = useSync(load)

  const [before] = useState(lastChange.value)
  const last = lastChange.value
  const change = last && last !== before && nameOf(last.topic) === nameOf(topic) ? last : undefined
  useEffect(() => {
    if (!change) return
    setComments(shown => shown && afterChange(shown, change, author))
    load().then(isLoaded => {
      if (!isLoaded) refresh.again()
    })
  }, [change])

  return { comments, isIncomplete, change, refresh }
}
