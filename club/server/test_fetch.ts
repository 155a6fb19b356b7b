/**
 * For tests of the app's logic: puts the club behind `fetch`, without a server, and signs members in on the device.
 *
 *   beforeEach(async () => {
 *     await openDatabaseInMemory()
 *     fetchFromClub()
 *     await signInAs('18442')
 *   })
 *
 * The club's state lives as long as the test file.
 */
import { randomUUID } from 'node:crypto'
import { vi } from 'vitest'
import { first, save } from '../../src/core_service/database'
import { TOKEN } from '../../src/core_service/tables'
import { members, sessions } from '../common/members'
import { handle } from '.'

/** Answers the requests that the app makes from now on. Tests can look at them, or put an answer in the club's place. */
export function fetchFromClub() {
  const answer = vi.fn(async (path: string, init?: RequestInit) =>
    handle(new Request(new URL(path, 'http://quelmar.example'), init), '127.0.0.1'),
  )
  vi.stubGlobal('fetch', answer)
  return answer
}

/** Makes the member with this number the one who is signed in on the device. */
export async function signInAs(memberNumber: string): Promise<void> {
  const member = members.find(known => known.memberNumber === memberNumber)
  if (!member) throw new Error(`No member ${memberNumber}`)
  const TokenAccess = randomUUID()
  const TokenExpireOn = new Date(Date.now() + 3_600_000)
  sessions.set(TokenAccess, { member, expiresOn: TokenExpireOn, stay: '' })
  await save(TOKEN, { ...(await first(TOKEN)), TokenType: 'Bearer', TokenAccess, TokenExpireOn })
}
