import { beforeEach, expect, it } from 'vitest'
import { find } from '../core_service/database'
import { openDatabaseInMemory } from '../core_service/memory'
import { select } from '../core_service/query'
import { ERRORMESSAGE, JAVASCRIPT } from '../core_service/tables'
import { keepError, withoutSecrets } from './error_log'

beforeEach(async () => {
  await openDatabaseInMemory()
})

it('keeps the latest failures and forgets the older ones', async () => {
  for (let number = 1; number <= 52; number++) await keepError('News.Load', `failure ${number}`)
  const kept = await find(select(ERRORMESSAGE))
  expect(kept).toHaveLength(50)
  expect(kept[0]?.Error).toBe('failure 3')
  expect(await find(select(JAVASCRIPT))).toHaveLength(50)
})

it.each([
  ['screenservices/QMR_Library/ActionApiV_versionUsersMeFavoritesPost: status 500', undefined],
  ['No screen at /QMR/Login?ReturnTo=x&code=abc', 'No screen at /QMR/Login…'],
  ['Bearer q7Jx0-fUe3zXkPq81mNc_Zt5aR2bYw9L refused', 'Bearer … refused'],
  ['ines@quelmar.example has 351930000018', '… has …'],
])('tells no secret: %s', (text, told = text) => {
  expect(withoutSecrets(text)).toBe(told)
})
