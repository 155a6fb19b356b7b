/** What the profile's screens read from the local tables. */
import { select, sql, without } from '../core_service/query'
import {
  ADDRESS,
  BINARY,
  CONTACT,
  ERRORMESSAGE,
  JAVASCRIPT,
  MEMBER,
  NEWSLETTER,
  PLAYER,
  REGION,
  SPORT,
} from '../core_service/tables'

/** The member with all that the profile is about. */
export const profileRows = select(
  [MEMBER, CONTACT, ADDRESS, REGION],
  sql`left join ${CONTACT} on ${CONTACT.Id} = ${MEMBER.ContactId}
    left join ${ADDRESS} on ${ADDRESS.Id} = ${MEMBER.AddressId}
    left join ${REGION} on ${REGION.Id} = ${ADDRESS.RegionId}
    limit 1`,
)

/** The member's own picture; partners and players have theirs in the same table. */
export const memberPhoto = select(BINARY, sql`join ${MEMBER} on ${MEMBER.Photo} = ${BINARY.Id} limit 1`)

export const favoriteSports = select(SPORT, sql`order by ${SPORT.Id}`)

/** The squad from the goalkeepers on, with the addresses of the pictures. */
export const favoritePlayers = select(
  [PLAYER, without(BINARY, 'Binary')],
  sql`left join ${BINARY} on ${BINARY.Id} = ${PLAYER.PictureId}
    order by ${PLAYER.PositionOrder}, ${PLAYER.JerseyNumber} limit 50`,
)

export const newsletters = select(NEWSLETTER, sql`limit 50`)

/** What the app has noted of its failures, the latest first. */
export const debugReport = select(
  [ERRORMESSAGE, JAVASCRIPT],
  sql`left join ${JAVASCRIPT} on ${JAVASCRIPT.ErrorMessageId} = ${ERRORMESSAGE.Id}
    order by ${JAVASCRIPT.Id} desc limit 50`,
)
