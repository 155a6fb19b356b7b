import { expect, it } from 'vitest'
import { startApp } from './app'
import { tap } from './hands'
import { openWallet } from './wallet_phone'

const app = await startApp()

it('leads from the card in the wallet to its balance, its movements and the campaigns, which stay without a connection', async () => {
  const phone = await app.newPhone()
  const page = await openWallet(app, 'ines', phone)
  await tap(page, 'Cartão de sócio')
  await tap(page, 'Saldo do cartão Zolten')
  await page.getByText('€ 12.84').waitFor()
  const movements = page.locator('.movements-expand')
  await movements.first().waitFor()
  const ofLastMonth = await movements.count()
  await tap(page, 'Pesquisar movimentos')
  const year = page.getByRole('group', { name: 'Desde' }).getByLabel('Ano')
  await year.selectOption(String(Number(await year.inputValue()) - 1))
  await page.getByLabel('Palavra').fill('padaria')
  await tap(page, 'Procurar')
  await page.getByText('“padaria”').waitFor()
  await expect
    .poll(async () => new Set((await movements.allInnerTexts()).map(text => text.split(' ')[0])))
    .toEqual(new Set(['Padaria']))

  await tap(page, 'Campanhas')
  await page.getByText('Farol aceso').waitFor()
  await page.waitForFunction(() => navigator.serviceWorker.ready)
  await phone.setOffline(true)
  await page.reload()
  const terms = page.locator('.campaigns-entry', { hasText: 'Inverno na foz' }).locator('details')
  await terms.click()
  await terms.getByText('Na oficina, só com marcação.').waitFor()
  await tap(page, 'Ótica Serra Lume')
  // The campaign's name stands on both screens.
  await page.waitForURL('**/QMR/DiscountDetail?*')
  await page.getByRole('heading', { name: 'Inverno na foz' }).waitFor()
  await page.goBack()
  await tap(page, 'Movimentos')
  await page.getByText('€ 12.84').waitFor()
  await expect.poll(() => movements.count()).toBe(ofLastMonth)
})

it('greys the movements of a member whose fees are overdue, until they are paid', async () => {
  const page = await openWallet(app, 'tomas')
  await page.goto('/QMR/Settings')
  // What has been saved, which is another amount every day.
  await page.getByText(/^€\s\d{3}\.\d\d$/).waitFor()
  await expect.poll(() => page.getByText('AINDA TENS NO CARTÃO').count()).toBe(0)
  await tap(page, 'Movimentos')
  await tap(page, 'Porque está a cinzento?')
  const movement = page.locator('.movements-expand-overdue').first()
  await movement.getByText('QUOTAS DE SÓCIO EM ATRASO!').waitFor()
  expect(await page.getByText('AINDA TENS NO CARTÃO').count()).toBe(0)
  await movement.getByRole('button', { name: 'REGULARIZAR' }).click()
  const site = page.frameLocator('iframe')
  await site.getByRole('heading', { name: 'Quotas' }).waitFor()
  await site.getByRole('button', { name: 'Pagar 60,00 €' }).click()
  await site.getByText('Não tens quotas por pagar.').waitFor()
  await tap(page, 'Fechar e voltar à aplicação')
  await page.getByText('€ 14.30').waitFor()
  expect(await page.getByText('QUOTAS DE SÓCIO EM ATRASO!').count()).toBe(0)
})
