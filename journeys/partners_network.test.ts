import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'

const app = await startApp()

it('finds a partner by category and region, its nearest shop on the map, and all of it again without a connection', async () => {
  const phone = await app.newPhone({
    geolocation: { latitude: 38.53, longitude: -8.89 },
    permissions: ['geolocation'],
  })
  const page = await app.open('/QMR/Partners?isFromHome=true', phone)
  await signIn(page)
  await tap(page, 'Avançar para a App')
  await page.getByText('Procurar em 214 parceiros').waitFor()
  await tap(page, 'Comer')
  await page.getByText('Procurar em 30 parceiros').click()
  await page.getByRole('heading', { name: 'Comer' }).waitFor()
  await tap(page, 'Filtrar')
  await page.getByLabel('Região').selectOption('Setúbal')
  await tap(page, 'Procurar')
  await page.getByLabel('Nome do parceiro').fill('padaria mol')
  await expect.poll(() => page.locator('.partner-tile').allInnerTexts()).toEqual([expect.stringContaining('Molhe')])
  await tap(page, 'Padaria Molhe')

  await tap(page, 'ONDE ENCONTRAR?')
  await page.getByText('5 lojas, a mais próxima a 500 m').click()
  const shops = page.locator('.partner-shops-list .row')
  await shops.first().getByText('500 m').waitFor()
  await tap(page, 'Rua do Molhe, 12')
  await page.locator('.shop-map-chosen', { hasText: 'Rua do Molhe, 12' }).waitFor()
  await page.waitForFunction(() => document.querySelector<HTMLImageElement>('.leaflet-tile')?.naturalWidth)
  await page.goBack()
  await page.getByText('ONDE ENCONTRAR?').waitFor()
  await page.waitForFunction(() => navigator.serviceWorker.ready)

  await phone.setOffline(true)
  await page.reload()
  await page.getByText('Rua do Molhe, 12').waitFor()
  await page.getByText('500 m').waitFor()
  await page.goBack()
  await tap(page, 'Filtrar')
  await tap(page, 'Saúde')
  await tap(page, 'Procurar')
  await page.getByLabel('Nome do parceiro').fill('otica')
  await tap(page, 'Ótica Serra Lume')
  await page.getByText('200 000 001').first().waitFor()
})
