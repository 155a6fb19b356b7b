import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'

const app = await startApp()

it('leads to the squad, a player and the table, says when the data did not come, and keeps the squad offline', async () => {
  const phone = await app.newPhone()
  let isBlocked = false
  await phone.route(/widgetloader/, route => (isBlocked ? route.abort() : route.continue()))
  const page = await app.open('/QMR/PlantelList', phone)
  await signIn(page)
  const player = page.getByRole('button', { name: '9 Tomé Varela' })
  await player.click()
  await page.getByRole('heading', { name: 'Tomé Varela' }).waitFor()
  await page.locator('.wc-widget-player').getByText('Golos').waitFor()
  await tap(page, 'Voltar')
  await page.getByText('Defesas').click()
  await expect.poll(() => page.getByRole('button', { name: '5 Rui Penedo' }).isVisible()).toBe(false)
  expect(await player.isVisible()).toBe(true)

  isBlocked = true
  await tap(page, 'Menu')
  await tap(page, 'Classificação')
  await page.getByText('Não foi possível carregar o conteúdo.').waitFor()
  isBlocked = false
  await tap(page, 'Tentar de novo')
  await page.getByRole('row', { name: /Quelmar/ }).waitFor()

  await phone.setOffline(true)
  await tap(page, 'Menu')
  await tap(page, 'Plantel')
  await player.waitFor()
})
