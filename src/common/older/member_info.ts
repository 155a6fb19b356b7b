/**
 * What nothing calls: the menu draws the rows of `account/member_row.ts` as they change, and accounts are opened
 * elsewhere than in the app.
 */
import { first } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { BINARY, MEMBER } from '../../core_service/tables'
import { callInLanguage } from '../language'
import { isSignedIn } from '../sign_in'
import { ApiV_versionUsersMePost } from './endpoints'

/** The member for a header, read once. */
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

/** Opens an account at the club for the owner of a fresh token. */
export async function PostUser(Token_Type: string, Access_token: string): Promise<void> {
  await callInLanguage(ApiV_versionUsersMePost, { Authorization: `${Token_Type} ${Access_token}` })
}
