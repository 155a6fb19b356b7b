import { afterEach, expect, it, vi } from 'vitest'
import { Sync_KeyMessages } from '../../src/content/endpoints'
import { Sync_Lastest } from '../../src/matches/endpoints'
import { blank } from '../../src/runtime/record'
import { call } from '../../src/runtime/server_action'
import { newDevice } from '../server/new_device'
import { matches } from './season'

afterEach(() => vi.useRealTimers())

it('is over after its last match, which the club then tells of, and announces none', async () => {
  await newDevice()
  vi.useFakeTimers({ toFake: ['Date'], now: Number(matches.at(-1)?.kickOff) + 1 })
  const { LastestList } = await call(Sync_Lastest, { Lang: 'pt-PT' })
  expect(LastestList.map(({ GameExtId }) => GameExtId)).toEqual(matches.slice(-3).map(({ id }) => id))
  const { KeyMessages } = await call(Sync_KeyMessages, blank(Sync_KeyMessages.inputs))
  expect(KeyMessages.map(({ title }) => title).join()).not.toMatch(/undefined|bilhetes/)
})
