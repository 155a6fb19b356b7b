/** The club's identity provider: the pages on which a member signs in or sets a new password. */
import { randomInt } from 'node:crypto'
import { cancelled, forgotten, pathOf } from '../../src/common/account/identity_addresses'
import { PasswordRegex } from '../../src/common/formats'
import { browserRedirectPath, phoneRedirect } from '../../src/phone/redirect_address'
import { mustWait, tried } from '../server/attempts'
import { page } from '../server/pages'
import { show } from './identity_pages'
import { endStay, properties, welcome } from './identity_tokens'
import { type Member, members } from './members'

const authorize = `${pathOf(properties)}/authorize`

/** What the app asks for in the address; a question that is not in order gets no answer at all. */
interface Asked {
  readonly policy: string
  readonly redirect: string
  readonly state: string
}

function read({ origin, searchParams }: URL): Asked | undefined {
  const value = (name: string) => searchParams.get(name) ?? ''
  const asked = { policy: value('p'), redirect: value('redirect_uri'), state: value('state') }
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
  const { code, cookie } = welcome(member, asked.policy, asked.redirect)
  return new Response(null, { status: 303, headers: { Location: answerTo(asked, { code }), 'Set-Cookie': cookie } })
}

const memberWithEmail = (email: string) => members.find(member => member.email === email.trim().toLowerCase())
const tooOften = 'Demasiadas tentativas. Espere 15 minutos e tente de novo.'

const signInPage = (asked: Asked, email = '', wrong?: string) =>
  show({
    title: 'Entrar',
    text: 'Com a sua conta do Quelmar.',
    wrong,
    inputs: [
      { name: 'email', label: 'Email', type: 'email', autocomplete: 'username', value: email },
      { name: 'password', label: 'Palavra-passe', type: 'password', autocomplete: 'current-password' },
    ],
    button: 'Entrar',
    links: [
      { text: 'Esqueci-me da palavra-passe', address: choice(asked, forgotten) },
      { text: 'Cancelar', address: choice(asked, cancelled) },
    ],
  })

function signIn(asked: Asked, value: (name: string) => string): Response {
  const email = value('email')
  const member = memberWithEmail(email)
  const who = `password ${email.trim().toLowerCase()}`
  if (mustWait(who)) return signInPage(asked, email, tooOften)
  if (tried(who, member !== undefined && member.password === value('password')) && member) return enter(asked, member)
  return signInPage(asked, email, 'O email ou a palavra-passe não estão certos.')
}

/** The code that was sent last to each address. */
const sent = new Map<string, { readonly code: string; readonly until: number }>()
const lastsSentCode = 10 * 60_000

const askEmail = (asked: Asked) =>
  show({
    title: 'Nova palavra-passe',
    text: 'Enviamos um código para o seu email.',
    inputs: [{ name: 'email', label: 'Email', type: 'email', autocomplete: 'username' }],
    button: 'Enviar código',
    links: [{ text: 'Cancelar', address: choice(asked, cancelled) }],
  })

const askPassword = (asked: Asked, email: string, wrong?: string, code = '') =>
  show({
    title: 'Nova palavra-passe',
    // The same for an address that no account has: nobody learns here who has one.
    text: 'Se há uma conta com esse email, o código já vai a caminho.',
    wrong,
    inputs: [
      { name: 'email', label: 'Email', type: 'hidden', value: email },
      { name: 'code', label: 'Código', type: 'text', autocomplete: 'one-time-code', value: code },
      {
        name: 'password',
        label: 'Nova palavra-passe',
        type: 'password',
        autocomplete: 'new-password',
        hint: '8 a 16 caracteres, com três de: minúscula, maiúscula, algarismo, símbolo.',
      },
      { name: 'again', label: 'Repetir a palavra-passe', type: 'password', autocomplete: 'new-password' },
    ],
    button: 'Guardar e entrar',
    links: [{ text: 'Cancelar', address: choice(asked, cancelled) }],
  })

function reset(asked: Asked, value: (name: string) => string): Response {
  const email = value('email').trim().toLowerCase()
  const member = memberWithEmail(email)
  if (!value('code')) {
    if (member && !mustWait(`code ${email}`)) {
      const code = String(randomInt(1_000_000)).padStart(6, '0')
      sent.set(email, { code, until: Date.now() + lastsSentCode })
      console.log(`Email para ${email}: o código para a nova palavra-passe é ${code}.`)
    }
    return askPassword(asked, email)
  }
  if (mustWait(`code ${email}`)) return askPassword(asked, email, tooOften)
  const known = sent.get(email)
  const isRight = known !== undefined && known.until > Date.now() && known.code === value('code').trim()
  if (!tried(`code ${email}`, isRight) || !member) return askPassword(asked, email, 'O código não está certo.')
  const again = (wrong: string) => askPassword(asked, email, wrong, known?.code)
  if (!PasswordRegex(value('password'))) return again('A palavra-passe não cumpre a regra.')
  if (value('password') !== value('again')) return again('As palavras-passe não são iguais.')
  sent.delete(email)
  member.password = value('password')
  return enter(asked, member)
}

page(authorize, async request => {
  const asked = read(new URL(request.url))
  if (!asked) return show({ title: 'Pedido inválido', text: 'Volte à aplicação e tente de novo.' }, 400)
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
  if (!isOwn) return show({ title: 'Sessão terminada', text: 'Até ao próximo jogo.' })
  return new Response(null, { status: 303, headers: { Location: next, 'Set-Cookie': 'stay=; Path=/; Max-Age=0' } })
})

/** Stands on the page for the moment that the app needs to see the answer in its address. */
page(browserRedirectPath, () => show({ title: 'Só um momento', text: 'A voltar à aplicação.' }))
