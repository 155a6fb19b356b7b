/** Phone numbers: who has them, and the text messages that the club sends to its members. */
import { dayText } from '../../src/runtime/dates'
import { ApiV_SendSMS, Sync_IsContactRegister } from '../../src/wallet/endpoints'
import { inLanguage, type Titles } from '../common/in_language'
import { type Member, memberOf, memberWithPhone } from '../common/members'
import { answer } from '../server/answers'
import { count, mustWait } from '../server/attempts'
import { escaped, page, webPage } from '../server/pages'
import { Refusal } from '../server/refusal'

/** No address book is longer; who asks about more numbers in a day is trying them out. */
const mostNumbers = 3000
const askedToday = new Map<Member, { readonly day: string; readonly numbers: Set<string> }>()

function countNumbers(member: Member, numbers: readonly string[]): void {
  const day = dayText(new Date())
  const before = askedToday.get(member)
  const asked = new Set([...(before?.day === day ? before.numbers : []), ...numbers])
  if (asked.size > mostNumbers) throw new Refusal(429)
  askedToday.set(member, { day, numbers: asked })
}

answer(Sync_IsContactRegister, ({ Authorization, maxNumbers, Request }) => {
  const asked = Request.slice(0, maxNumbers)
  countNumbers(
    memberOf(Authorization),
    asked.map(({ PhoneNumber, Prefixo }) => Prefixo + PhoneNumber),
  )
  const known = asked.filter(({ PhoneNumber, Prefixo }) => memberWithPhone(Prefixo + PhoneNumber))
  return { IsSucess: true, Response: known.map(({ PhoneNumber }) => PhoneNumber) }
})

interface Sms {
  readonly at: Date
  readonly number: string
  readonly message: string
}

const sent: Sms[] = []

/** Sends somebody a text message; not without end, so it answers whether it did. */
export function sendSms({ id, mobile }: Pick<Member, 'id' | 'mobile'>, message: string): boolean {
  const sending = `sms ${id}`
  if (mustWait(sending)) return false
  count(sending)
  sent.unshift({ at: new Date(), number: mobile, message })
  console.log(`SMS to +${mobile}: ${message}`)
  return true
}

const tooMany: Titles = [
  'Já te enviámos muitos códigos. Tenta de novo daqui a 15 minutos.',
  'We’ve already sent you many codes. Try again in 15 minutes.',
  'Ya te hemos enviado muchos códigos. Inténtalo de nuevo dentro de 15 minutos.',
]

answer(ApiV_SendSMS, ({ Authorization, number, message }, { language }) => {
  const member = memberOf(Authorization)
  // The app writes the text, so nobody but the member may get it.
  if (memberWithPhone(number) !== member) throw new Refusal(422)
  if (!sendSms(member, message)) throw new Refusal(429, inLanguage(tooMany, language))
  return { Response: 'OK' }
})

/** No phone rings on this machine, so the messages can be read here. */
page('/club/sms', () => {
  const messages = sent.map(
    ({ at, number, message }) =>
      `<li><time>${at.toLocaleTimeString('pt-PT')}</time> +${escaped(number)}: <strong>${escaped(message)}</strong></li>`,
  )
  return webPage(
    `<!doctype html><html lang="pt"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>SMS enviados</title><h1>SMS enviados</h1><ul>${messages.join('') || '<li>Ainda nenhum.</li>'}</ul></html>`,
    { 'Cache-Control': 'no-store' },
  )
})
