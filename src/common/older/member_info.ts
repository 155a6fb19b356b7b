/** The member for a header, read once. Nothing calls it: the menu draws the rows of `account/member_row.ts` as they change. */
import { first } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { BINARY, MEMBER } from '../../core_service/tables'
import { isSignedIn } from '../sign_in'

export async function MemberInfo() {
  const { UserId, FirstName, LastName, Photo } = await first(MEMBER)
  const { Binary, OriginURL } = await first(BINARY, sql`where ${BINARY.Id} = ${Photo}`)
  return {
    UserId,
    HasLogin: isSignedIn.value,
    Avatar: OriginURL,
    Username: `${FirstName} ${LastName}`.trim(),
    UserPhoto: Binary,
  }
}
