/** Plays the outside service that tells people from machines: its script for the page, and what it says of an answer. */
import { randomUUID } from 'node:crypto'
import { humanCheckKey } from '../../src/common/settings'
import type { GetSiteverifyResponse } from '../../src/structures/assembly'
import { page } from '../server/pages'
import { addressOf } from '../server/security'
import widget from './human_check_widget.js?raw'

const lasts = 2 * 60_000

/** Until when each answer serves. */
const answers = new Map<string, number>()

/** Whoever runs this machine can have every answer refused. */
export const humanCheck = { isRefusing: false }

const path = '/recaptcha/api.js'

page(path, request => {
  // With a setting, the real service draws the box.
  const service = addressOf('HUMAN_CHECK')
  if (service) return Response.redirect(service + path + new URL(request.url).search)
  return new Response(widget, { headers: { 'Content-Type': 'text/javascript' } })
})

page('/recaptcha/answer', async request => {
  if ((await request.text()) !== humanCheckKey) return new Response(null, { status: 400 })
  for (const [answer, until] of answers) if (until < Date.now()) answers.delete(answer)
  const answer = randomUUID()
  answers.set(answer, Date.now() + lasts)
  return new Response(answer)
})

/** Each answer can be asked about once. */
export function verify(answer: string): GetSiteverifyResponse {
  const until = answers.get(answer) ?? 0
  answers.delete(answer)
  const Success = until > Date.now() && !humanCheck.isRefusing
  return { Success, Errorcodes: Success ? [] : ['timeout-or-duplicate'] }
}
