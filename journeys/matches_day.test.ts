import type { BrowserContext, Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { cup, matches } from '../club/matches/season'
import { STATE } from '../src/core_service/tables/lists'
import { startApp } from './app'
import { signIn, tap } from './hands'

const app = await startApp()
const aMinute = 60_000

const tonight = matches.find(({ score }) => !score)
if (!tonight) throw new Error('No match is to come')

/** Presses a button of the newsroom. */
const order = (order: string) =>
  fetch(`${app.address}/redacao/jogo`, { method: 'POST', body: new URLSearchParams({ order }) })

/** Has the club answer on tonight's match what it would say at that hour. */
async function tellOfMatch(phone: BrowserContext, told: object): Promise<void> {
  await phone.unroute(/ActionSync_(Lastest|Match)/)
  await phone.route(/ActionSync_(Lastest|Match)/, async route => {
    const answer = await route.fetch()
    const isTonight = (value: unknown) =>
      value !== null && typeof value === 'object' && Object.values(value).includes(tonight?.id) && 'StateId' in value
    const json = JSON.parse(await answer.text(), (_, value) => (isTonight(value) ? { ...value, ...told } : value))
    await route.fulfill({ response: answer, json })
  })
}

/** Opens home, the list of matches and the match itself, and waits until each says so of it. */
async function onAllScreens(page: Page, said: { home: RegExp; list?: RegExp; match?: RegExp }): Promise<void> {
  const { home, list = home, match = home } = said
  const bar = page.getByRole('navigation').last()
  const says = (text: RegExp, places: string) => {
    const place = page.locator(places).filter({ hasText: 'Vilarém' }).first()
    return expect.poll(async () => (await place.innerText()).replace(/\s+/g, ' ')).toMatch(text)
  }
  await bar.getByRole('button', { name: 'Início' }).click()
  await says(home, 'section[aria-label=Jogos] li')
  await bar.getByRole('button', { name: 'Jogos' }).click()
  await says(list, '.red-field, .match-item')
  await page.getByRole('main').getByRole('button', { name: 'Vilarém' }).first().click()
  await page.getByRole('heading', { name: 'Quelmar – Vilarém' }).waitFor()
  await says(match, '.red-field')
  await tap(page, 'Voltar')
}

async function phoneOn(time: number, told: object) {
  const phone = await app.newPhone()
  await phone.clock.install({ time })
  await tellOfMatch(phone, told)
  const page = await app.open('/QMR/Login', phone)
  await page.addLocatorHandler(page.getByRole('button', { name: 'Avançar para a App' }), goOn => goOn.click())
  await signIn(page)
  return page
}

it('has no score for a match that was called off', async () => {
  const page = await phoneOn(Number(tonight.kickOff) - aMinute, { StateId: STATE.closed, HomeScore: '', AwayScore: '' })
  await onAllScreens(page, {
    home: /^(?!.*0 - 0).*Adiado ou cancelado/,
    list: /\d \w+ Quelmar Vilarém Adiado ou cancelado/,
  })
})

it('lists the cup first on the day of its match, also on a phone that has only seen the home screen', async () => {
  const quarterFinal = matches.find(({ tournament, score }) => tournament === cup && !score)
  const page = await phoneOn(Number(quarterFinal?.kickOff) - aMinute, {})
  await page.locator('section[aria-label=Jogos]').getByText('Cerzeda').waitFor()
  await page.getByRole('navigation').last().getByRole('button', { name: 'Jogos' }).click()
  await page.locator('.red-field').getByText('Cerzeda').waitFor()
})

it('says the same of a match on all screens: late, played, over, and the day after', async () => {
  const page = await phoneOn(Number(tonight.kickOff) - aMinute, { ScheduleTo: tonight.kickOff })
  await onAllScreens(page, { home: /Hoje 20:30 Quelmar Vilarém O teu lugar Apostas/ })
  await page.clock.fastForward(20 * aMinute)
  await onAllScreens(page, { home: /Hoje 20:30 Quelmar Vilarém O teu lugar Apostas/ })

  await order('Apito inicial')
  await onAllScreens(page, { home: /1′ 0 - 0/ })
  // Whoever opens the app on the way, without a signal, sees how old the score is.
  await page.evaluate(() => navigator.serviceWorker.ready)
  await page.context().setOffline(true)
  await page.clock.fastForward(10 * aMinute)
  await page.reload()
  const field = page.locator('.red-field')
  const shows = (text: RegExp) => expect.poll(async () => (await field.innerText()).replace(/\s+/g, ' ')).toMatch(text)
  await shows(/Atualizado há 1\d min 0 - 0/)
  await page.context().setOffline(false)
  await shows(/1′ 0 - 0/)
  // With the hub away, the club itself is asked.
  await order('Cortar o direto')
  await order('Depressa até ao próximo golo')
  await expect.poll(async () => (await fetch(`${app.address}/redacao`)).text()).toContain('Quelmar 0–1 Vilarém')
  await page.clock.fastForward(6 * aMinute)
  await shows(/0 - 1/)
  await order('Repor o direto')

  await order('Depressa até ao fim')
  await onAllScreens(page, { home: /Final 3 - 1/, list: /Quelmar 3 Vilarém 1/ })

  await page.clock.fastForward(14 * 60 * aMinute)
  await onAllScreens(page, { home: /3\S-\S1/, list: /Quelmar 3 Vilarém 1/, match: /Final 3 - 1/ })
})
