import { beforeEach, expect, it, vi } from 'vitest'
import { memberOf } from '../../club/common/members'
import { type Club, newDevice } from '../../club/server/new_device'
import { inAppBrowser } from '../phone/in_app_browser'
import type { BrowserEvents } from '../phone/PageWindow'
import { phoneRedirect } from '../phone/redirect_address'
import { isSignedIn } from './sign_in'
import { askProvider } from './sign_in_provider'
import { tellSignOut, UserLogout } from './sign_out'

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
  open.mockClear()
  vi.stubGlobal('quelmarPhone', {})
  club = await newDevice()
})

async function ask(isReset = false) {
  const answer = askProvider(isReset, new AbortController().signal)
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
  expect(await answer).toMatchObject({ error: '', Token_type: 'Bearer' })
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
  expect(await answer).toMatchObject({ error: '' })
})

/** Signs somebody in through the provider's pages; answers what their calls carry. */
async function enter(email: string): Promise<string> {
  open.mockClear()
  const { answer } = await ask()
  opened.events.onLoadStart?.(await send(opened.address, { email, password: 'Farol-1912' }))
  const token = await answer
  isSignedIn.value = true
  return typeof token === 'object' ? `${token.Token_type} ${token.Access_token}` : ''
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

it('a sign-out that is answered late leaves in who has signed in meanwhile', async () => {
  await enter('ines@quelmar.example')
  const answer = club.getMockImplementation() as Club
  let goOn = () => {}
  const held = new Promise<void>(resolve => {
    goOn = resolve
  })
  club.mockImplementationOnce(async (path, init) => {
    await held
    return answer(path, init)
  })
  await UserLogout()
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const coming = enter('tomas@quelmar.example')
  await vi.advanceTimersByTimeAsync(4000)
  vi.useRealTimers()
  const tomas = await coming
  goOn()
  await tellSignOut()
  expect(memberOf(tomas).firstName).toBe('Tomás')
})

it('a page that can’t be reached ends the wait', async () => {
  const { answer } = await ask()
  opened.events.onError?.('https://entrar.example?code=abc')
  await expect(answer).rejects.toThrow(/did not load$/)
  expect(close).toHaveBeenCalled()
})
