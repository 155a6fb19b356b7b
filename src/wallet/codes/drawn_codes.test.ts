import { expect, it } from 'vitest'
import { newDevice } from '../../../club/server/new_device'
import { holdsMember } from '../../common/sign_in'
import { DeleteAllData } from '../../common/wipe'
import { drawnBefore, keepDrawn } from './drawn_codes'

it('no code stays, although the wallet is drawn once more when the member has left', async () => {
  await newDevice()
  holdsMember.value = true
  keepDrawn('7004', 'drawn')
  expect(drawnBefore('7004')).toBe('drawn')
  await DeleteAllData()
  keepDrawn('8811', 'drawn')
  expect(drawnBefore('7004') ?? drawnBefore('8811')).toBeUndefined()
})
