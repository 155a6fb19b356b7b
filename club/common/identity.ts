/** The club's identity provider: the pages on which a member signs in or sets a new password. */
import { randomInt } from 'node:crypto'
import { cancelled, forgotten, pathOf } from '../../src/common/account/identity_addresses'
import { hasPasswordLetters, PasswordRegex } from '../../src/common/formats'
import { browserRedirectPath, phoneRedirect } from '../../src/phone/redirect_address'
import { count, mustWait, tried } from '../server/attempts'
import { page } from '../server/pages'
import { show } from './identity_pages'
import { texts } from './identity_texts'
import { changePassword, endStay, properties, welcome } from './identity_tokens'
import type { Titles } from './in_language'
import { type Member, members } from './members'

const authorize = `${pathOf(properties)}/authorize`

/** What the app asks for in the address; a question that is not in order gets no answer at all. */
interface Asked {
  readonly policy: string
  readonly redirect: string
  readonly state: string
  readonly language: string
  readonly wanted: string
  /** The cookies that the browser holds already. */
  readonly held: string
}

function read({ url, headers }: Request): Asked | undefined {
  const { origin, searchParams } = new URL(url)
  const value = (name: string) => searchParams.get(name) ?? ''
  const asked = {
    policy: value('p'),
    redirect: value('redirect_uri'),
    state: value('state'),
    language: value('ui_locales'),
    wanted: value('wanted'),
    held: headers.get('Cookie') ?? '',
  }
  const isInOrder =
    value('client_id') === properties.ClientId &&
    value('response_type') === 'code' &&
    value('scope') === `${properties.ClientId} offline_access` &&
    [phoneRedirect, origin + browserRedirectPath].includes(asked.redirect) &&
    [properties.loginPolicy, properties.loginResetPolicy].includes(asked.policy) &&
    asked.state !== ''
  return isInOrder ? asked : undefined
}

const answerTo = ({ redirect, state }: Asked, answer: Record<string, string>) =>
  `${redirect}?${new URLSearchParams({ ...answer, state })}`

const choice = (asked: Asked, word: string) =>
  answerTo(asked, { error: 'access_denied', error_description: `${word}: the member chose another way` })

function enter(asked: Asked, member: Member): Response {
  const { code, cookie } = welcome(member, asked.policy, asked.redirect, asked.held)
  return new Response(null, { status: 303, headers: { Location: answerTo(asked, { code }), 'Set-Cookie': cookie } })
}

/** No email address is longer. */
const longestEmail = 254
/** An address as accounts have it; one that can't be any is not even counted. */
const emailIn = (value: string) => (value.length > longestEmail ? '' : value.trim().toLowerCase())
const memberWithEmail = (email: string) => members.find(member => member.email === email)

/** Why a screen of the app takes an account. */
const reasons: readonly (readonly [Titles, readonly string[]])[] = [
  [texts.toRead, ['NewsDetails']],
  [texts.toWatch, ['MediaList', 'SocialHub']],
  [texts.toFollow, ['GamesList', 'GameDetails', 'Classification', 'PlantelList', 'PlantelDetails']],
  [texts.toEnter, ['Wallet']],
  [
    texts.toSave,
    ['Partners', 'PartnersSearchResults', 'PartnerDetail', 'Campaigns', 'DiscountDetail', 'Opt_Movements'],
  ],
  [texts.toBuy, ['StoreList', 'StoreDetails', 'StoreCart']],
  [texts.toChoose, ['Settings', 'PersonalData', 'Favorites', 'Newsletters', 'Notification', 'Socios']],
]
const reasonFor = (wanted: string) => reasons.find(([, screens]) => screens.includes(wanted))?.[0]

const signInPage = (asked: Asked, email = '', wrong?: Titles) =>
  show(
    {
      title: texts.signIn,
      text: reasonFor(asked.wanted) ?? texts.account,
      wrong,
      inputs: [
        { name: 'email', label: texts.email, type: 'email', autocomplete: 'username', value: email },
        { name: 'password', label: texts.password, type: 'password', autocomplete: 'current-password' },
      ],
      button: texts.signIn,
      links: [
        { text: texts.forgotten, address: choice(asked, forgotten) },
        { text: texts.cancel, address: choice(asked, cancelled) },
        { text: texts.join, address: `/site/${asked.language || 'pt-PT'}/loja/socios` },
      ],
    },
    asked.language,
  )

/** Whom an address and a password name, or what whoever typed them should read. */
export function recognise(typed: string, password: string): { readonly member?: Member; readonly wrong?: Titles } {
  const email = emailIn(typed)
  const member = memberWithEmail(email)
  const who = `password ${email}`
  if (mustWait(who)) return { wrong: texts.tooOften }
  return tried(who, member?.password === password) && member ? { member } : { wrong: texts.wrong }
}

function signIn(asked: Asked, value: (name: string) => string): Response {
  const { member, wrong } = recognise(value('email'), value('password'))
  return member ? enter(asked, member) : signInPage(asked, emailIn(value('email')), wrong)
}

/** The code that was sent last to each address. */
const sent = new Map<string, { readonly code: string; readonly until: number }>()
const lastsSentCode = 10 * 60_000

const askEmail = (asked: Asked) =>
  show(
    {
      title: texts.newPassword,
      text: texts.weSendCode,
      inputs: [{ name: 'email', label: texts.email, type: 'email', autocomplete: 'username' }],
      button: texts.sendCode,
      links: [{ text: texts.cancel, address: choice(asked, cancelled) }],
    },
    asked.language,
  )

const askPassword = (asked: Asked, email: string, wrong?: Titles, code = '') =>
  show(
    {
      title: texts.newPassword,
      text: texts.codeSent,
      wrong,
      inputs: [
        { name: 'email', label: texts.email, type: 'hidden', value: email },
        { name: 'code', label: texts.code, type: 'text', autocomplete: 'one-time-code', value: code },
        {
          name: 'password',
          label: texts.newPassword,
          type: 'password',
          autocomplete: 'new-password',
          hint: texts.rule,
        },
        { name: 'again', label: texts.again, type: 'password', autocomplete: 'new-password' },
      ],
      button: texts.keep,
      links: [{ text: texts.cancel, address: choice(asked, cancelled) }],
    },
    asked.language,
  )

/** Sends a member a code, though not without end: each is a message, and one more that could be guessed. */
function sendCode(email: string): void {
  const sending = `email ${email}`
  if (mustWait(sending) || mustWait(`code ${email}`)) return
  count(sending)
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  sent.set(email, { code, until: Date.now() + lastsSentCode })
  console.log(`Email para ${email}: o código para a nova palavra-passe é ${code}.`)
}

function reset(asked: Asked, value: (name: string) => string): Response {
  const email = emailIn(value('email'))
  const member = memberWithEmail(email)
  if (!value('code')) {
    if (member) sendCode(email)
    return askPassword(asked, email)
  }
  if (mustWait(`code ${email}`)) return askPassword(asked, email, texts.tooOften)
  const known = sent.get(email)
  const isRight = known !== undefined && known.until > Date.now() && known.code === value('code').trim()
  if (!tried(`code ${email}`, isRight) || !member) return askPassword(asked, email, texts.wrongCode)
  const again = (wrong: Titles) => askPassword(asked, email, wrong, known?.code)
  if (!hasPasswordLetters(value('password'))) return again(texts.unfitLetters)
  if (!PasswordRegex(value('password'))) return again(texts.againstRule)
  if (value('password') !== value('again')) return again(texts.different)
  sent.delete(email)
  changePassword(member, value('password'))
  return enter(asked, member)
}

page(authorize, async request => {
  const asked = read(request)
  if (!asked) return show({ title: texts.invalid, text: texts.returnToApp }, undefined, 400)
  const isReset = asked.policy === properties.loginResetPolicy
  if (request.method !== 'POST') return isReset ? askEmail(asked) : signInPage(asked)
  const form = await request.formData()
  return (isReset ? reset : signIn)(asked, name => String(form.get(name) ?? ''))
})

page(`${pathOf(properties)}/logout`, request => {
  endStay(request.headers.get('Cookie') ?? '')
  const { origin, searchParams } = new URL(request.url)
  const next = searchParams.get('post_logout_redirect_uri') ?? ''
  const isOwn = next.startsWith(`${origin}${authorize}?`)
  if (!isOwn) return show({ title: texts.ended, text: texts.untilNextMatch })
  return new Response(null, { status: 303, headers: { Location: next, 'Set-Cookie': 'stay=; Path=/; Max-Age=0' } })
})

/** Stands on the page for the moment that the app needs to see the answer in its address. */
page(browserRedirectPath, () => show({ title: texts.moment, text: texts.returning }))
