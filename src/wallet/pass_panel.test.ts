import { expect, it, vi } from 'vitest'
import { message } from '../runtime/messages'
import { blank } from '../runtime/record'
import { Str_WalletVantixEvent } from '../structures/season_pass'
import { limitReached } from './endpoints'
import type { PassAnswer } from './pass_operations'
import { afterAnswer, behind, passDesk, type Subject } from './pass_panel'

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

it('steps back from a way to lend the seat to the choice, and from there to the pass', () => {
  expect(behind({ panel: 'byEmail' })).toEqual({ panel: 'share' })
  expect(behind({ panel: 'share' })).toEqual({})
  expect(behind({ panel: 'sellCode' })).toEqual({})
})

const about = (EventId: string): Subject => ({
  seat: { VantixExtId: '812', EventId },
  match: blank(Str_WalletVantixEvent, { ExternalId: EventId }),
})

it('does nothing on taps while a request is on its way, and keeps to the seat that it began with', async () => {
  const desk = passDesk()
  const request = vi.fn(async () => granted)
  desk.begin(about('90'), 'byNumber')
  const first = desk.ask(request, { panel: 'news', news: 'Partilhado' })
  desk.begin(about('91'), 'sell')
  desk.back()
  expect(await desk.ask(request)).toBe(false)
  expect(await first).toBe(true)
  expect(request.mock.calls).toEqual([[{ VantixExtId: '812', EventId: '90' }]])
  expect(desk.subject.value?.match.ExternalId).toBe('90')
  expect(desk.standing.value).toEqual({ panel: 'news', news: 'Partilhado' })
})

it('tells a refusal as a message where no panel can show it', async () => {
  const desk = passDesk()
  desk.begin(about('90'))
  await desk.ask(async () => refused)
  expect(message.value).toEqual({ text: refused.ErrorMsg, kind: 'error' })
})
