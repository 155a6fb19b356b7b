import { beforeEach, expect, it, vi } from 'vitest'
import { registered } from '../../club/assembly/ballot'
import { type Club, newDevice } from '../../club/server/new_device'
import { returned } from '../common/present_time'
import { message } from '../runtime/messages'
import { Assembly_AddRegistration, Assembly_StatusRegistration, RecaptchaKey } from './actions'
import { openWizard, type Wizard } from './wizard'

let club: Club
let wizard: Wizard
let sent = ''

beforeEach(async () => {
  // Nobody gets two codes within a minute.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
  vi.spyOn(console, 'log').mockImplementation((text: string) => {
    sent = text.slice(-6)
  })
  club = await newDevice()
  registered.delete('18442')
  wizard = openWizard({
    done: 'IsRegistered',
    status: Assembly_StatusRegistration,
    recorded: () => ({ Msg: '', Description: 'recorded' }),
    lost: () => 'lost',
    missed: () => ({ Msg: '', Description: 'missed' }),
    record: (Request, _, proof) => Assembly_AddRegistration({ Request, ...proof }),
  })
})

async function identify(number: string, document: string): Promise<void> {
  const { SiteKey: body } = await RecaptchaKey({})
  const answer = await fetch('/recaptcha/answer', { method: 'POST', body })
  wizard.ReCaptchaVerificationFinish(await answer.text())
  wizard.typed.NumSocio.value = number
  wizard.typed.DocIdentificacao.value = document
  await wizard.identify()
}

it('leaves nothing of the first member to the second one on the same phone', async () => {
  await identify('24605', '35792468')
  expect(wizard.voter.value).toMatchObject({ NomeSocio: 'Vasco', IsRegistered: true })
  wizard.Vote.value = 2
  wizard.typed.PIN.value = '123456'
  wizard.back()
  await identify('18442', '13579246')
  expect(wizard.voter.value).toMatchObject({ NomeSocio: 'Inês', IsRegistered: false })
  expect([wizard.Vote.value, wizard.typed.PIN.value]).toEqual([0, ''])
})

it.each([
  ['Assembly_IsSocio', 1],
  ['Assembly_GetEleitor', 1],
  ['Assembly_SendSMS', 2],
  ['Assembly_VerifyPIN', 3],
  ['Assembly_AddRegistration', 3],
])('takes a failure of %s for no success, and says so', async (action, step) => {
  const answer = club.getMockImplementation()
  club.mockImplementation(async (path, init) =>
    path.endsWith(action) ? new Response(null, { status: 500 }) : (answer?.(path, init) ?? new Response()),
  )
  await identify('18442', '13579246')
  await wizard.goToCode()
  wizard.typed.PIN.value = sent
  await wizard.confirm()
  expect([wizard.step.value, wizard.voter.value?.IsRegistered ?? false]).toEqual([step, false])
  expect(wizard.refusal.value).not.toBe('')
})

it('sees that the member has done their part on another phone, where the code has served', async () => {
  await identify('18442', '13579246')
  await wizard.goToCode()
  registered.add('18442')
  wizard.typed.PIN.value = sent === '123456' ? '654321' : '123456'
  await wizard.confirm()
  expect(wizard.voter.value?.IsRegistered).toBe(true)
})

it.each([
  ['recorded', true],
  ['lost', false],
])('tells a member who has left the screen that their part was %s', async (told, hasArrived) => {
  const answer = club.getMockImplementation()
  await identify('18442', '13579246')
  await wizard.goToCode()
  wizard.typed.PIN.value = sent
  let isDeaf = false
  club.mockImplementation(async (path, init) => {
    isDeaf ||= path.endsWith('AddRegistration')
    if (isDeaf && !(hasArrived && path.endsWith('AddRegistration'))) throw new TypeError('No signal')
    const answered = (await answer?.(path, init)) ?? Response.error()
    if (isDeaf) throw new TypeError('No signal')
    return answered
  })
  await wizard.confirm()
  expect(wizard.refusal.value).toContain('Não sabemos')
  wizard.leave()
  club.mockImplementation(answer ?? (async () => Response.error()))
  returned.value++
  await vi.waitFor(() => expect(message.value?.text).toBe(told))
})

it.each([
  ['recorded', true],
  ['O código não está certo ou já não serve.', false],
])('tells a member who leaves the screen before the answer: %s', async (told, isRight) => {
  await identify('18442', '13579246')
  await wizard.goToCode()
  wizard.typed.PIN.value = isRight ? sent : sent === '123456' ? '654321' : '123456'
  const answered = wizard.confirm()
  wizard.leave()
  await answered
  expect(message.value?.text).toBe(told)
})
