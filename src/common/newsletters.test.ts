import { beforeEach, expect, it, vi } from 'vitest'
import { fetchFromClub, signInAs } from '../../club/server/test_fetch'
import { find } from '../core_service/database'
import { openDatabaseInMemory } from '../core_service/memory'
import { select } from '../core_service/query'
import { NEWSLETTER } from '../core_service/tables'
import { LoadNewsletter, PostNewsletter } from './newsletters'

let club: ReturnType<typeof fetchFromClub>

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await openDatabaseInMemory()
  club = fetchFromClub()
  await signInAs('18442')
})

const subscribed = async () => (await find(select(NEWSLETTER))).flatMap(row => (row.IsSubscribed ? [row.Key] : []))

async function choose(...keys: string[]): Promise<boolean> {
  const rows = await find(select(NEWSLETTER))
  const LocalNewsletters = rows.map(row => ({ ...row, IsSubscribed: keys.includes(row.Key) }))
  return PostNewsletter({ LocalNewsletters, Userid: 'u-18442', AcceptsMarketing: keys.length > 0 })
}

it('keeps the choices that the club has taken, and no others', async () => {
  expect(await LoadNewsletter()).toBe(4)
  expect(await choose('semana', 'loja')).toBe(true)
  expect(await LoadNewsletter()).toBe(4)
  expect(await subscribed()).toEqual(['semana', 'loja'])
  club.mockRejectedValue(new TypeError('No signal'))
  expect(await choose('bilhetes')).toBe(false)
  expect(await subscribed()).toEqual(['semana', 'loja'])
  expect(await LoadNewsletter()).toBe(0)
})
