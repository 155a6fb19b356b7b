/**
 * For tests of the app's logic: a phone that has nothing yet, with the club behind `fetch`, without a server.
 *
 *   let club: Club
 *   beforeEach(async () => {
 *     club = await newDevice('18442')
 *   })
 *
 * The club's state lives as long as the test file.
 */
import { randomUUID } from 'node:crypto'
import { vi } from 'vitest'
import { first, save } from '../../src/core_service/database'
import { openDatabaseInMemory } from '../../src/core_service/memory'
import { TOKEN } from '../../src/core_service/tables'
import type { ServerAction } from '../../src/runtime/server_action'
import { members, sessions } from '../common/members'
import { handle } from '.'

/** Until when an answer is on its way, by the action that it is for. */
const arrivals = new Map<string, Promise<void>>()

/** The club does what it is asked for next by this action, and the phone hears of it when what this answers is called. */
export function holdNextAnswer({ path }: ServerAction): () => void {
  let arrive = () => {}
  arrivals.set(
    `/${path}`,
    new Promise(resolve => {
      arrive = resolve
    }),
  )
  return arrive
}

/**
 * Answers the requests that the app makes from now on, as on a phone of its own, which keeps the club's cookie. Tests can
 * look at them, or put an answer in the club's place.
 */
export function fetchFromClub() {
  let cookie = ''
  const answer = vi.fn(async (path: string, init?: RequestInit) => {
    const request = new Request(new URL(path, 'http://quelmar.example'), init)
    request.headers.set('Cookie', cookie)
    const arrival = arrivals.get(path)
    arrivals.delete(path)
    const answered = await handle(request, '127.0.0.1')
    await arrival
    cookie = answered.headers.get('Set-Cookie')?.split(';')[0] ?? cookie
    return answered
  })
  vi.stubGlobal('fetch', answer)
  return answer
}

export type Club = ReturnType<typeof fetchFromClub>

/** The club does what it is asked for next, and the phone does not hear of it. */
export function loseNextAnswer(club: Club): void {
  const answer = club.getMockImplementation()
  club.mockImplementationOnce(async (path, init) => {
    await answer?.(path, init)
    throw new TypeError('No signal')
  })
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

/** What stands beside the database; Node.js has none. */
function newLocalStorage() {
  const kept = new Map<string, string>()
  return {
    getItem: (name: string) => kept.get(name) ?? null,
    setItem: (name: string, text: string) => kept.set(name, text),
    removeItem: (name: string) => kept.delete(name),
    clear: () => kept.clear(),
    /** For tests: all of it, also to put it back. */
    kept,
  }
}

/** A phone with an empty database; the member with this number is signed in, if one is given. */
export async function newDevice(memberNumber?: string): Promise<Club> {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.stubGlobal('navigator', { language: 'pt-PT', onLine: true })
  vi.stubGlobal('localStorage', newLocalStorage())
  await openDatabaseInMemory()
  const club = fetchFromClub()
  if (memberNumber !== undefined) await signInAs(memberNumber)
  return club
}
