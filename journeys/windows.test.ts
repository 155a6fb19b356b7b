import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'
import { openWallet, readCode } from './wallet_phone'

const app = await startApp()

const lastNews = '.feed .row'

it('is open in one window at a time, and moves to another on request', async () => {
  const phone = await app.newPhone()
  const first = await app.open('/', phone)
  await first.locator(lastNews).first().waitFor()
  const second = await app.open('/', phone)
  await second.getByRole('button', { name: 'Continuar aqui' }).click()
  await second.locator(lastNews).first().waitFor()
  await first.getByText('A aplicação está aberta noutra janela.').waitFor()
})

it('stays with one of two windows that take it from each other at once', async () => {
  const phone = await app.newPhone()
  const first = await app.open('/', phone)
  await first.locator(lastNews).first().waitFor()
  const second = await app.open('/', phone)
  const goOn = (page: Page) => page.getByRole('button', { name: 'Continuar aqui' })
  // In one go, as fast as the buttons come.
  await Promise.all([goOn(second).click(), goOn(first).click()])
  await first.locator(lastNews).first().waitFor()
  await goOn(second).waitFor()
  await first.reload()
  await first.locator(lastNews).first().waitFor()
})

it('says what to do when the phone has put the other window to sleep', async () => {
  const phone = await app.newPhone()
  // It keeps its files, and hears nothing.
  await phone.addInitScript(() => {
    if (location.hash) BroadcastChannel.prototype.addEventListener = () => {}
  })
  const asleep = await app.open('/#asleep', phone)
  await asleep.locator(lastNews).first().waitFor()
  const page = await app.open('/', phone)
  await page.getByRole('button', { name: 'Continuar aqui' }).click()
  await page.getByText('Essa janela não responde.').waitFor()
  await asleep.close()
  await page.getByRole('button', { name: 'Continuar aqui' }).click()
  await page.locator(lastNews).first().waitFor()
})

it('shows the code in a second window, too, and nothing that needs the database, until the member signs out', async () => {
  const phone = await app.newPhone()
  const first = await openWallet(app, 'ines', phone)
  await first.getByText('Porta 7').waitFor()
  const second = await app.open('/', phone)
  await second.getByText('A aplicação está aberta noutra janela.').waitFor()
  await tap(second, 'Carteira')
  await tap(second, 'Porta 7')
  await tap(second, 'Ampliar o código')
  expect(await readCode(second)).toMatch(/^\d+$/)
  await tap(second, 'Voltar')
  expect(await second.getByRole('button', { name: 'Partilhar' }).count()).toBe(0)

  await tap(first, 'Menu')
  await tap(first, 'Terminar sessão')
  await first.getByRole('dialog').getByRole('button', { name: 'Terminar sessão' }).click()
  await second.getByRole('img', { name: 'Código de entrada' }).waitFor({ state: 'detached' })
  await tap(second, 'Continuar aqui')
  await signIn(second)
  await second.getByText('Porta 7').waitFor()
})

it('leaves in who is signing in while a second window opens', async () => {
  const phone = await app.newPhone()
  const first = await app.open('/QMR/Wallet', phone)
  await phone.route('**/ActionApiV_versionUsersMeGet', async route => {
    const second = await app.open('/', phone)
    await second.getByRole('button', { name: 'Continuar aqui' }).waitFor()
    // By then it would have told the club that nobody is in.
    await second.waitForTimeout(1000)
    await route.continue()
  })
  await signIn(first)
  await first.getByText('Porta 7').waitFor()
})

it.each(['the app', 'another site'])(
  'forgets in a window that shows %s what a member typed who leaves in a second one',
  async shown => {
    const phone = await app.newPhone()
    const first = await app.open('/QMR/Wallet', phone)
    await signIn(first)
    await first.getByText('Porta 7').waitFor()
    const typed = first.getByLabel('Comentário', { exact: true })
    const openComment = async () => {
      await first.goto('/QMR/StoreDetails?LocalStoreProductId=bola-oficial')
      await tap(first, 'Dá-nos a tua opinião')
    }
    await openComment()
    await typed.fill('Só para mim')
    if (shown === 'another site') await first.goto('about:blank')
    const second = await app.open('/QMR/Settings', phone)
    if (shown === 'the app') await tap(second, 'Continuar aqui')
    await tap(second, 'Terminar sessão')
    await second.getByRole('dialog').getByRole('button', { name: 'Terminar sessão' }).click()
    await signIn(second, 'tomas')
    await second.getByRole('button', { name: 'Avançar para a App' }).waitFor()
    await second.close()
    await openComment()
    expect(await typed.inputValue()).toBe('')
  },
)

it('is free for others while its page is put away, and comes back with it', async () => {
  const phone = await app.newPhone()
  // The browser puts a page away whole when a person leaves it, at the latest moment here: while the files are opened.
  await phone.addInitScript(() => {
    const { Worker } = window
    let isLeaving = Boolean(location.hash)
    const leave = () => {
      // The app runs as soon as it has taken over the database that the page's first script begins to open.
      if (globalThis.begunDatabase) setTimeout(leave)
      else dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true }))
    }
    window.Worker = class extends Worker {
      constructor(address: string | URL, options?: WorkerOptions) {
        super(address, options)
        if (isLeaving) setTimeout(leave)
        isLeaving = false
      }
    }
  })
  const left = await app.open('/#left', phone)
  const page = await app.open('/', phone)
  await page.locator(lastNews).first().waitFor()
  await page.evaluate(() => dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true })))
  await left.evaluate(() => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })))
  await left.locator(lastNews).first().waitFor()
})
