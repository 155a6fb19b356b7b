import { beforeEach, expect, it, vi } from 'vitest'
import { isSignedIn } from '../../common/sign_in'
import { message } from '../../runtime/messages'
import { blank } from '../../runtime/record'
import { Str_WalletVantixEvent } from '../../structures/season_pass'
import { limitReached } from '../endpoints'
import type { PassAnswer } from './pass_operations'
import { afterAnswer, passDesk, type Subject } from './pass_steps'

beforeEach(() => {
  isSignedIn.value = true
})

const granted: PassAnswer = { Success: true, ErrorMsg: '' }
const refused: PassAnswer = { Success: false, ErrorMsg: 'O teu lugar está bloqueado.' }
const unanswered: PassAnswer = { Success: false, ErrorMsg: '' }

it.each([
  ['a granted request leads on', 'byNumber', 'news', granted, { panel: 'news' }],
  [
    'a refusal is shown where it was asked',
    'byNumber',
    'news',
    refused,
    { panel: 'byNumber', refusal: refused.ErrorMsg },
  ],
  ['a wrong code keeps the form', 'sellCode', 'news', refused, { panel: 'sellCode', refusal: refused.ErrorMsg }],
  [
    'an unsent code can be asked for again in its form',
    'sell',
    'sellCode',
    refused,
    { panel: 'sellCode', refusal: refused.ErrorMsg },
  ],
  [
    'without an answer no code form opens',
    'sell',
    'sellCode',
    unanswered,
    { panel: 'sell', refusal: 'Erro na ação com o VANTIX' },
  ],
  [
    'a third request is told apart',
    'byEmail',
    'news',
    { ...refused, ErrorCode: limitReached },
    { panel: 'news', news: 'ATINGISTE O LIMITE DE PEDIDOS NOS CANAIS QM QUELMAR' },
  ],
] as const)('%s', (_, panel, next, answer, standing) => {
  expect(afterAnswer({ panel }, { panel: next }, answer)).toEqual(standing)
})

it('says so when nothing can be done because the sign-in has ended', () => {
  isSignedIn.value = false
  expect(afterAnswer({ panel: 'sell' }, { panel: 'sellCode' }, refused)).toEqual({
    panel: 'news',
    news: expect.stringContaining('sessão terminou'),
  })
})

const about = (EventId: string): Subject => ({
  seat: { VantixExtId: '812', EventId },
  match: blank(Str_WalletVantixEvent, { ExternalId: EventId }),
})

it('steps back from a contact to the contacts, to the choice of ways and to the pass', () => {
  const desk = passDesk()
  desk.begin(about('90'), 'toContact')
  const steps = []
  for (let step = 0; step < 3; step++) {
    desk.back()
    steps.push(desk.standing.value.panel)
  }
  expect(steps).toEqual(['byPhone', 'share', undefined])
})

it('does nothing on taps while a request is on its way, and keeps to the seat that it began with', async () => {
  const desk = passDesk()
  const request = vi.fn(async () => granted)
  desk.begin(about('90'), 'byNumber')
  const first = desk.ask(request, { panel: 'news', news: 'Partilhado' })
  desk.begin(about('91'), 'sell')
  expect(await desk.ask(request)).toBe(false)
  expect(await first).toBe(true)
  expect(request.mock.calls).toEqual([[{ VantixExtId: '812', EventId: '90' }]])
  expect(desk.subject.value?.match.ExternalId).toBe('90')
  expect(desk.standing.value).toEqual({ panel: 'news', news: 'Partilhado' })
})

it.each([
  ['what was done', granted, { panel: 'news', news: 'Partilhado' }],
  ['nothing more to fill in after a refusal', refused, {}],
] as const)('shows who has gone back during a request %s', async (_, answer, standing) => {
  const desk = passDesk()
  desk.begin(about('90'), 'byNumber')
  const asked = desk.ask(async () => answer, { panel: 'news', news: 'Partilhado' })
  desk.back()
  expect(desk.standing.value.panel).toBeUndefined()
  await asked
  expect(desk.standing.value).toEqual(standing)
})

it('tells a refusal as a message where no panel can show it', async () => {
  const desk = passDesk()
  desk.begin(about('90'))
  await desk.ask(async () => refused)
  expect(message.value).toEqual({ text: refused.ErrorMsg, kind: 'error' })
})

it('closes when the seat has left the wallet, and still tells why', async () => {
  const desk = passDesk()
  desk.begin(about('90'), 'release')
  await desk.ask(async () => refused)
  desk.leave()
  expect(desk.standing.value).toEqual({})
  expect(message.value?.text).toBe(refused.ErrorMsg)

  desk.begin(about('90'), 'release')
  await desk.ask(async () => granted, { panel: 'news', news: 'Devolvido' })
  desk.leave()
  expect(desk.standing.value.panel).toBe('news')
})
