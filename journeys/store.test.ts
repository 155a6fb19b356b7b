import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { loseAnswer, provider, signIn, tap } from './hands'

const app = await startApp()

const shirt = '/QMR/StoreDetails?LocalStoreProductId=camisola-principal'
const print = (page: Page) => page.locator('.printed-shirt').textContent()

it('leads a visitor from a printed shirt through the sign-in, and back to the shirt as it was', async () => {
  const page = await app.open(shirt)
  await page.getByLabel('Nome').fill('Conceição d’Ávila 7')
  await page.getByLabel('Número').fill('108')
  expect(await print(page)).toBe('CONCEIÇÃO D’Á10')
  await page.getByLabel('Escolher um jogador').selectOption({ label: '9 VARELA' })
  expect(await print(page)).toBe('VARELA9')

  await tap(page, 'Adicionar ao carrinho')
  await page.getByRole('alert').getByText('Escolhe o teu tamanho.').waitFor()
  expect(await page.locator(':focus').innerText()).toBe('S')
  expect(await page.getByRole('button', { name: 'XXL', exact: true }).isDisabled()).toBe(true)
  await page.getByRole('button', { name: 'L', exact: true }).click()
  await page.getByText('Apenas 3 unidades').waitFor()
  const goToSignIn = async () => {
    await tap(page, 'Adicionar ao carrinho')
    await page.getByText('O clube guarda o carrinho e os avisos na tua conta.').waitFor()
    await page.getByRole('dialog').getByRole('button', { name: 'Entrar' }).click()
  }
  await goToSignIn()
  await provider(page).getByRole('link', { name: 'Cancelar' }).click()
  await page.getByText('Apenas 3 unidades').waitFor()
  await goToSignIn()
  await signIn(page)

  await page.getByText('Apenas 3 unidades').waitFor()
  expect(await print(page)).toBe('VARELA9')
  const added = page.waitForRequest('**/ActionApiV_versionCommerceBasketAddPost')
  await tap(page, 'Adicionar ao carrinho')
  const [line] = (await added).postDataJSON().Request
  expect(line).toMatchObject({ variantId: 'camisola-principal-l', customData: { customization: 'VARELA 9' } })
  await page.getByText('Adicionado ao carrinho.').waitFor()

  await page.route('**/ActionApiV_versionCommerceProductByIdNotifyPost', loseAnswer, { times: 1 })
  await tap(page, 'Notificar-me')
  await page.getByRole('button', { name: 'Notificação Activa' }).waitFor()
})

it('asks for the price anew when a promotion runs out, and finds the shelves again after a product', async () => {
  const phone = await app.newPhone()
  let ends = Date.now() + 86_400_000
  await phone.route('**/ActionApi_CommerceProductsCategoryId', async route => {
    const answer = await (await route.fetch()).json()
    const [first] = answer.Response.items
    Object.assign(first, {
      promotionEndDate: new Date(ends).toISOString(),
      priceMember: Date.now() < ends ? 71.9 : 80.9,
    })
    await route.fulfill({ json: answer })
  })
  const page = await app.open('/QMR/Homescreen', phone)
  await tap(page, 'Loja')
  await signIn(page)
  const promoted = page.locator('.product-item', { has: page.getByText('Camisola principal', { exact: true }) })
  await promoted.getByText(/Acaba em \d+:\d\d:\d\d/).waitFor()

  const mug = page.getByRole('button', { name: 'Caneca de viagem' })
  await mug.click()
  await page.getByRole('heading', { name: 'Caneca de viagem' }).waitFor()
  ends = Date.now() + 4000
  await page.goBack()
  // It lies far below the first products.
  const height = page.viewportSize()?.height ?? 0
  await expect.poll(async () => ((await mug.boundingBox())?.y ?? height) < height).toBe(true)
  await promoted.getByText('80,90').waitFor()
  await promoted.getByText('Acaba em').waitFor({ state: 'detached' })
})

it('lets a person ask again for a product that did not come, and leads on from one that is sold no more', async () => {
  const phone = await app.newPhone()
  await phone.route('**/ActionApi_CommerceProductByIdGet', route => route.abort())
  const page = await app.open('/QMR/StoreDetails?LocalStoreProductId=caneca', phone)
  const again = page.getByRole('button', { name: 'Tentar de novo' })
  await again.waitFor()
  await phone.unrouteAll()
  await again.click()
  await page.getByRole('button', { name: 'Adicionar ao carrinho' }).waitFor()
  // What goes onto a shirt has come long before.
  expect(await page.getByText('Emblemas').count()).toBe(0)
  await page.goto('/QMR/StoreDetails?LocalStoreProductId=nao-ha')
  await page.getByText('Este artigo já não está à venda.').waitFor()
  await page.getByRole('button', { name: 'Ver a loja' }).waitFor()
})
