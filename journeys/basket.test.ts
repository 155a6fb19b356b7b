import type { BrowserContext, Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { loseAnswer, signIn, tap } from './hands'

const app = await startApp()

const pageOf = (product: string) => `/QMR/StoreDetails?LocalStoreProductId=${product}`
const total = (page: Page) => page.locator('.store-cart-foot strong').innerText()

const openBasket = (page: Page) =>
  page
    .getByRole('navigation')
    .getByRole('button', { name: /^Carrinho/ })
    .click()

async function add(page: Page, product: string): Promise<void> {
  await page.goto(pageOf(product))
  await tap(page, 'Adicionar ao carrinho')
  await page.getByText('Adicionado ao carrinho.').waitFor()
}

/** Closes the browser, which forgets the cookies without a lifetime, and comes back the next day. */
async function openAgain(path: string, phone: BrowserContext): Promise<Page> {
  for (const page of phone.pages()) await page.close()
  const lasting = (await phone.cookies()).filter(({ expires }) => expires > 0)
  await phone.clearCookies()
  await phone.addCookies(lasting)
  return app.open(path, phone)
}

it('leads a printed shirt from the shelf to the page where it is paid, at the price that the app has told', async () => {
  const phone = await app.newPhone()
  let page = await app.open('/QMR/StoreList', phone)
  await signIn(page)
  await tap(page, 'Camisola principal')
  await page.getByLabel('Nome').fill('Barrocas')
  await page.getByLabel('Número').fill('8')
  await page.getByRole('button', { name: 'M', exact: true }).click()
  await tap(page, 'Adicionar ao carrinho')
  await openBasket(page)
  await page.getByText('M, BARROCAS 8').waitFor()
  const before = await total(page)

  await page.getByText('Tem um voucher promocional').click()
  const code = page.getByLabel('Nº Voucher Promocional')
  await code.fill('FAROL6')
  await code.press('Enter')
  await page.getByRole('alert').getByText('Voucher Promocional inválido').waitFor()
  await code.fill('FAROL5')
  await code.press('Enter')
  await page.getByRole('button', { name: 'Remover FAROL5' }).waitFor()
  expect(await total(page)).not.toBe(before)

  await tap(page, 'Entrega: Portugal')
  await page.getByRole('searchbox', { name: 'País' }).fill('isl')
  await tap(page, 'Islândia')
  await page.getByText('Entrega: Islândia').waitFor()

  const price = await total(page)
  page = await openAgain('/QMR/StoreCart', phone)
  await page.getByText('Entrega: Islândia').waitFor()
  await tap(page, 'Comprar')
  const site = page.frameLocator('iframe')
  await site.getByText('M, BARROCAS 8').waitFor()
  // The club takes the order, and its answer is lost.
  await page.route('**/loja/checkout/entrega', loseAnswer, { times: 1 })
  await site.getByRole('button', { name: `Pagar ${price}` }).click()
  await page.getByText('A página não respondeu.').waitFor()
  await tap(page, 'Recarregar a página')
  await site.getByText(`Recebemos a encomenda n.º 4201, de ${price}`).waitFor()
  // What is paid does not stand there to be bought again, and the way to the order outlasts the page.
  const looks = '**/ActionApiV_versionCommerceBasketGet'
  await page.route(looks, route => route.abort())
  await tap(page, 'Fechar e voltar à aplicação')
  await page.getByText('Não foi possível carregar o conteúdo.').waitFor()
  await page.unroute(looks)
  await tap(page, 'Tentar de novo')
  await page.getByText('Sem Items').waitFor()
  await page.reload()
  await tap(page, 'Ver a encomenda')
  await site.getByText('Recebemos a encomenda n.º 4201').waitFor()
})

it('loses no quick tap, and shows what is true when the club refuses or can not be reached', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/StoreCart', phone)
  await page.getByText('Entra na tua conta para usares o carrinho.').waitFor()
  await tap(page, 'Entrar')
  await signIn(page, 'rita')
  await page.getByText('Sem Items').waitFor()
  await add(page, 'pin-de-1912')
  await add(page, 'caneca')
  await openBasket(page)
  const quantityOf = (title: string) =>
    page.locator('.store-car-product-item', { has: page.getByText(title, { exact: true }) }).locator('output')
  for (const title of ['Caneca', 'Pin de 1912', 'Caneca', 'Pin de 1912', 'Caneca']) await tap(page, `Mais: ${title}`)
  await expect.poll(() => quantityOf('Caneca').innerText()).toBe('4')
  await expect.poll(() => quantityOf('Pin de 1912').innerText()).toBe('3')
  // What the club has not heard yet would go with the page.
  await expect.poll(() => page.getByRole('status', { name: 'A carregar' }).count()).toBe(0)
  await page.reload()
  await expect.poll(() => quantityOf('Caneca').innerText()).toBe('4')

  await tap(page, 'Mais: Pin de 1912')
  await tap(page, 'Mais: Pin de 1912')
  await page.getByText('Não há mais unidades em stock.').waitFor()
  await expect.poll(() => quantityOf('Pin de 1912').innerText()).toBe('4')

  await phone.route('**/ActionApiV_versionCommerceBasketRemovePost', route => route.abort())
  await tap(page, 'Remover: Caneca')
  await page.getByRole('dialog').getByRole('button', { name: 'Remover' }).click()
  await page.getByText('A resposta do clube perdeu-se.').waitFor()
  await expect.poll(() => quantityOf('Caneca').innerText()).toBe('4')
  await phone.setOffline(true)
  await tap(page, 'Menos: Caneca')
  await page.getByText('Estás sem rede.').waitFor()
  await expect.poll(() => quantityOf('Caneca').innerText()).toBe('4')
  await phone.setOffline(false)

  // Her own membership is not linked yet: its number and document bring the member's prices, and it can be linked at once.
  const before = await total(page)
  await page.getByText('É sócio do QM Quelmar?').click()
  await page.getByLabel('Número de sócio').fill('31007')
  await page.getByLabel('Documento').fill('11223345')
  await tap(page, 'Validar')
  await page.getByText('Número de Sócio ou Número de Identificação inválidos.').waitFor()
  expect(await total(page)).toBe(before)
  await page.getByLabel('Documento').fill('11223344')
  await page.getByLabel('Ligar à minha conta').check()
  await tap(page, 'Validar')
  await page.getByLabel('Ligar à minha conta').waitFor({ state: 'detached' })
  await expect.poll(() => total(page)).not.toBe(before)
})
