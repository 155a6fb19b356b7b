import { beforeEach, expect, it, vi } from 'vitest'
import { newDevice } from '../../club/server/new_device'

const sendBeacon = vi.fn()

beforeEach(async () => {
  vi.resetModules()
  sendBeacon.mockClear()
  await newDevice()
  Object.assign(navigator, { sendBeacon })
})

it.each([
  ['https://views.example/count', [['https://views.example/count', 'screen=Wallet']]],
  ['', []],
])('where page views are counted at "%s", that much is told', async (address, told) => {
  vi.stubEnv('PAGE_VIEWS', address)
  const { GoogleAnalytics } = await import('./page_views')
  await GoogleAnalytics('Wallet')
  expect(sendBeacon.mock.calls.map(([to, what]) => [to, String(what)])).toEqual(told)
})
