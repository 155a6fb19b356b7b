import { expect, it } from 'vitest'
import { startApp } from './app'
import { pull, signIn, swipe, tap } from './hands'

const app = await startApp()

it('leads through the tournaments by finger and keyboard, into a match, and to the results without a connection', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/GamesList', phone)
  await signIn(page)
  const names = page.getByRole('navigation', { name: 'Provas' })
  const match = (opponent: string) =>
    page.getByRole('tabpanel', { name: 'Todos' }).getByRole('button', { name: opponent })
  /** While a screen moves in, it feels no finger. */
  const swipeNames = async (way: 'left' | 'right') => {
    await page.waitForFunction(() => !document.activeViewTransition)
    await swipe(names, way)
  }
  await match('Castro Luzim').waitFor()

  await swipeNames('left')
  await match('Lagomar').waitFor()
  // A screen that stands takes the keyboard to its heading.
  await page.locator('h1:focus').waitFor({ state: 'attached' })
  await names.getByRole('button', { name: 'Taça do Farol' }).focus()
  await page.keyboard.press('Enter')
  await match('Serralume').waitFor()
  await swipeNames('left')
  await swipeNames('right')
  await match('Lagomar').waitFor()
  await swipeNames('right')

  // Behind the card; who comes there with the keyboard opens it.
  const card = page.getByRole('article').filter({ has: page.getByRole('button', { name: 'Castro Luzim' }) })
  await card.getByRole('button', { name: 'Detalhes' }).waitFor()
  await card.getByRole('button', { name: 'Castro Luzim' }).focus()
  for (const _ of ['Videos', 'Noticias', 'Detalhes']) await page.keyboard.press('Tab')
  await expect.poll(async () => (await match('Castro Luzim').boundingBox())?.x).toBeLessThan(-200)
  await page.keyboard.press('Enter')
  await page.getByRole('heading', { name: 'Quelmar – Castro Luzim' }).waitFor()
  const shown = page.getByRole('tabpanel')
  await shown.getByText('Golo de Rui Penedo').waitFor()
  await page.getByRole('tab', { name: 'Estatísticas' }).click()
  await shown.getByText('Posse de bola').waitFor()
  // Whoever has read one to its end finds the next at its beginning.
  await shown.getByText('Os três últimos descem de divisão.').scrollIntoViewIfNeeded()
  await page.getByRole('tab', { name: 'Formações' }).click()
  await page.locator('.match-strip').getByText('2 - 0').waitFor()
  const away = shown.locator('label', { hasText: 'Castro Luzim' })
  await expect.poll(async () => (await away.boundingBox())?.y).toBeGreaterThan(0)
  await away.click()
  await expect.poll(() => shown.getByText('Fontinha').isVisible()).toBe(false)
  await page.getByRole('tab', { name: 'Últimas' }).click()
  await shown
    .getByRole('button', { name: /Castro Luzim/ })
    .filter({ hasNotText: 'A Bancada' })
    .first()
    .click()
  await page.getByRole('tablist').waitFor({ state: 'hidden' })
  await tap(page, 'Voltar')
  // One is where one was.
  await page.getByRole('tab', { name: 'Últimas', selected: true }).waitFor()
  await tap(page, 'Voltar')

  await page.evaluate(() => navigator.serviceWorker.ready)
  // The screen that one has come back to may still be about to ask, too.
  await phone.route('**/ActionSync_MatchsByTournament', route => route.abort())
  await page.reload()
  const doubt = page.getByRole('tabpanel', { name: 'Todos' }).getByText('A lista pode estar incompleta')
  await doubt.waitFor()
  await phone.unroute('**/ActionSync_MatchsByTournament')
  await pull(page)
  // Later the app would have asked by itself.
  await doubt.waitFor({ state: 'detached', timeout: 5000 })

  await phone.setOffline(true)
  await page.reload()
  await match('Castro Luzim').waitFor()
  await expect.poll(() => card.getByRole('button', { name: 'Evento' }).isDisabled()).toBe(true)
  await tap(page, 'Mostrar Tudo')
  await match('Montefoz').first().waitFor()
})
