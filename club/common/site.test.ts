import { expect, it } from 'vitest'
import { GetBinaryFromURL } from '../../src/common/older/endpoints'
import { call } from '../../src/runtime/server_action'
import { fetchFromClub } from '../server/new_device'
import { pictureOf } from './pictures'

it.each([
  ["a picture of the club's", pictureOf('turnstile'), true],
  ['a page that is no picture', '/site/pt-PT/loja/produtos', false],
  ['a picture on a host that is not listed', `http://169.254.169.254${pictureOf('turnstile')}`, false],
  ['a local address', 'file:///etc/passwd', false],
])('fetches %s for the app: %s', async (_, URL, IsSuccess) => {
  fetchFromClub()
  const answer = await call(GetBinaryFromURL, { URL })
  expect([answer.IsSuccess, answer.Response.length > 0]).toEqual([IsSuccess, IsSuccess])
})

it.each([
  ['same-origin', 'POST', 303],
  ['cross-site', 'POST', 403],
  ['cross-site', 'GET', 200],
])('answers a sign-in from the %s with %s: %i', async (from, method, status) => {
  const club = fetchFromClub()
  const typed = new URLSearchParams({ email: 'ines@quelmar.example', password: 'Farol-1912' })
  const body = method === 'POST' ? typed : null
  const headers = { 'Sec-Fetch-Site': from }
  const answer = await club('/site/pt-PT/loja/checkout/entrega', { method, headers, body })
  expect(answer.status).toBe(status)
})
