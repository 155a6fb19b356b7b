import { beforeEach, expect, test, vi } from 'vitest'
import { fetchFromClub } from '../../club/server/new_device'
import { openDatabaseInMemory } from '../core_service/memory'
import { type BrowserEvents, inAppBrowser } from '../phone/in_app_browser'
import { phoneRedirect } from '../phone/redirect_address'
import { askProvider } from './sign_in_provider'

const close = vi.fn()
let opened: { address: string; events: BrowserEvents }
const open = vi.spyOn(inAppBrowser, 'open').mockImplementation((address, events = {}) => {
  opened = { address, events }
  return { close }
})
/** What the provider's pages have sent out by email. */
const printed = vi.spyOn(console, 'log').mockImplementation(() => {})

beforeEach(async () => {
  close.mockClear()
  open.mockClear()
  vi.stubGlobal('quelmarPhone', {})
  vi.stubGlobal('navigator', { language: 'pt-PT' })
  await openDatabaseInMemory()
  fetchFromClub()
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

test('a password opens the way back to the app with a code, and the code a token', async () => {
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

test('a code that was not asked for here is not exchanged', async () => {
  const { answer } = await ask()
  const foreign = new URL(opened.address)
  foreign.searchParams.set('state', 'foreign')
  opened.events.onLoadStart?.(await send(foreign.href, farol))
  expect(await answer).toBe('refused')
})

test('a forgotten password is set anew with the code from the email, and signs in', async () => {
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

test('a page that can’t be reached ends the wait', async () => {
  const { answer } = await ask()
  opened.events.onError?.('https://entrar.example?code=abc')
  await expect(answer).rejects.toThrow(/did not load$/)
  expect(close).toHaveBeenCalled()
})
