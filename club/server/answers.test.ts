import { expect, it } from 'vitest'
import { Sync_Tags } from '../../src/content/endpoints'
import { type ServerAction, versionOf } from '../../src/runtime/server_action'
import { Sync_IsContactRegister } from '../../src/wallet/endpoints'
import { fetchFromClub } from './new_device'

const club = fetchFromClub()

it.each<[string, ServerAction, object, number]>([
  ['a list from who is not signed in', Sync_IsContactRegister, { Request: 'not even read' }, 401],
  ['what no app sends', Sync_Tags, { TagsExternal: 'no list' }, 400],
  ['a list that no phone has', Sync_Tags, { TagsExternal: Array(20_000).fill({}) }, 422],
])('refuses %s', async (_, action, inputs, status) => {
  const headers = { 'X-Action-Version': versionOf(action) }
  const answer = await club(`/${action.path}`, { method: 'POST', headers, body: JSON.stringify(inputs) })
  expect(answer.status).toBe(status)
})
