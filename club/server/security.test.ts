import { expect, it, vi } from 'vitest'
import { addressOf, securityPolicy } from './security'

it('the page may reach exactly the outside services that the settings name', () => {
  const ownOnly = securityPolicy()
  expect(ownOnly).not.toContain('https://')
  vi.stubEnv('LIVE_HUB', 'https://hub.example/live?key=1')
  expect(addressOf('LIVE_HUB', '/live')).toBe('https://hub.example/live?key=1')
  expect(securityPolicy()).toBe(ownOnly.replace("connect-src 'self'", "connect-src 'self' https://hub.example"))
})
