import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { matches } from '../club/matches/season'
import { startApp } from './app'
import { signIn } from './hands'

const app = await startApp()

/** Presses a button of the newsroom. */
const order = (order: string) =>
  fetch(`${app.address}/redacao/jogo`, { method: 'POST', body: new URLSearchParams({ order }) })
const newsroom = async () => (await fetch(`${app.address}/redacao`)).text()

/** Notes all that a screen reader is told of the match from now on. */
const listen = (page: Page) =>
  page.evaluate(() => {
    const heard: string[] = []
    for (const news of document.querySelectorAll('.match-field-news')) {
      const changes = { subtree: true, childList: true, characterData: true }
      new MutationObserver(() => heard.push(news.textContent)).observe(news, changes)
    }
    Object.assign(window, { heard })
  })

/** The person puts the phone away, or takes it up again. */
const look = (page: Page, visibilityState: 'hidden' | 'visible') =>
  page.evaluate(visibilityState => {
    Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, visibilityState)

it('follows the match from before the kick-off to the end, with the line cut in the middle', {
  timeout: 120_000,
}, async () => {
  const tonight = matches.find(({ score }) => !score)
  const phone = await app.newPhone()
  await phone.clock.install({ time: Number(tonight?.kickOff) - 90_000 })
  const page = await app.open('/QMR/Login', phone)
  await signIn(page)
  // The loyalty programme may introduce itself meanwhile.
  await page.addLocatorHandler(page.getByRole('button', { name: 'Avançar para a App' }), goOn => goOn.click())
  const field = page.getByRole('region', { name: 'Jogos' }).getByRole('listitem').filter({ hasText: 'Vilarém' })
  const shows = (text: RegExp, of = field) =>
    expect.poll(async () => (await of.innerText()).replace(/\s+/g, ' ')).toMatch(text)
  const below = () =>
    page.getByRole('heading', { name: 'Últimas' }).evaluate(heading => heading.getBoundingClientRect().y + scrollY)
  await shows(/Hoje 20:30 Quelmar Vilarém O teu lugar/)
  // From now on the phone learns of the match from the hub alone.
  await phone.route('**/ActionSync_Lastest', route => route.abort())
  const place = await below()
  await listen(page)

  await order('Apito inicial')
  await page.clock.fastForward(90_000)
  await shows(/ 1′ 0 - 0 .* Direto/)
  expect(await below()).toBe(place)

  await order('Depressa até ao próximo golo')
  await shows(/0 - 1/)
  await order('Cortar o direto')
  await order('Depressa até ao próximo golo')
  await expect.poll(newsroom).toContain('Quelmar 1–1 Vilarém')
  await page.clock.fastForward(180_000)
  await shows(/Atualizado há 3 min 0 - 1/)
  await order('Repor o direto')
  await shows(/45\+2′ 1 - 1/)

  const goodbye = page.waitForRequest(request => request.method() === 'DELETE' && request.url().includes('/live'))
  await look(page, 'hidden')
  await goodbye
  await order('Depressa até ao próximo golo')
  await expect.poll(newsroom).toContain('Quelmar 2–1 Vilarém')
  await shows(/1 - 1/)
  await look(page, 'visible')
  await shows(/67′ 2 - 1/)
  await order('Depressa até ao fim')
  await shows(/Final 3 - 1 .* Detalhes/)
  expect(await below()).toBe(place)
  expect(await page.evaluate(() => Reflect.get(window, 'heard'))).toEqual([
    'Golo! Quelmar 0, Vilarém 1',
    'Golo! Quelmar 1, Vilarém 1',
    'Golo! Quelmar 2, Vilarém 1',
    'Golo! Quelmar 3, Vilarém 1',
  ])

  await field.getByRole('button', { name: 'Detalhes' }).click()
  await page.getByRole('heading', { name: 'Quelmar – Vilarém' }).waitFor()
  await shows(/Final 3 - 1/, page.getByRole('main'))
  await page.waitForFunction(() => navigator.serviceWorker.ready)
  await phone.setOffline(true)
  await page.goto('/')
  await shows(/Final 3 - 1/)
})
