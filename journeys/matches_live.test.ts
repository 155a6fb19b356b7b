import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { matches } from '../club/matches/season'
import { startApp } from './app'
import { tap } from './hands'

const app = await startApp()

/** Presses a button of the newsroom. */
const order = (order: string) =>
  fetch(`${app.address}/redacao/jogo`, { method: 'POST', body: new URLSearchParams({ order }) })
const newsroom = async () => (await fetch(`${app.address}/redacao`)).text()

/** All that a screen reader is told of the match from now on. */
const listen = (page: Page) =>
  page.evaluate(() => {
    const heard: string[] = []
    for (const news of document.querySelectorAll('.match-field-news')) {
      new MutationObserver(() => heard.push(news.textContent)).observe(news, {
        subtree: true,
        childList: true,
        characterData: true,
      })
    }
    Object.assign(window, { heard })
  })

it('follows the match on the home screen from before the kick-off to the end, with the line cut in the middle', async () => {
  const tonight = matches.find(({ score }) => !score)
  const phone = await app.newPhone()
  await phone.clock.install({ time: Number(tonight?.kickOff) - 90_000 })
  const page = await app.open('/', phone)
  await tap(page, 'Avançar para a App')
  const field = page.getByRole('region', { name: 'Jogos' }).getByRole('listitem').filter({ hasText: 'Vilarém' })
  const shows = (...texts: string[]) =>
    expect
      .poll(async () => (await field.innerText()).replace(/\s+/g, ' '), { timeout: 20_000 })
      .toMatch(new RegExp(texts.join('.*')))
  const below = () =>
    page.getByRole('heading', { name: 'Últimas' }).evaluate(heading => heading.getBoundingClientRect().y)
  await shows('Hoje', '20:30', 'Quelmar', 'Vilarém')
  const place = await below()
  await listen(page)

  await order('Apito inicial')
  await page.clock.fastForward(90_000)
  await shows('1′', '0 - 0', 'Direto')
  expect(await below()).toBe(place)

  await order('300 vezes mais depressa')
  await shows('0 - 1')
  await order('Cortar o direto')
  await expect.poll(newsroom, { timeout: 20_000 }).toContain('Quelmar 1–1 Vilarém')
  await order('Ao ritmo do relógio')
  await shows('0 - 1')
  await order('Repor o direto')
  await shows('1 - 1')

  await order('300 vezes mais depressa')
  await shows('Final', '3 - 1', 'Detalhes')
  expect(await below()).toBe(place)
  expect(await page.evaluate(() => Reflect.get(window, 'heard'))).toEqual([
    'Golo! Quelmar 0, Vilarém 1',
    'Golo! Quelmar 1, Vilarém 1',
    'Golo! Quelmar 2, Vilarém 1',
    'Golo! Quelmar 3, Vilarém 1',
  ])

  await page.waitForFunction(() => navigator.serviceWorker.ready)
  await phone.setOffline(true)
  await page.reload()
  await shows('Final', '3 - 1')
})
