import { select, sql } from '../src/core_service/query'
import { CONTACT, MEMBER, TIMELINE } from '../src/core_service/tables'

export const timelineQuery = select(TIMELINE, sql`order by ${TIMELINE.LastUpdatedOn} desc limit 20`)

export const joinedQuery = select(
  [MEMBER, CONTACT],
  sql`left join ${CONTACT} on ${MEMBER.ContactId} = ${CONTACT.Id} order by ${MEMBER.Id} limit 50`,
)
