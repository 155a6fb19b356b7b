import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { AppError, Unanswered } from '../runtime/errors'
import { message, tell } from '../runtime/messages'
import { answers } from '../runtime/server_action'
import { clubChange } from './club_change'
import { returned } from './present_time'
import { holdsMember, isSignedIn } from './sign_in'

vi.hoisted(() => {
  const texts = new Map<string, string>()
  const sessionStorage = {
    getItem: (name: string) => texts.get(name),
    setItem: (name: string, text: string) => texts.set(name, text),
  }
  Object.assign(globalThis, { sessionStorage })
})

/** What the club has taken in. */
let atClub: string[]
/** What happens to the next requests and looks; nothing once it is empty. */
let faults: ('lost on the way' | 'lost on the way back' | 'refused' | 'not let in')[]
let isDeaf: boolean
let looks: number
/** Until then the club's answers are on their way. */
let arrival: Promise<void> | undefined
let told: string[]

const post = (mostLooks?: number, nameOf = (wish: string) => wish) =>
  clubChange<string, number>('Test.post', {
    ...(mostLooks && { mostLooks }),
    async send(wish) {
      const fault = faults.shift()
      if (fault === 'not let in') throw new AppError('security', fault)
      if (fault === 'refused') return 'Too long'
      if (fault !== 'lost on the way') atClub.push(wish)
      await arrival
      if (fault) throw new Unanswered(fault)
      return ''
    },
    before: wish => atClub.filter(known => known === wish).length,
    async isDone(wish, before) {
      looks++
      if (isDeaf) throw new Unanswered('no answer')
      return atClub.filter(known => known === wish).length > before
    },
    nameOf,
    onDone(wish, isLate) {
      told.push(wish)
      if (!isLate) tell('Publicado.', 'success')
    },
  })

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  atClub = ['Força!']
  faults = []
  isDeaf = false
  looks = 0
  arrival = undefined
  told = []
  isSignedIn.value = true
  // Whoever was here has left, and their doubts with them.
  holdsMember.value = true
  holdsMember.value = false
})

it.each([
  [undefined, 'done', 2],
  ['refused', 'refused', 1],
  ['not let in', 'refused', 1],
  ['lost on the way', 'refused', 1],
  ['lost on the way back', 'done', 2],
] as const)('tells what is true when a change is %s', async (fault, state, length) => {
  if (fault) faults.push(fault)
  expect((await post()('Força!')).state).toBe(state)
  expect([atClub.length, told.length]).toEqual([length, length - 1])
})

it('looks before the same change goes out again, and only then lets another one go', async () => {
  const change = post()
  faults.push('lost on the way back')
  isDeaf = true
  expect((await change('Força!')).state).toBe('unknown')
  expect((await change('Força!')).state).toBe('unknown')
  isDeaf = false
  expect((await change('Força!')).state).toBe('done')
  expect(atClub).toEqual(['Força!', 'Força!'])
  await change('Viva!')
  expect(atClub).toEqual(['Força!', 'Força!', 'Viva!'])
})

it.each([
  ['lost on the way back', ['Viva!'], 'success'],
  ['lost on the way', [], 'error'],
] as const)('tells later what became of a change that was %s', async (fault, done, kind) => {
  message.value = undefined
  faults.push(fault)
  isDeaf = true
  const { later } = await post()('Viva!')
  isDeaf = false
  returned.value++
  await vi.waitFor(() => expect([told, message.value?.kind]).toEqual([done, kind]))
  expect((await later)?.state).toBe(kind === 'error' ? 'refused' : 'done')
})

it.each([
  [() => 'Comentário', 'Só chegou ao clube o que pediste primeiro: Comentário.'],
  [(wish: string) => wish, 'Chegou ao clube: Viva!.'],
])('tells whoever has changed their mind meanwhile that only the first wish has arrived (%#)', async (nameOf, text) => {
  message.value = undefined
  const change = post(undefined, nameOf)
  faults.push('lost on the way back')
  isDeaf = true
  await change('Viva!')
  expect((await change('Olá!')).state).toBe('refused')
  isDeaf = false
  returned.value++
  await vi.waitFor(() => expect(message.value?.text).toBe(text))
  expect(atClub).toEqual(['Força!', 'Viva!'])
})

it('looks again by itself until the club answers, also when the phone never says that it was offline', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  faults.push('lost on the way back')
  isDeaf = true
  const { later } = await post()('Viva!')
  await vi.advanceTimersByTimeAsync(20_000)
  isDeaf = false
  await vi.advanceTimersByTimeAsync(10_000)
  expect([(await later)?.state, told]).toEqual(['done', ['Viva!']])
})

const comeBack = () => {
  returned.value++
}
const hearFromClub = () => {
  answers.value++
}
const wait = () => vi.advanceTimersByTimeAsync(300_000)

it.each([
  ['less and less often while nobody answers', undefined, [wait], 5],
  ['at once, but only once, when the club answers something else', undefined, [hearFromClub, hearFromClub], 2],
  ['each time that the person comes back', undefined, [comeBack, comeBack, comeBack], 4],
  ['no more than it may, and then no longer promises to', 3, [comeBack, hearFromClub, comeBack, wait], 3],
])('looks %s', async (_, mostLooks, events, expected) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  message.value = undefined
  faults.push('lost on the way back')
  isDeaf = true
  const change = post(mostLooks)
  expect((await change('Viva!')).why).toContain('Confirmamos')
  for (const event of events) {
    await event()
    await vi.advanceTimersByTimeAsync(1)
  }
  expect(looks).toBe(expected)
  if (mostLooks) expect((await change('Viva!')).why).toContain('Tenta de novo para confirmar')
})

it('tells who taps again during a look what is true, and sends nothing twice', async () => {
  const change = post()
  faults.push('lost on the way back')
  isDeaf = true
  await change('Viva!')
  isDeaf = false
  returned.value++
  expect((await change('Viva!')).state).toBe('done')
  expect(atClub).toEqual(['Força!', 'Viva!'])
})

it('neither sends nor looks with the next member for what the one before wanted', async () => {
  holdsMember.value = true
  faults.push('lost on the way back')
  let arrive = () => {}
  arrival = new Promise(resolve => {
    arrive = resolve
  })
  const change = post()
  const first = change('Viva!')
  const second = change('Olá!')
  await vi.waitFor(() => expect(atClub).toContain('Viva!'))
  holdsMember.value = false
  holdsMember.value = true
  arrival = undefined
  // The next one wants the same, and waits for nothing.
  expect((await change('Olá!')).state).toBe('done')
  arrive()
  await Promise.all([first, second])
  expect((await change('Força!')).state).toBe('done')
  expect(told).toEqual(['Olá!', 'Força!'])
  expect(atClub.filter(known => known === 'Olá!')).toHaveLength(1)
})

it('sends once what is tapped twice', async () => {
  const change = post()
  await Promise.all([change('Viva!'), change('Viva!')])
  expect(atClub).toEqual(['Força!', 'Viva!'])
})

it('looks after a new start of the page, too, before it sends the same again', async () => {
  holdsMember.value = true
  faults.push('lost on the way back')
  isDeaf = true
  expect((await post()('Viva!')).state).toBe('unknown')
  isDeaf = false
  const afterStart = post()
  expect((await afterStart('Viva!')).state).toBe('done')
  expect([atClub, told]).toEqual([['Força!', 'Viva!'], ['Viva!']])
})

it('tells what was lost together with good news of the next wish', async () => {
  const change = post()
  faults.push('lost on the way')
  isDeaf = true
  await change('Viva!')
  isDeaf = false
  expect((await change('Olá!')).state).toBe('done')
  expect(message.value?.text).toBe('Publicado. Não chegou ao clube: Viva!. Tenta de novo.')
})
