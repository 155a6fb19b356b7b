/** The codes by which members confirm a registration or a vote. Each member has one at a time. */
import { randomInt } from 'node:crypto'

const lasts = 10 * 60_000
const pause = 60_000
const mostTries = 5

interface Code {
  readonly digits: string
  readonly sentOn: number
  wrongTries: number
}

const codes = new Map<string, Code>()

/** Whether the last code is so new that there is no other yet. */
export const hasNewCode = (memberNumber: string): boolean => (codes.get(memberNumber)?.sentOn ?? 0) + pause > Date.now()

/** Whether a code is on its way or in the member's hand, with time to type it. */
export function hasCode(memberNumber: string): boolean {
  const code = codes.get(memberNumber)
  return code !== undefined && code.sentOn + lasts - pause > Date.now() && code.wrongTries < mostTries
}

/** Makes a new code; once it was sent, it takes the place of the one before. */
export function newCode(memberNumber: string, send: (digits: string) => boolean): boolean {
  const digits = String(randomInt(1_000_000)).padStart(6, '0')
  const isSent = send(digits)
  if (isSent) codes.set(memberNumber, { digits, sentOn: Date.now(), wrongTries: 0 })
  return isSent
}

/** Whether this is the member's code. The right one serves until it is used up, unless wrong ones were tried too often. */
export function isCode(memberNumber: string, typed: string): boolean {
  const code = codes.get(memberNumber)
  if (!code || code.sentOn + lasts < Date.now() || code.wrongTries >= mostTries) return false
  if (code.digits === typed) return true
  code.wrongTries++
  return false
}

export const useUp = (memberNumber: string): boolean => codes.delete(memberNumber)
