import type { Page, Route } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { provider, pull, signIn, tap } from './hands'

const app = await startApp()

/** Which of the texts stand in any file that the app keeps in the browser. The app must be closed. */
const keptOf = (page: Page, texts: readonly string[]) =>
  page.evaluate(async texts => {
    const found = new Set<string>()
    async function search(folder: FileSystemDirectoryHandle): Promise<void> {
      for await (const entry of folder.values()) {
        if (entry instanceof FileSystemDirectoryHandle) await search(entry)
        else if (entry instanceof FileSystemFileHandle) {
          const content = await (await entry.getFile()).text()
          for (const text of texts) if (content.includes(text)) found.add(text)
        }
      }
    }
    await search(await navigator.storage.getDirectory())
    const cache = await caches.open('private-texts')
    const beside = [JSON.stringify({ ...localStorage })]
    for (const answer of await cache.matchAll()) beside.push(await answer.text())
    for (const text of texts) if (beside.join().includes(text)) found.add(text)
    return [...found].sort()
  }, texts)

it('a visitor who opens the wallet signs in, is led to it, and stays signed in', async () => {
  const phone = await app.newPhone()
  // Nobody has to wait until the page has all it wants.
  await phone.route('**/archivo.woff2', () => new Promise(() => {}))
  const page = await app.open('/QMR/Wallet', phone)
  await signIn(page)
  await page.getByRole('heading', { name: 'Carteira', exact: true }).waitFor()
  await page.reload()
  await page.getByRole('heading', { name: 'Carteira', exact: true }).waitFor()
})

it('signing out leaves nothing of the member on the device, even with the club out of reach', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/Wallet', phone)
  await signIn(page)
  await page.getByText('Bilhetes').waitFor()
  await page.reload()
  await page.getByText('Porta 7').waitFor()
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.locator('.menu').getByText('Inês Barrocas').waitFor()

  // A browser does not really delete what it has kept there.
  const beside = await page.evaluate(() => JSON.stringify({ ...localStorage }))
  // The last two open the gate.
  const personal = [
    ...['Barrocas', 'Rua do Farol', 'ines@quelmar.example', '930000018'],
    ...['7004118442260714', '8811518442150526'],
  ]
  expect([...personal, '13579246'].filter(text => beside.includes(text))).toEqual([])
  const other = await phone.newPage()
  await other.goto('/identidade/concluido')
  await expect.poll(() => keptOf(other, personal)).toEqual([...personal].sort())

  await page.route('**/screenservices/**', route => route.abort())
  await tap(page, 'Terminar sessão')
  await page.getByRole('dialog').getByRole('button', { name: 'Terminar sessão' }).click()
  await page.getByText('Não foi possível avisar o clube').waitFor()
  await page.getByText('Não foi possível entrar').waitFor()
  await page.close()
  // The page may still be closing its files, which nobody can read then.
  await expect.poll(() => keptOf(other, personal)).toEqual([])
})

it('who signs out while answers are still on their way is led to the sign-in', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/Settings', phone)
  await signIn(page)
  await page.getByText('Sócio Nº').waitFor()
  await phone.route('**/screenservices/**', async route => {
    const response = await route.fetch()
    await new Promise(resolve => setTimeout(resolve, 2500))
    await route.fulfill({ response })
  })
  await page.reload()
  await tap(page, 'Terminar sessão')
  // The notifications end first, when the browser has answered.
  await page.evaluate(`Object.assign(globalThis, { Notification: { permission: 'granted' }, PushManager: {} })
    navigator.serviceWorker.getRegistration = () => new Promise(resolve => Object.assign(globalThis, { resolve }))`)
  const question = page.getByRole('dialog')
  await question.getByRole('button', { name: 'Terminar sessão' }).click()
  // What has begun is not taken back.
  await page.evaluate('history.back()')
  for (let times = 0; times < 3; times++) await page.keyboard.press('Escape')
  await page.waitForTimeout(200)
  expect(await question.isVisible()).toBe(true)
  // A notification that is opened now leads to a screen that only members see.
  await page.evaluate(`navigator.serviceWorker.dispatchEvent(
    new MessageEvent('message', { data: { launchURL: '/QMR/Favorites' } }))`)
  await page.waitForURL('**/QMR/Favorites')
  await page.evaluate('resolve()')
  await provider(page).getByLabel('Email').waitFor()
  // By then the last of them has come.
  await page.waitForTimeout(2500)
  await provider(page).getByLabel('Email').waitFor()
})

it('whose sign-in the club has ended still gets through the gate', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/Wallet', phone)
  await signIn(page)
  await page.getByText('Porta 7').waitFor()
  await page.waitForFunction(() => navigator.serviceWorker.ready)
  await phone.route('**/ActionSync_*', route => route.fulfill({ status: 401 }))
  await phone.route('**/ActionRefreshToken', route => route.fulfill({ json: { Response: { error: 'invalid_grant' } } }))
  await page.reload()
  await pull(page)
  await page.getByText('A sessão terminou. Podem faltar bilhetes novos.').waitFor()

  await phone.setOffline(true)
  await page.reload()
  await page.getByText('Porta 7').waitFor()
  await phone.setOffline(false)
  await phone.unrouteAll()
  await tap(page, 'Entrar')
  await signIn(page)
  await page.getByText('Porta 7').waitFor()
})

it('who has forgotten the password may set another, or change their mind', async () => {
  const page = await app.open('/QMR/InvalidPermissions')
  await page.getByRole('button', { name: 'Carteira' }).click()
  await provider(page).getByRole('link', { name: 'Esqueci-me da palavra-passe' }).click()
  await provider(page).getByRole('button', { name: 'Enviar código' }).waitFor()
  await provider(page).getByRole('link', { name: 'Cancelar' }).click()
  await provider(page).getByRole('heading', { name: 'Entrar' }).waitFor()
  await provider(page).getByRole('link', { name: 'Cancelar' }).click()
  await page.waitForURL('**/QMR/Homescreen')
  // The way back leads past the sign-in.
  await page.goBack()
  await page.waitForURL('**/QMR/InvalidPermissions')
})

it('with the club out of reach, the sign-in says so and can be tried again', async () => {
  const phone = await app.newPhone()
  await phone.route('**/ActionGetSiteProperties', route => route.abort())
  const page = await app.open('/QMR/Login', phone)
  await page.getByRole('alert').waitFor()
  await phone.unroute('**/ActionGetSiteProperties')
  await phone.route(/\/authorize\?/, route => route.fulfill({ status: 500, body: 'Internal Server Error' }), {
    times: 1,
  })
  await tap(page, 'Tentar de novo')
  await tap(page, 'Tentar de novo')
  await provider(page).getByLabel('Email').waitFor()
})

it('who gives the sign-in up is back where they were, with the way before it one step away', async () => {
  const page = await app.open('/QMR/Language')
  await tap(page, 'Início')
  await page.waitForURL('**/QMR/Homescreen')
  // The message of the loyalty card comes as soon as the screen stands.
  await tap(page, 'Avançar para a App')
  await tap(page, 'Menu')
  await tap(page, 'Entrar')
  await provider(page).getByRole('link', { name: 'Cancelar' }).click()
  await page.waitForURL('**/QMR/Homescreen')
  await page.goBack()
  await page.waitForURL('**/QMR/Language')
  // Past the window and its screen at once, as from the list that a long press on the back key shows.
  await tap(page, 'Menu')
  await tap(page, 'Entrar')
  await provider(page).getByLabel('Email').waitFor()
  await page.evaluate(() => history.go(-2))
  // By then home would have taken its place.
  await page.waitForTimeout(1500)
  expect(page.url()).toContain('/QMR/Language')
})

it('who signs in after somebody has given it up is in, at the club, too, though the first one is answered late', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/Wallet', phone)
  let arrive = () => {}
  const late = new Promise<void>(resolve => {
    arrive = resolve
  })
  const comeLate = async (route: Route) => {
    const response = await route.fetch()
    await late
    await route.fulfill({ response })
  }
  await phone.route('**/ActionPostToken', comeLate, { times: 1 })
  const asked = page.waitForRequest('**/ActionPostToken')
  await signIn(page, 'ines')
  await asked
  await tap(page, 'Voltar ao início')
  await tap(page, 'Avançar para a App')
  await tap(page, 'Carteira')
  await provider(page).getByLabel('Email').waitFor()
  const answered = page.waitForResponse('**/ActionPostToken')
  arrive()
  await answered
  await page.waitForTimeout(500)
  await signIn(page, 'tomas')
  await page.getByText('Porta 3').waitFor()
  await page.reload()
  await page.getByText('Porta 3').waitFor()

  const whoIsAtClub = () => page.evaluate(async () => (await fetch('/site/pt-PT/perfil')).text())
  expect(await whoIsAtClub()).toContain('Os meus consentimentos')
  await tap(page, 'Menu')
  await tap(page, 'Terminar sessão')
  await page.getByRole('dialog').getByRole('button', { name: 'Terminar sessão' }).click()
  await expect.poll(whoIsAtClub).not.toContain('Os meus consentimentos')
})

it.each([
  ['pages', /\/authorize\?/],
  ['styles', /estilo\.css/],
])('a sign-in whose %s do not come says that it loads, and after a while that it does not', async (_, file) => {
  const phone = await app.newPhone()
  await phone.route(file, () => new Promise(() => {}))
  // Four times as fast. The clock of a walk would also hide what the browser has painted.
  await phone.addInitScript(() => {
    const { setTimeout } = window
    Object.assign(window, { setTimeout: (work: () => void, time = 0) => setTimeout(work, time / 4) })
  })
  const page = await app.open('/QMR/Login', phone)
  await page.getByText('A carregar…').waitFor()
  await page.getByText('O clube não respondeu como devia.').waitFor()
})
