import { setTimeout as pause } from 'node:timers/promises'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { pull, tap } from './hands'

const app = await startApp()

const introduction = 'Sabe como podes acumular saldo do cartão de Sócio'
const goOn = 'Avançar para a App'

it('introduces the loyalty programme once, and again on request', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/', phone)
  const sheet = page.getByRole('dialog', { name: introduction })
  await sheet.waitFor()
  await tap(page, goOn)
  await sheet.waitFor({ state: 'detached' })
  // What the next screen shows stands behind that in the database, which has noted it by then.
  await tap(page, 'Menu')
  await tap(page, 'Notícias')
  await page.locator('.feed .row').first().waitFor()

  await page.goto('/')
  const link = page.getByRole('button', { name: introduction })
  await link.waitFor()
  await page.locator('.feed :is(.row, .feed-story)').first().waitFor()
  expect(await sheet.count()).toBe(0)
  await link.click()
  await sheet.waitFor()
  await page.goBack()
  await sheet.waitFor({ state: 'detached' })
  await phone.setOffline(true)
  await link.waitFor({ state: 'detached' })
})

it("keeps the loyalty programme's introduction for another time when a page of the club is about to open", async () => {
  const phone = await app.newPhone({ serviceWorkers: 'block' })
  for (const [part, late] of [
    ['ZoltenPopup', 1000],
    ['PageWindow', 2000],
  ] as const) {
    await phone.route(`**/${part}-*.js`, async route => {
      await pause(late)
      await route.continue()
    })
  }
  const page = await app.open('/', phone)
  await tap(page, 'Bilhetes')
  await page.frameLocator('iframe').getByRole('heading', { name: 'Bilhetes para jogos' }).waitFor()
  expect(await page.locator('dialog').count()).toBe(1)
  await tap(page, 'Fechar e voltar à aplicação')
  await tap(page, introduction)
  await page.getByRole('dialog', { name: introduction }).waitFor()
})

it('brings up each highlight for someone who walks through them with the keyboard', async () => {
  const page = await app.open('/')
  await tap(page, goOn)
  const highlights = page.getByRole('region', { name: 'Destaques' })
  const last = highlights.getByRole('button').last()
  await highlights.getByRole('button').first().focus()
  await expect
    .poll(async () => {
      await page.keyboard.press('Tab')
      return last.evaluate(button => button === document.activeElement)
    })
    .toBe(true)
  await expect.poll(async () => (await last.boundingBox())?.x).toBe(20)
})

it('shows what the club has just published when it is pulled down', async () => {
  const page = await app.open('/')
  await tap(page, goOn)
  await page.locator('.feed :is(.row, .feed-story)').first().waitFor()
  const title = 'O farol acende às 20h30'
  await fetch(`${app.address}/redacao`, { method: 'POST', body: new URLSearchParams({ title }) })
  await pull(page)
  await expect.poll(() => page.locator('.feed :is(.row, .feed-story)').first().innerText()).toContain(title)
})
