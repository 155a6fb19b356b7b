import { useFirst } from '../../core_service/live'
import { refersTo, select, sql } from '../../core_service/query'
import { MESSAGE } from '../../core_service/tables'
import { Html } from './Html'

/** The terms of a discount or a campaign; empty where it has none. */
export function TermsAndConditions({ MessageId }: { readonly MessageId: number }) {
  const message = useFirst(select(MESSAGE, sql`where ${refersTo(MESSAGE.Id, MessageId)}`))
  return <Html text={message?.Message ?? ''} />
}
