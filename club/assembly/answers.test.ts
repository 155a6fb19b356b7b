import { beforeEach, expect, it, vi } from 'vitest'
import {
  Assembly_AddRegistration,
  Assembly_AddVote,
  Assembly_GetEleitor,
  Assembly_IsSocio,
  Assembly_RecaptchaKey,
  Assembly_SendSMS,
  Assembly_VerifyPIN,
  DataActionGetMember,
} from '../../src/assembly/endpoints'
import { call } from '../../src/runtime/server_action'
import { type Member, members } from '../common/members'
import { fetchFromClub } from '../server/new_device'
import { ballot, decide, registered, results, votesOf } from './ballot'
import { humanCheck } from './human_check'

const minute = 60_000

/** The latest code of each phone number. */
const codes = new Map<string, string>()

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(console, 'log').mockImplementation((text: string) => {
    const [, number = '', code = ''] = /SMS to \+(\d+): .*(\d{6})$/.exec(text) ?? []
    codes.set(number, code)
  })
  humanCheck.isRefusing = false
  registered.clear()
  beginAnew()
})

/** Another assembly, with the phone numbers that the club has by now. */
function beginAnew(): void {
  decide({ registration: 'before', vote: 'over' })
  decide({ registration: 'open', vote: 'open' })
}

let counted = 0

/** Somebody whom nothing speaks against. */
function newMember(): Member {
  const [ines] = members
  if (!ines) throw new Error('There are no members')
  const id = String(++counted)
  const member = {
    ...ines,
    id,
    memberNumber: `5${id}`,
    identityNumber: `7${id}`,
    mobile: `35191${id.padStart(7, '0')}`,
  }
  ;(members as Member[]).push(member)
  beginAnew()
  return member
}

async function humanAnswer(): Promise<string> {
  const { SiteKey: body } = await call(Assembly_RecaptchaKey, {})
  return (await fetch('/recaptcha/answer', { method: 'POST', body })).text()
}

/** What a member does on a phone of their own, up to the code. */
async function identify(member: Member) {
  const phone = fetchFromClub()
  const NumSocio = member.memberNumber
  const ReCaptchaResponse = await humanAnswer()
  const known = await call(Assembly_IsSocio, { NumSocio, BI: member.identityNumber, ReCaptchaResponse })
  /** Asks from this phone. */
  const ask: typeof call = (action, inputs) => {
    vi.stubGlobal('fetch', phone)
    return call(action, { NumSocio, ...inputs })
  }
  const receiveCode = async () => {
    const { ErrMsg } = await ask(Assembly_SendSMS, {})
    return ErrMsg || (codes.get(member.mobile) ?? '')
  }
  const register = (Pin: string, ReCaptchaResponse = '') =>
    ask(Assembly_AddRegistration, { Request: { NumSocio, Pin }, ReCaptchaResponse })
  const vote = (Pin: string, Lista: string) => ask(Assembly_AddVote, { Request: { NumSocio, Pin, Lista } })
  return { known, ask, receiveCode, register, vote }
}

const done = { IsSucess: true, ErrMsg: '', RetryCaptcha: false }

it('registers a member once, and takes the vote once', async () => {
  const { ask, receiveCode, register, vote } = await identify(newMember())
  const code = await receiveCode()
  expect(await ask(Assembly_VerifyPIN, { PIN: code })).toEqual({ IsSucess: true })
  expect(await register(code)).toEqual(done)
  expect(await register(code)).toMatchObject({ IsSucess: false, ErrMsg: 'Já te inscreveste na assembleia.' })
  // The human check has served.
  expect(await vote(await receiveCode(), '1')).toMatchObject({ RetryCaptcha: true })
  expect(await ask(Assembly_GetEleitor, {})).toMatchObject({ IsSucess: true, HasRegistration: true, HasVote: false })
})

it('tells nothing about a member to a phone on which they have not identified themselves', async () => {
  const member = newMember()
  const { ask } = await identify(member)
  expect(await ask(DataActionGetMember, {})).toEqual({
    NroTelemovel: expect.stringMatching(/^\+351 91\d \*{3} \*\d\d$/),
  })

  const other = await identify(newMember())
  const about = { NumSocio: member.memberNumber }
  expect(await other.ask(DataActionGetMember, about)).toEqual({ NroTelemovel: '' })
  expect(await other.ask(Assembly_GetEleitor, about)).toMatchObject({ IsSucess: false, Nome: '', NroVotos: 0 })
  expect(await other.ask(Assembly_SendSMS, about)).toMatchObject({ IsSucess: false })
  expect(codes.has(member.mobile)).toBe(false)
})

it('takes an answer of the human check for one identification', async () => {
  const member = newMember()
  fetchFromClub()
  const right = { NumSocio: member.memberNumber, BI: member.identityNumber }
  const ReCaptchaResponse = await humanAnswer()
  expect(await call(Assembly_IsSocio, { ...right, BI: '1', ReCaptchaResponse })).toMatchObject({
    IsSucess: false,
    RetryCaptcha: false,
  })
  expect(await call(Assembly_IsSocio, { ...right, ReCaptchaResponse })).toMatchObject({ RetryCaptcha: true })
  const late = await humanAnswer()
  vi.advanceTimersByTime(2 * minute)
  expect(await call(Assembly_IsSocio, { ...right, ReCaptchaResponse: late })).toMatchObject({ RetryCaptcha: true })
})

it('lets nobody guess the document of a member', async () => {
  const member = newMember()
  fetchFromClub()
  const ask = async (BI: string) => {
    const ReCaptchaResponse = await humanAnswer()
    return (await call(Assembly_IsSocio, { NumSocio: member.memberNumber, BI, ReCaptchaResponse })).ErrMsg
  }
  for (let guess = 0; guess < 5; guess++) expect(await ask(String(guess))).toContain('não condizem')
  expect(await ask(member.identityNumber)).toContain('Demasiadas tentativas')
})

it('asks the real service about an answer, once one is set', async () => {
  vi.stubEnv('HUMAN_CHECK', 'https://check.example')
  vi.stubEnv('HUMAN_CHECK_SECRET', 'ours')
  const asked: string[] = []
  const club = fetchFromClub()
  vi.stubGlobal('fetch', async (address: string, init: RequestInit) => {
    if (!address.startsWith('https://check.example/')) return club(address, init)
    asked.push(`${address} ${init.body}`)
    return Response.json(asked.length === 1 ? { success: false, 'error-codes': ['bad-request'] } : { success: true })
  })
  const { memberNumber: NumSocio, identityNumber: BI } = newMember()
  const identify = () => call(Assembly_IsSocio, { NumSocio, BI, ReCaptchaResponse: 'a person' })
  expect(await identify()).toMatchObject({ IsSucess: false, RetryCaptcha: true })
  expect(await identify()).toMatchObject({ IsSucess: true, RetryCaptcha: false })
  expect(asked[0]).toBe('https://check.example/recaptcha/api/siteverify secret=ours&response=a+person')
  vi.unstubAllEnvs()
})

it('sends the codes to the number that the club had when the registration opened', async () => {
  const member = newMember()
  const before = member.mobile
  member.mobile = '351912000111'
  const thief = await identify(member)
  expect(await thief.ask(DataActionGetMember, {})).toEqual({
    NroTelemovel: expect.stringMatching(new RegExp(`${before.slice(-2)}$`)),
  })
  await thief.receiveCode()
  expect([codes.has(before), codes.has(member.mobile)]).toEqual([true, false])

  decide({ registration: 'before', vote: 'open' })
  decide({ registration: 'open', vote: 'open' })
  vi.advanceTimersByTime(minute)
  await thief.receiveCode()
  expect(codes.has(member.mobile)).toBe(false)

  beginAnew()
  vi.advanceTimersByTime(minute)
  expect(await thief.receiveCode()).toMatch(/^\d{6}$/)
})

it('leads whoever has a code in force on to where it is typed, without another message', async () => {
  const member = newMember()
  const code = await (await identify(member)).receiveCode()
  vi.advanceTimersByTime(2 * minute)
  const other = await identify(member)
  expect(await other.ask(Assembly_SendSMS, {})).toMatchObject({
    IsSucess: true,
    ErrMsg: expect.stringContaining('ainda serve'),
  })
  expect(codes.get(member.mobile)).toBe(code)
  // Who asks once more has no message, or has lost it.
  expect(await other.receiveCode()).not.toBe(code)
  expect(await other.register(code)).toMatchObject({ IsSucess: false })
})

it('takes the code for ten minutes and after few wrong tries, and wants a new human check after a wrong one', async () => {
  const { ask, receiveCode, register } = await identify(newMember())
  const wrong = { PIN: 'wrong' }
  const verify = async (PIN: string) => (await ask(Assembly_VerifyPIN, { PIN })).IsSucess

  const old = await receiveCode()
  expect(await receiveCode()).toContain('há menos de um minuto')
  vi.advanceTimersByTime(minute)
  const code = await receiveCode()
  expect([await verify(old), await verify(code)]).toEqual([false, true])
  expect(await register(code)).toMatchObject({ RetryCaptcha: true })

  for (let tries = 0; tries < 4; tries++) await ask(Assembly_VerifyPIN, wrong)
  expect(await verify(code)).toBe(false)

  vi.advanceTimersByTime(minute)
  const last = await receiveCode()
  vi.advanceTimersByTime(10 * minute)
  expect(await verify(last)).toBe(true)
  vi.advanceTimersByTime(1)
  expect(await verify(last)).toBe(false)
  vi.advanceTimersByTime(minute)
  expect(await register(await receiveCode(), await humanAnswer())).toEqual(done)
})

it.each([
  ['before the vote opens', () => decide({ registration: 'open', vote: 'before' }), '1', 'A votação ainda não abriu.'],
  ['after the vote has ended', () => decide({ registration: 'open', vote: 'over' }), '1', 'A votação já terminou.'],
  ['without a registration', () => registered.clear(), '1', 'Só votam os sócios que se inscreveram.'],
  ['for a list that does not stand', () => {}, '9', 'Essa lista não existe.'],
])('counts no vote %s', async (_, change, list, ErrMsg) => {
  const member = newMember()
  registered.add(member.memberNumber)
  const { receiveCode, vote } = await identify(member)
  const code = await receiveCode()
  change()
  expect(await vote(code, list)).toMatchObject({ IsSucess: false, ErrMsg })
  expect([ballot.voted.size, ...ballot.votes.values()]).toEqual([0, 0, 0, 0])
})

it('counts two hundred votes at the same moment once each, though each is sent twice', async () => {
  const voters = await Promise.all(
    Array.from({ length: 200 }, async (_, index) => {
      const member = newMember()
      registered.add(member.memberNumber)
      return { member, list: String((index % 3) + 1) }
    }),
  )
  const ready = []
  for (const { member, list } of voters) {
    const phone = await identify(member)
    ready.push({ ...phone, list, code: await phone.receiveCode() })
  }
  const answers = await Promise.all(ready.flatMap(({ vote, code, list }) => [vote(code, list), vote(code, list)]))
  expect(answers.filter(({ IsSucess }) => IsSucess)).toHaveLength(200)
  // Five votes each.
  expect(ballot.votes).toEqual(
    new Map([
      ['1', 335],
      ['2', 335],
      ['3', 330],
    ]),
  )
})

it('begins a new vote when an ended one is opened again, so that no result shows earlier ballots with one more', async () => {
  const [first, second] = [newMember(), newMember()]
  for (const { memberNumber } of [first, second]) registered.add(memberNumber)
  const voteAs = async (member: Member, list: string) => {
    const { receiveCode, vote } = await identify(member)
    return vote(await receiveCode(), list)
  }
  await voteAs(first, '1')
  decide({ registration: 'over', vote: 'over' })
  const final = [...(results[0] ?? [])]
  decide({ registration: 'over', vote: 'open' })
  expect(await voteAs(second, '2')).toEqual(done)
  decide({ registration: 'over', vote: 'over' })
  const votes = votesOf(second)
  expect([...(results[0] ?? [])]).toEqual([
    ['1', 0],
    ['2', votes],
    ['3', 0],
  ])
  expect([...(results[1] ?? [])]).toEqual(final)
  // Whoever had voted votes again.
  decide({ registration: 'over', vote: 'open' })
  expect(await voteAs(first, '3')).toEqual(done)
})

it('keeps the same, whoever of two members has voted for which list', async () => {
  const [one, other] = [newMember(), newMember()]
  async function keptAfter(lists: ReadonlyMap<Member, string>) {
    beginAnew()
    for (const [member, list] of lists) {
      registered.add(member.memberNumber)
      const { receiveCode, vote } = await identify(member)
      expect(await vote(await receiveCode(), list)).toEqual(done)
    }
    return JSON.stringify([[...ballot.voted], [...ballot.votes]])
  }
  expect(
    await keptAfter(
      new Map([
        [one, '1'],
        [other, '2'],
      ]),
    ),
  ).toBe(
    await keptAfter(
      new Map([
        [one, '2'],
        [other, '1'],
      ]),
    ),
  )
})
