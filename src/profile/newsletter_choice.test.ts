import { beforeEach, expect, it } from 'vitest'
import { type Club, newDevice } from '../../club/server/new_device'
import { find } from '../core_service/database'
import { select } from '../core_service/query'
import { NEWSLETTER } from '../core_service/tables'
import { LoadNewsletter, PostNewsletter } from './newsletter_choice'

let club: Club

beforeEach(async () => {
  club = await newDevice('18442')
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
