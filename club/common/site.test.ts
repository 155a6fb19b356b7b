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
