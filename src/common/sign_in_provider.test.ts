import { beforeEach, expect, it, vi } from 'vitest'
import { memberOf } from '../../club/common/members'
import { type Club, holdNextAnswer, newDevice } from '../../club/server/new_device'
import { change, first } from '../core_service/database'
import { GetBoot } from '../core_service/endpoints'
import { MEMBER, TOKEN } from '../core_service/tables'
import { inAppBrowser } from '../phone/in_app_browser'
import type { BrowserEvents } from '../phone/PageWindow'
import { phoneRedirect } from '../phone/redirect_address'
import type { ServerAction } from '../runtime/server_action'
import { ApiV_versionUsersMeGet } from './account/endpoints'
import { GetSiteProperties, Logout, PostToken } from './account/identity_endpoints'
import { CheckLogin } from './sign_in'
import { signIn } from './sign_in_provider'
import { tellSignOut, UserLogout } from './sign_out'
import { untold } from './wipe'

const close = vi.fn()
let opened: { address: string; events: BrowserEvents }
const open = vi.spyOn(inAppBrowser, 'open').mockImplementation((address, events = {}) => {
  opened = { address, events }
  return { close }
})
/** What the provider's pages have sent out by email. */
const printed = vi.spyOn(console, 'log').mockImplementation(() => {})

let club: Club

beforeEach(async () => {
  close.mockClear()
  vi.stubGlobal('quelmarPhone', {})
  club = await newDevice()
  await CheckLogin()
})

async function ask(isReset = false, given = new AbortController()) {
  open.mockClear()
  const answer = signIn(isReset, given.signal)
  await vi.waitFor(() => expect(open).toHaveBeenCalled())
  return { answer }
}

/** Sends a page's form, as the person would; answers the page or the address that follows. */
async function send(address: string, values: Record<string, string>): Promise<string> {
  const answer = await fetch(address, { method: 'POST', body: new URLSearchParams(values) })
  return answer.headers.get('Location') ?? answer.text()
}

const farol = { email: 'ines@quelmar.example', password: 'Farol-1912' }

it('a password opens the way back to the app with a code, and the code a token', async () => {
  const { answer } = await ask()
  expect(await send(opened.address, { ...farol, password: 'farol' })).toContain('não estão certos')
  const back = await send(opened.address, farol)
  expect(back.startsWith(phoneRedirect)).toBe(true)
  opened.events.onLoadStart?.(opened.address)
  expect(close).not.toHaveBeenCalled()
  opened.events.onLoadStart?.(back)
  expect(close).toHaveBeenCalled()
  expect(await answer).toBe('in')
  expect(await first(MEMBER)).toMatchObject({ FirstName: 'Inês' })
})

it('a code that was not asked for here is not exchanged', async () => {
  const { answer } = await ask()
  const foreign = new URL(opened.address)
  foreign.searchParams.set('state', 'foreign')
  opened.events.onLoadStart?.(await send(foreign.href, farol))
  expect(await answer).toBe('refused')
})

it('a forgotten password is set anew with the code from the email, and signs in', async () => {
  const { answer } = await ask(true)
  const { headers } = await fetch(opened.address)
  const page = headers.get('Location') ?? ''
  await send(page, { email: farol.email })
  const code = /código .* (\d{6})/.exec(String(printed.mock.lastCall))?.[1] ?? ''
  const fresh = { email: farol.email, code, password: 'Maresia-7', again: 'Maresia-7' }
  expect(await send(page, { ...fresh, code: 'abc' })).toContain('O código não está certo')
  expect(await send(page, { ...fresh, password: 'maresia' })).toContain('não cumpre a regra')
  opened.events.onLoadStart?.(await send(page, fresh))
  expect(await answer).toBe('in')
})

/** Signs somebody in through the provider's pages; answers what their calls carry. */
async function enter(email: string): Promise<string> {
  const { answer } = await ask()
  opened.events.onLoadStart?.(await send(opened.address, { ...farol, email }))
  await answer
  const { TokenType, TokenAccess } = await first(TOKEN)
  return `${TokenType} ${TokenAccess}`
}

it('a sign-out that did not reach the club goes out again, but never for who has signed in since', async () => {
  const logout = club.getMockImplementation() as Club
  const lose = () =>
    club.mockImplementation(async (path, init) => {
      if (path.endsWith('ActionLogout')) throw new TypeError('The connection was lost')
      return logout(path, init)
    })
  const tomas = await enter('tomas@quelmar.example')
  lose()
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  await UserLogout()
  await vi.advanceTimersByTimeAsync(1000)
  expect(memberOf(tomas).firstName).toBe('Tomás')
  club.mockImplementation(logout)
  // Nobody has to come back to the app for it.
  await vi.advanceTimersByTimeAsync(10_000)
  vi.useRealTimers()
  await vi.waitFor(() => expect(() => memberOf(tomas)).toThrow())

  const before = await enter('tomas@quelmar.example')
  lose()
  await UserLogout()
  const vasco = await enter('vasco@quelmar.example')
  club.mockImplementation(logout)
  await tellSignOut()
  expect(() => memberOf(before)).toThrow()
  expect(memberOf(vasco).firstName).toBe('Vasco')
})

it('a sign-out that was lost goes out while the next sign-in merely stands there, and no more once a password has left', async () => {
  const tomas = await enter('tomas@quelmar.example')
  const answer = club.getMockImplementation() as Club
  club.mockImplementation(async (path, init) => {
    if (path.endsWith('ActionLogout')) throw new TypeError('The connection was lost')
    return answer(path, init)
  })
  await UserLogout()
  const { answer: coming } = await ask()
  opened.events.onLoadStart?.(opened.address)
  club.mockImplementation(answer)
  expect(await tellSignOut()).toBe(true)
  expect(() => memberOf(tomas)).toThrow()

  localStorage.setItem(untold, 'of another window')
  opened.events.onLoadStart?.(opened.address)
  const back = await send(opened.address, { ...farol, email: 'tomas@quelmar.example' })
  expect(await tellSignOut()).toBe(false)
  opened.events.onLoadStart?.(back)
  expect(await coming).toBe('in')
})

it('a sign-out that a host on the way has refused goes out again', async () => {
  const tomas = await enter('tomas@quelmar.example')
  const answer = club.getMockImplementation() as Club
  let isPassedOn = true
  club.mockImplementation(async (path, init) => {
    if (path.endsWith('ActionLogout')) isPassedOn = false
    return isPassedOn ? answer(path, init) : new Response('<h1>', { status: 403 })
  })
  await UserLogout()
  await vi.waitFor(() => expect(isPassedOn).toBe(false))
  expect(await tellSignOut()).toBe(false)
  club.mockImplementation(answer)
  expect(await tellSignOut()).toBe(true)
  expect(() => memberOf(tomas)).toThrow()
})

const asked = ({ path }: ServerAction) => club.mock.calls.filter(([asked]) => asked === `/${path}`).length

/** Vasco signs out, and Tomás in, before the club's answer to this action has come; answers also what lets it come. */
async function followLate(action: ServerAction) {
  await enter('vasco@quelmar.example')
  const before = asked(action)
  const arrive = holdNextAnswer(action)
  await UserLogout()
  await vi.waitFor(() => expect(asked(action)).toBe(before + 1))
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const coming = enter('tomas@quelmar.example')
  await vi.waitFor(() => {
    vi.advanceTimersByTime(4000)
    expect(open).toHaveBeenCalled()
  })
  vi.useRealTimers()
  return { tomas: await coming, arrive }
}

it('a sign-out that is answered late leaves in who has signed in meanwhile', async () => {
  const { tomas, arrive } = await followLate(GetSiteProperties)
  arrive()
  await tellSignOut()
  expect(memberOf(tomas).firstName).toBe('Tomás')
})

it('a sign-out that is answered late does not stand for that of the next member', async () => {
  const { tomas, arrive } = await followLate(Logout)
  await UserLogout()
  arrive()
  await tellSignOut()
  await tellSignOut()
  expect(() => memberOf(tomas)).toThrow()
})

const answersOfSignIn = { PostToken, ApiV_versionUsersMeGet, GetBoot }

it.each(
  (['PostToken', 'ApiV_versionUsersMeGet', 'GetBoot'] as const).flatMap(name =>
    (['Tomás', 'Vasco'] as const).flatMap(next =>
      (['before', 'during', 'after'] as const).map(moment => ({ name, next, moment })),
    ),
  ),
)(
  'Tomás gives up before $name is answered, $moment the sign-in of $next, who alone is in, at the club, too',
  async ({ name, next, moment }) => {
    const emails = { Tomás: 'tomas@quelmar.example', Vasco: 'vasco@quelmar.example' }
    const given = new AbortController()
    const { answer } = await ask(false, given)
    const arrive = holdNextAnswer(answersOfSignIn[name])
    opened.events.onLoadStart?.(await send(opened.address, { ...farol, email: emails.Tomás }))
    await vi.waitFor(() => expect(asked(answersOfSignIn[name])).toBe(1))
    given.abort()
    const comeLate = async () => {
      arrive()
      await expect(answer).rejects.toThrow()
    }

    if (moment === 'before') {
      await comeLate()
      expect(await first(MEMBER)).toMatchObject({ FirstName: '' })
      await vi.waitFor(() => expect(asked(Logout)).toBe(1))
    }
    const letIn = holdNextAnswer(ApiV_versionUsersMeGet)
    const before = asked(ApiV_versionUsersMeGet)
    const coming = enter(emails[next])
    await vi.waitFor(() => expect(asked(ApiV_versionUsersMeGet)).toBe(before + 1))
    if (moment === 'during') await comeLate()
    letIn()
    await coming
    if (moment === 'after') await comeLate()

    // Whoever goes on to the shop is known there at once.
    await vi.waitFor(() => expect(localStorage.getItem(untold)).toBeNull())
    expect(await first(MEMBER)).toMatchObject({ FirstName: next })
    const { TokenType, TokenAccess } = await first(TOKEN)
    const stay = `${TokenType} ${TokenAccess}`
    expect(memberOf(stay).firstName).toBe(next)
    await UserLogout()
    await vi.waitFor(() => expect(() => memberOf(stay)).toThrow())
  },
)

it('who gives up leaves the wallet of the member before, whose sign-in the club has ended', async () => {
  await enter('vasco@quelmar.example')
  await change(TOKEN, { TokenAccess: '' })
  const given = new AbortController()
  const { answer } = await ask(false, given)
  const before = asked(GetBoot)
  const arrive = holdNextAnswer(GetBoot)
  opened.events.onLoadStart?.(await send(opened.address, { ...farol, email: 'tomas@quelmar.example' }))
  await vi.waitFor(() => expect(asked(GetBoot)).toBe(before + 1))
  given.abort()
  arrive()
  await expect(answer).rejects.toThrow()
  expect(await first(MEMBER)).toMatchObject({ FirstName: 'Vasco' })
})

it('a page that can’t be reached ends the wait', async () => {
  const { answer } = await ask()
  opened.events.onError?.('https://entrar.example?code=abc')
  await expect(answer).rejects.toThrow(/did not load$/)
  expect(close).toHaveBeenCalled()
})
