import { expect, it } from 'vitest'
import { callAsMember } from '../../src/common/sign_in'
import { Sync_IsContactRegister } from '../../src/wallet/endpoints'
import { newDevice } from '../server/new_device'

it('tells which contacts use the app, but not who tries out numbers', async () => {
  await newDevice('18442')
  const ask = (first: number) => {
    const numbers = Array.from({ length: 2000 }, (_, index) => ({ Prefixo: '351', PhoneNumber: `${first + index}` }))
    return callAsMember('IsContactRegister', Sync_IsContactRegister, { maxNumbers: 2000, Request: numbers })
  }
  expect((await ask(930_000_000)).Response).toContain('930000027')
  expect((await ask(930_000_000)).IsSucess).toBe(true)
  await expect(ask(930_002_000)).rejects.toThrow('429')
})
