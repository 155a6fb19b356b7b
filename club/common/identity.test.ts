import { expect, test } from 'vitest'
import { type Asking, resetAddress, signInAddress } from '../../src/common/account/identity_addresses'
import { Logout, PostToken, type Token } from '../../src/common/account/identity_endpoints'
import { browserRedirectPath } from '../../src/phone/redirect_address'
import type { RecordOf } from '../../src/runtime/record'
import { call } from '../../src/runtime/server_action'
import { handle } from '../server'
import { fetchFromClub } from '../server/new_device'
import { properties, welcome } from './identity_tokens'
import { type Member, memberOf, members } from './members'

const origin = 'http://quelmar.example'
const site = { ...properties, loginHost: origin }
const asking: Asking = { redirect: origin + browserRedirectPath, state: 's1', Language: 'pt-PT' }
const [ines] = members as [Member]
const club = fetchFromClub()

const exchange = async (code: string, changes: Partial<RecordOf<typeof PostToken.inputs>> = {}): Promise<Token> => {
  const { Response } = await call(PostToken, {
    grant_type: 'authorization_code',
    client_id: properties.ClientId,
    redirect_uri: asking.redirect,
    scope: `${properties.ClientId}+offline_access`,
    code,
    policy: properties.loginPolicy,
    loginTenant: properties.loginTenant,
    ...changes,
  })
  return Response
}
const newCode = () => welcome(ines, properties.loginPolicy, asking.redirect).code

test('a code serves once', async () => {
  const code = newCode()
  expect((await exchange(code)).error).toBe('')
  expect((await exchange(code)).error).toBe('invalid_grant')
})

test.each([
  ['client', { client_id: 'another' }],
  ['redirect address', { redirect_uri: 'https://elsewhere.example' }],
  ['policy', { policy: properties.loginResetPolicy }],
])('a code is worth nothing to another %s', async (_, changes) => {
  const { error, Access_token } = await exchange(newCode(), changes)
  expect(error).not.toBe('')
  expect(Access_token).toBe('')
})

test('answers go only to the app’s own addresses', async () => {
  const sent = async (address: string) => (await fetch(address)).status
  expect(await sent(signInAddress(site, asking))).toBe(200)
  expect(await sent(signInAddress(site, { ...asking, redirect: 'https://elsewhere.example' }))).toBe(400)
  const foreign = resetAddress({ ...site, loginHost: 'https://elsewhere.example' }, asking)
  const logout = await fetch(foreign.replace(/^https:\/\/elsewhere\.example/, origin))
  expect(logout.headers.get('Location')).toBeNull()
})

test('the end of a stay withdraws its tokens, and no others', async () => {
  const { code, cookie } = welcome(ines, properties.loginPolicy, asking.redirect)
  const [ended, other] = [await exchange(code), await exchange(newCode())]
  club.mockImplementationOnce(async (path, init) => {
    const request = new Request(new URL(path, origin), init)
    request.headers.set('Cookie', cookie.split(';')[0] ?? '')
    return handle(request, '127.0.0.1')
  })
  await call(Logout, {})
  expect(() => memberOf(`Bearer ${ended.Access_token}`)).toThrow()
  expect(memberOf(`Bearer ${other.Access_token}`)).toBe(ines)
})
