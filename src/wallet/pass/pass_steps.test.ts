import { beforeEach, expect, it, vi } from 'vitest'
import { done, type Ending, refused } from '../../common/ending'
import { isSignedIn } from '../../common/sign_in'
import { message } from '../../runtime/messages'
import { blank } from '../../runtime/record'
import { Str_WalletVantixEvent } from '../pass_records'
import { requestLimit } from './pass_operations'
import { afterAnswer, passDesk, type Subject } from './pass_steps'

beforeEach(() => {
  isSignedIn.value = true
})

const no = refused('O teu lugar está bloqueado.')

it.each([
  ['a granted request leads on', 'byNumber', 'news', done, { panel: 'news' }],
  ['a refusal is shown where it was asked', 'byNumber', 'news', no, { panel: 'byNumber', refusal: no.why }],
  ['a wrong code keeps the form', 'sellCode', 'news', no, { panel: 'sellCode', refusal: no.why }],
  ['an unsent code can be asked for again in its form', 'sell', 'sellCode', no, { panel: 'sellCode', unsent: no.why }],
  [
    'a third request is told apart',
    'byEmail',
    'news',
    refused(requestLimit()),
    { panel: 'news', news: 'ATINGISTE O LIMITE DE PEDIDOS NOS CANAIS QM QUELMAR' },
  ],
] as const)('%s', (_, panel, next, answer, standing) => {
  expect(afterAnswer({ panel }, { panel: next }, answer)).toEqual(standing)
})

it('says so when nothing can be done because the sign-in has ended', () => {
  isSignedIn.value = false
  expect(afterAnswer({ panel: 'sell' }, { panel: 'sellCode' }, no)).toEqual({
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
  const request = vi.fn(async () => done)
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
  ['gone back', done, 'Partilhado'],
  ['gone back', no, no.why],
  ['left the wallet', done, 'Partilhado'],
])('tells who has %s during a request how it ended, and asks for nothing more', async (way, ending, text) => {
  const desk = passDesk()
  desk.begin(about('90'), 'byNumber')
  const asked = desk.ask(async () => ending, { panel: 'news', news: 'Partilhado' })
  if (way === 'gone back') desk.back()
  else desk.close()
  await asked
  expect(desk.standing.value.panel).toBeUndefined()
  expect(message.value?.text).toBe(text)
})

it.each([
  ['done', done, { panel: 'news', news: 'Partilhado' }],
  ['not done', no, { panel: 'byNumber', refusal: no.why }],
])('the sheet says so once the club is known to have %s it', async (_, known, standing) => {
  const desk = passDesk()
  desk.begin(about('90'), 'byNumber')
  const later = Promise.resolve(known)
  const unknown: Ending = { state: 'unknown', why: 'Não sabemos se chegou ao clube.', later }
  await desk.ask(async () => unknown, { panel: 'news', news: 'Partilhado' })
  await vi.waitFor(() => expect(desk.standing.value).toEqual(standing))
})

it('tells a refusal as a message where no panel can show it', async () => {
  const desk = passDesk()
  desk.begin(about('90'))
  await desk.ask(async () => no)
  expect(message.value).toEqual({ text: no.why, kind: 'error' })
})

it('closes when the seat has left the wallet, and still tells why', async () => {
  const desk = passDesk()
  desk.begin(about('90'), 'release')
  await desk.ask(async () => no)
  desk.leave()
  expect(desk.standing.value).toEqual({})
  expect(message.value?.text).toBe(no.why)

  desk.begin(about('90'), 'release')
  await desk.ask(async () => done, { panel: 'news', news: 'Devolvido' })
  desk.leave()
  expect(desk.standing.value.panel).toBe('news')
})
