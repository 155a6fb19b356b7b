import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { BrowserEvents } from '../phone/PageWindow'
import { message } from '../runtime/messages'

let networkType = 'wifi'
const close = vi.fn()
const open = vi.fn((_address: string, _events: BrowserEvents) => ({ close }))
vi.stubGlobal('quelmarPhone', { inAppBrowser: { open }, network: { type: () => networkType, onChange: () => {} } })
vi.stubGlobal('location', new URL('https://app.quelmar.example/QMR/Wallet'))
const { InAppBrowserOpen } = await import('./browser')

beforeEach(() => vi.spyOn(console, 'warn').mockImplementation(() => {}))
afterEach(() => {
  networkType = 'wifi'
  vi.clearAllMocks()
})

it.each([
  ['https://quelmar.example/loja', false, 'https://quelmar.example/loja'],
  ['http://jornal.example/', false, 'http://jornal.example/'],
  ['http://loja.example/camisola', true, 'https://loja.example/camisola'],
  ['/site/pt-PT', true, 'https://app.quelmar.example/site/pt-PT'],
  ['javascript:alert(1)', false, undefined],
  ['file:///etc/passwd', false, undefined],
  ['https://', false, undefined],
])('opens %s (to buy: %s) as %s', (Link, IsBuy, opened) => {
  InAppBrowserOpen({ Link, IsBuy })
  expect(open.mock.calls[0]?.[0]).toBe(opened)
})

it.each([
  ['market://details?id=pt.quelmar.museu', true],
  ['https://apps.apple.com/pt/app/id1', true],
  ['https://jornal.example/?q=itunes+market://', false],
])('a page that leads to %s closes the window: %s', (address, isClosed) => {
  InAppBrowserOpen({ Link: 'https://quelmar.example/apps' })
  open.mock.calls[0]?.[1].onLoadStart?.(address)
  expect(close).toHaveBeenCalledTimes(isClosed ? 1 : 0)
})

it('without a connection nothing opens, and the person is told', () => {
  networkType = 'none'
  InAppBrowserOpen({ Link: 'https://quelmar.example/loja' })
  expect(open).not.toHaveBeenCalled()
  expect(message.value?.text).toContain('offline')
})
