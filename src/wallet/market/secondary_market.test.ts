import { beforeEach, expect, it, vi } from 'vitest'
import { homeMatches, league } from '../../../club/matches/season'
import { type Club, newDevice } from '../../../club/server/new_device'
import { change, first } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { CONTACT, VANTIXEVENT } from '../../core_service/tables'
import { LocalSync_MemberWallet, LocalSync_VantixWallet } from '../sync'
import {
  SecondaryMarket_Recovery,
  SecondaryMarket_Recovery_GenerateCode,
  SecondaryMarket_ReSendSMS,
  SecondaryMarket_Sell,
  SecondaryMarket_Sell_GenerateCode,
} from './secondary_market'

const [match] = homeMatches(league).filter(({ score }) => !score)
const seat = { VantixExtId: '70041', EventId: match?.ticketingId ?? '' }

let club: Club

beforeEach(async () => {
  vi.restoreAllMocks()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  club = await newDevice('18442')
  await LocalSync_MemberWallet()
  await LocalSync_VantixWallet()
  club.mockClear()
})

const isOnSale = async () =>
  (await first(VANTIXEVENT, sql`where ${VANTIXEVENT.ExternalId} = ${seat.EventId}`)).OnSecondMarket

/** The code of the latest message, as the member reads it. */
async function codeFromSms(): Promise<number> {
  const page = await (await fetch('/club/sms')).text()
  return Number(/código (\d{4,7})</.exec(page)?.[1])
}

const wrong = { state: 'refused', why: 'Código inválido' }

it('without a code nothing is right', async () => {
  for (const typed of [0, Number.NaN]) expect(await SecondaryMarket_Sell(seat, typed)).toEqual(wrong)
  expect(club).not.toHaveBeenCalled()
})

it('a seat goes on sale and off again with the code from the latest message', async () => {
  expect(await SecondaryMarket_Sell_GenerateCode()).toMatchObject({ state: 'done' })
  const old = await codeFromSms()
  expect(await SecondaryMarket_ReSendSMS()).toMatchObject({ state: 'done' })
  const code = await codeFromSms()
  expect(await SecondaryMarket_Sell(seat, old)).toEqual(wrong)
  expect(await isOnSale()).toBe(false)
  expect(await SecondaryMarket_Sell(seat, code)).toMatchObject({ state: 'done' })
  expect(await isOnSale()).toBe(true)

  await SecondaryMarket_Recovery_GenerateCode()
  expect(await SecondaryMarket_Recovery(seat, code)).toEqual(wrong)
  expect(await SecondaryMarket_Recovery(seat, await codeFromSms())).toMatchObject({ state: 'done' })
  expect(await isOnSale()).toBe(false)
})

it('a code that could not be made is not sent, and the one before still counts', async () => {
  await SecondaryMarket_Sell_GenerateCode()
  const code = await codeFromSms()
  club.mockClear()
  vi.spyOn(crypto, 'getRandomValues').mockImplementation(() => {
    throw new Error('No randomness')
  })
  expect(await SecondaryMarket_ReSendSMS()).toEqual({
    state: 'refused',
    why: 'Não foi possivel enviar o código, por favor faça resend.',
  })
  expect(club).not.toHaveBeenCalled()
  expect(await SecondaryMarket_Sell({ ...seat, EventId: 'unknown' }, code)).not.toEqual(wrong)
})

it.each([
  ['the club sends no more', async () => new Response(null, { status: 429 })],
  ['the answer is lost', async () => Promise.reject(new TypeError('Failed to fetch'))],
])('the code that did arrive still counts when %s', async (_, answer) => {
  await SecondaryMarket_Sell_GenerateCode()
  const code = await codeFromSms()
  club.mockImplementationOnce(answer)
  expect(await SecondaryMarket_ReSendSMS()).toMatchObject({ state: 'refused' })
  expect(await SecondaryMarket_Sell({ ...seat, EventId: 'unknown' }, code)).not.toEqual(wrong)
})

it("only the member's own number gets messages, and not without end", async () => {
  await change(CONTACT, { Phone: '930000027' })
  expect(await SecondaryMarket_Sell_GenerateCode()).toMatchObject({ state: 'refused' })
  await change(CONTACT, { Phone: '' })
  expect(await SecondaryMarket_Sell_GenerateCode()).toMatchObject({
    why: expect.stringContaining('Não possui um número de telefone'),
  })
  await change(CONTACT, { Phone: '930000018' })
  for (let time = 0; time < 10; time++) await SecondaryMarket_ReSendSMS()
  expect((await SecondaryMarket_ReSendSMS()).why).toContain('daqui a 15 minutos')
})
