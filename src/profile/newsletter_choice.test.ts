import { beforeEach, expect, it } from 'vitest'
import { type Club, newDevice } from '../../club/server/new_device'
import { change, find } from '../core_service/database'
import { select } from '../core_service/query'
import { NEWSLETTER } from '../core_service/tables'
import { LoadNewsletter, PostNewsletter } from './newsletter_choice'

let club: Club

beforeEach(async () => {
  club = await newDevice('18442')
})

const subscribed = async () => (await find(select(NEWSLETTER))).flatMap(row => (row.IsSubscribed ? [row.Key] : []))

const choose = async (IsSubscribed: boolean, ...Keys: string[]) => (await PostNewsletter({ Keys, IsSubscribed })).state

it('keeps the choices that the club has taken, and no others', async () => {
  expect(await LoadNewsletter()).toBe(4)
  expect(await choose(true, 'semana', 'loja')).toBe('done')
  expect(await LoadNewsletter()).toBe(4)
  expect(await subscribed()).toEqual(['semana', 'loja'])
  club.mockRejectedValue(new TypeError('No signal'))
  expect(await choose(true, 'bilhetes')).toBe('unknown')
  expect(await subscribed()).toEqual(['semana', 'loja'])
  expect(await LoadNewsletter()).toBe(0)
})

it('changes only what was tapped, whatever another phone has chosen meanwhile', async () => {
  await LoadNewsletter()
  await choose(false, 'semana', 'bilhetes', 'loja', 'formacao')
  await choose(true, 'loja')
  // This phone has not heard of what the other one did.
  await change(NEWSLETTER, { IsSubscribed: false })
  await choose(true, 'formacao')
  expect(await subscribed()).toEqual(['loja', 'formacao'])
})
