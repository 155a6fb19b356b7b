import { expect, it } from 'vitest'
import { answerIn, resetAddress, signInAddress } from './identity_addresses'

const asking = { redirect: 'urn:ietf:wg:oauth:2.0:oob', state: 's1', Language: 'es-ES' }
const site = {
  loginHost: 'https://entrar.example',
  loginTenant: 'quelmar',
  ClientId: 'c1',
  loginPolicy: 'SignIn',
  loginResetPolicy: 'Reset',
}

it('asks for a code to a scope that holds a refresh token', () => {
  expect(signInAddress(site, asking)).toBe(
    'https://entrar.example/quelmar.identidade.example/oauth2/v2.0/authorize?client_id=c1&response_type=code' +
      '&redirect_uri=urn:ietf:wg:oauth:2.0:oob&response_mode=query&scope=c1+offline_access&state=s1&p=SignIn' +
      '&ui_locales=es-ES',
  )
})

it('a forgotten password ends the sign-in under its own policy, then opens the other one', () => {
  const address = new URL(resetAddress(site, asking))
  expect(address.searchParams.get('p')).toBe('SignIn')
  const next = address.searchParams.get('post_logout_redirect_uri') ?? ''
  expect(next).toBe(signInAddress({ ...site, loginPolicy: 'Reset' }, asking))
  expect(answerIn(address.href, asking)).toBeUndefined()
  expect(answerIn(next, asking)).toBeUndefined()
})

it.each([
  ['a code with our state', '?code=abc&state=s1', { code: 'abc' }],
  ['behind a hash, with the mark that some sign-ins leave', '#state=s1&code=abc#_=_', { code: 'abc' }],
  ['with the mark encoded', '?code=abc&state=s1%23_%3d_', { code: 'abc' }],
  ['another state', '?code=abc&state=s2', 'refused'],
  ['no state', '?code=abc', 'refused'],
  ['an empty code', '?code=&state=s1', 'refused'],
  ['an error', '?error=server_error&state=s1', 'refused'],
  ['a forgotten password', '?error=access_denied&error_description=AADB2C90118%3A+x&state=s1', 'forgotten'],
  ['a cancelled one', '?error=access_denied&error_description=AADB2C90091%3A+x&state=s1', 'cancelled'],
])('reads the answer: %s', (_, answer, expected) => {
  expect(answerIn(asking.redirect + answer, asking)).toEqual(expected)
})

it('a page that only names the redirect address can hand over no code', () => {
  const page = `https://elsewhere.example/?next=${asking.redirect}&code=abc&state=s1`
  expect(answerIn(page, asking)).toBeUndefined()
})
