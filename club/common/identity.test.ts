import { expect, it, vi } from 'vitest'
import { ApiV_versionUsersMeChangepasswordPost } from '../../src/common/account/endpoints'
import { type Asking, resetAddress, signInAddress } from '../../src/common/account/identity_addresses'
import { Logout, PostToken, RefreshToken, type Token } from '../../src/common/account/identity_endpoints'
import * as routes from '../../src/common/routes'
import { browserRedirectPath } from '../../src/phone/redirect_address'
import type { RecordOf } from '../../src/runtime/record'
import { call } from '../../src/runtime/server_action'
import { fetchFromClub } from '../server/new_device'
import { recognise } from './identity'
import { texts } from './identity_texts'
import { properties, welcome } from './identity_tokens'
import { type Member, memberOf, members } from './members'

const origin = 'http://quelmar.example'
const site = { ...properties, loginHost: origin }
const asking: Asking = { redirect: origin + browserRedirectPath, state: 's1', Language: 'pt-PT' }
const [ines] = members as [Member]
fetchFromClub()

/** Exchanges a code, on a phone of its own. */
const exchange = async (code: string, changes: Partial<RecordOf<typeof PostToken.inputs>> = {}): Promise<Token> => {
  fetchFromClub()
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
const renew = async ({ Refresh_token }: Token): Promise<Token> =>
  (await call(RefreshToken, { refresh_token: Refresh_token })).Response
const newCode = () => welcome(ines, properties.loginPolicy, asking.redirect).code

it('a code serves once', async () => {
  const code = newCode()
  expect((await exchange(code)).error).toBe('')
  expect((await exchange(code)).error).toBe('invalid_grant')
})

it.each([
  ['client', { client_id: 'another' }],
  ['redirect address', { redirect_uri: 'https://elsewhere.example' }],
  ['policy', { policy: properties.loginResetPolicy }],
])('a code is worth nothing to another %s', async (_, changes) => {
  const { error, Access_token } = await exchange(newCode(), changes)
  expect(error).not.toBe('')
  expect(Access_token).toBe('')
})

it('answers go only to the app’s own addresses', async () => {
  const sent = async (address: string) => (await fetch(address)).status
  expect(await sent(signInAddress(site, asking))).toBe(200)
  expect(await sent(signInAddress(site, { ...asking, redirect: 'https://elsewhere.example' }))).toBe(400)
  const foreign = resetAddress({ ...site, loginHost: 'https://elsewhere.example' }, asking)
  const logout = await fetch(foreign.replace(/^https:\/\/elsewhere\.example/, origin))
  expect(logout.headers.get('Location')).toBeNull()
})

it('the end of a stay withdraws its tokens, and no others', async () => {
  const [other, ended] = [await exchange(newCode()), await exchange(newCode())]
  await call(Logout, {})
  expect(() => memberOf(`Bearer ${ended.Access_token}`)).toThrow()
  expect(memberOf(`Bearer ${other.Access_token}`)).toBe(ines)
})

it('a new password ends every other sign-in', async () => {
  const [own, thiefs] = [await exchange(newCode()), await exchange(newCode())]
  const Authorization = `Bearer ${own.Access_token}`
  const password = { old: ines.password, new: 'Maresia-7' }
  expect((await call(ApiV_versionUsersMeChangepasswordPost, { Authorization, password })).Response.Success).toBe(true)
  expect(memberOf(Authorization)).toBe(ines)
  expect(() => memberOf(`Bearer ${thiefs.Access_token}`)).toThrow()
  expect((await renew(thiefs)).error).toBe('invalid_grant')
})

it('a renewal may be asked for twice, but two who go on with the same token both lose it', async () => {
  const copied = await exchange(newCode())
  const [members, thiefs] = [await renew(copied), await renew(copied)]
  const next = await renew(members)
  expect(next.error).toBe('')
  expect((await renew(thiefs)).error).toBe('invalid_grant')
  expect((await renew(next)).error).toBe('invalid_grant')
  expect(() => memberOf(`Bearer ${next.Access_token}`)).toThrow()
})

it('codes for a new password are not sent without end', async () => {
  const mailed = vi.spyOn(console, 'log').mockImplementation(() => {})
  const asked = signInAddress({ ...site, loginPolicy: site.loginResetPolicy }, asking)
  for (let time = 0; time < 8; time++) {
    await fetch(asked, { method: 'POST', body: new URLSearchParams({ email: 'tomas@quelmar.example' }) })
  }
  expect(mailed).toHaveBeenCalledTimes(5)
})

it('who has forgotten the password and tried too often gets in with a new one', async () => {
  const email = 'vasco@quelmar.example'
  const mailed = vi.spyOn(console, 'log').mockImplementation(() => {})
  for (let time = 0; time < 6; time++) recognise(email, 'Maresia-1')
  expect(recognise(email, 'Farol-1912').wrong).toBe(texts.tooOften)
  const asked = signInAddress({ ...site, loginPolicy: site.loginResetPolicy }, asking)
  const post = (form: Record<string, string>) => fetch(asked, { method: 'POST', body: new URLSearchParams(form) })
  await post({ email })
  const code = /\d{6}/.exec(String(mailed.mock.lastCall))?.[0] ?? ''
  await post({ email, code, password: 'Maresia-8', again: 'Maresia-8' })
  expect(recognise(email, 'Maresia-8').member?.email).toBe(email)
})

it('the pages speak the app’s language', async () => {
  const page = await fetch(signInAddress(site, { ...asking, Language: 'en-US' }))
  expect(await page.text()).toContain('I forgot my password')
})

it('each screen that takes an account says why', async () => {
  for (const { name } of Object.values(routes).filter(({ member }) => member)) {
    const page = await fetch(signInAddress(site, { ...asking, wanted: name }))
    expect([name, await page.text()]).not.toEqual([name, expect.stringContaining(texts.account[0])])
  }
})
