/**
 * The outside service that tells people from machines. With the setting `HUMAN_CHECK` it is asked; otherwise it is played
 * here: its script for the page, and what it says of an answer.
 */
import { randomUUID } from 'node:crypto'
import { Assembly_RecaptchaKey } from '../../src/assembly/endpoints'
import { GetSiteverifyResponse } from '../../src/assembly/records'
import { fromJson } from '../../src/runtime/record'
import { answer } from '../server/answers'
import { page } from '../server/pages'
import { addressOf } from '../server/security'
import widget from './human_check_widget.js?raw'

/** How the club is registered at the service: the page gets this key, and only the club knows the secret beside it. */
const SiteKey = process.env.HUMAN_CHECK_KEY || 'quelmar-assembleia'

answer(Assembly_RecaptchaKey, () => ({ SiteKey }))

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
  if ((await request.text()) !== SiteKey) return new Response(null, { status: 400 })
  for (const [answer, until] of answers) if (until < Date.now()) answers.delete(answer)
  const answer = randomUUID()
  answers.set(answer, Date.now() + lasts)
  return new Response(answer)
})

async function ask(service: string, response: string): Promise<GetSiteverifyResponse> {
  const answered = await fetch(`${service}/recaptcha/api/siteverify`, {
    method: 'POST',
    body: new URLSearchParams({ secret: process.env.HUMAN_CHECK_SECRET ?? '', response }),
    signal: AbortSignal.timeout(10_000),
  })
  return fromJson(GetSiteverifyResponse, await answered.json())
}

/** Each answer can be asked about once. */
export async function verify(response: string): Promise<GetSiteverifyResponse> {
  const service = addressOf('HUMAN_CHECK')
  if (service && response) return ask(service, response)
  const until = answers.get(response) ?? 0
  answers.delete(response)
  const Success = until > Date.now() && !humanCheck.isRefusing
  return { Success, Errorcodes: Success ? [] : ['timeout-or-duplicate'] }
}
