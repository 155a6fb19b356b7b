import { expect, it } from 'vitest'
import { startApp } from './app'
import { tap } from './hands'

const app = await startApp()

it('speaks another language at once, and from the first picture of the next start', async () => {
  const page = await app.open('/QMR/Language')
  await page.getByRole('button', { name: 'English' }).click()
  await page.getByText('In use').waitFor()
  await page.getByRole('button', { name: 'Wallet' }).waitFor()

  await page.addInitScript(() =>
    new MutationObserver(() => {
      window.name ||= document.querySelector('.layout-header h1')?.textContent ?? ''
    }).observe(document, { childList: true, subtree: true }),
  )
  await page.reload()
  await page.getByText('In use').waitFor()
  expect(await page.evaluate(() => window.name)).toBe('Profile')
})

it.each([
  ['Homescreen', '.feed .row'],
  ['GamesList', '.match-item'],
  // The balance above them may come a moment later.
  ['Opt_Movements', 'main:has(.full-line) .movements-expand-month .row'],
  ['Partners', '.partner-tile'],
  ['Campaigns', '.campaigns-entry .row'],
])('moves nothing on the screen when the connection comes or goes: %s', async (screen, content) => {
  const phone = await app.membersPhone()
  const page = await app.open(`/QMR/${screen}`, phone)
  const first = page.locator(content).first()
  await first.waitFor()
  const offlineBar = page.getByText('Ligação à Internet Indisponível')
  const place = () => first.evaluate(seen => seen.getBoundingClientRect().y)
  await phone.setOffline(true)
  await offlineBar.waitFor()
  const before = await place()
  await phone.setOffline(false)
  await offlineBar.waitFor({ state: 'hidden' })
  expect(await place()).toBe(before)
})

it('closes the menu with the back key before it leaves the screen', async () => {
  const page = await app.open('/QMR/Language')
  await tap(page, 'Menu')
  await tap(page, 'Notícias')
  await page.getByRole('heading', { name: 'Notícias' }).waitFor()
  await tap(page, 'Menu')
  await page.getByRole('button', { name: 'Idioma' }).waitFor()
  await page.goBack()
  await page.getByRole('button', { name: 'Idioma' }).waitFor({ state: 'detached' })
  await page.reload()
  await page.getByRole('heading', { name: 'Notícias' }).waitFor()
  await page.goBack()
  await page.getByRole('heading', { name: 'Idioma' }).waitFor()
  // The menu that was open here leaves nothing to go back from.
  await page.waitForFunction(() => !history.state.layers)
})

it('the back key leads to the screen that it names, however late that is drawn', async () => {
  const page = await app.open('/QMR/Language')
  await tap(page, 'Menu')
  await tap(page, 'Notícias')
  await page.getByRole('heading', { name: 'Notícias' }).waitFor()
  await tap(page, 'Menu')
  await tap(page, 'Fechar')
  await page.evaluate(() => {
    const start = document.startViewTransition.bind(document)
    const late = (draw: () => unknown) => start(() => new Promise(resolve => setTimeout(resolve, 500)).then(draw))
    Object.assign(document, { startViewTransition: late })
  })
  await tap(page, 'Início')
  await page.waitForURL('**/QMR/Homescreen')
  await page.goBack()
  // By then it would have gone on.
  await page.waitForTimeout(1500)
  expect(page.url()).toContain('/QMR/NewsList')
  // Two screens at once, as from the list that a long press shows.
  await tap(page, 'Menu')
  await page.evaluate(() => history.go(-2))
  await page.waitForTimeout(1500)
  expect(page.url()).toContain('/QMR/Language')
})

it("goes through the club's web site above the app, and comes back to where it was", async () => {
  const page = await app.open('/QMR/Language')
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Bilhetes para jogos' }).click()
  const site = page.frameLocator('iframe')
  await site.getByRole('heading', { name: 'Bilhetes para jogos' }).waitFor()
  await site.getByRole('link', { name: 'Ser sócio' }).click()
  await site.getByRole('heading', { name: 'Ser sócio' }).waitFor()
  await page.getByRole('button', { name: 'Página anterior' }).click()
  await site.getByRole('heading', { name: 'Bilhetes para jogos' }).waitFor()
  await page.getByRole('button', { name: 'Fechar e voltar à aplicação' }).click()
  await page.getByRole('heading', { name: 'Idioma' }).waitFor()
  expect(await page.locator('iframe').count()).toBe(0)
})

it('a page that comes late does not cover the screen that somebody has gone to', async () => {
  const phone = await app.membersPhone()
  const page = await app.open('/', phone)
  let answer = () => {}
  await page.route('**/ActionGetOutsideServices', async route => {
    await new Promise<void>(resolve => {
      answer = resolve
    })
    await route.continue()
  })
  await tap(page, 'Apostas')
  await tap(page, 'Carteira')
  await page.getByText('Porta 7').waitFor()
  const answered = page.waitForResponse('**/ActionGetOutsideServices')
  answer()
  await answered
  await page.waitForTimeout(500)
  expect(await page.locator('iframe').count()).toBe(0)
})

it('an old version gives way to the app store', async () => {
  const phone = await app.newPhone()
  await phone.addInitScript(() => {
    globalThis.quelmarPhone = {
      buildInformation: { get: async () => ({ Version: '0.9.12', Build: '7', Debug: false }) },
    }
  })
  // Nobody waits for what the club says of the version: it counts from the next screen, and then from the start.
  const page = await app.open('/QMR/Language', phone)
  const asked = page.waitForResponse('**/ActionGetMinAppBuild')
  await page.getByRole('heading', { name: 'Idioma' }).waitFor()
  await asked
  await page.waitForFunction(() => navigator.serviceWorker.controller)
  const update = page.getByRole('button', { name: 'Atualizar' })
  await expect
    .poll(async () => {
      // The bar is gone once the update is asked for.
      await page
        .getByRole('button', { name: 'Início' })
        .click({ timeout: 500 })
        .catch(() => {})
      return update.count()
    })
    .toBe(1)
  await page.goto('/')
  await update.waitFor()
  await phone.setOffline(true)
  await page.goto('/')
  await page.getByRole('heading', { name: 'Quelmar', exact: true }).waitFor()
})

it('an opened notification leads to a screen of the app, and nowhere else', async () => {
  const phone = await app.newPhone()
  await phone.addInitScript(() => {
    const push = {
      onOpened: (listener: (notification: object) => void) => Object.assign(globalThis, { notify: listener }),
    }
    globalThis.quelmarPhone = { push }
  })
  const page = await app.open('/QMR/Language', phone)
  await page.getByRole('heading', { name: 'Idioma' }).waitFor()
  const notify = (launchURL: string) => page.evaluate(`notify({ launchURL: ${JSON.stringify(launchURL)} })`)
  await notify('https://elsewhere.example/QMR/Wallet_Item_VantixRules')
  await notify('/QMR/Nowhere')
  expect(await page.evaluate(() => history.length)).toBe(2)
  // What lies over the screen gives way, and the back key doesn't find it again.
  await tap(page, 'Menu')
  await tap(page, 'Ser sócio')
  await page.getByRole('dialog').waitFor()
  await notify('/QMR/Wallet_Item_VantixRules')
  await page.getByRole('heading', { name: 'Regras' }).waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.goBack()
  await page.getByRole('heading', { name: 'Idioma' }).waitFor()
  await page.waitForURL('/QMR/Language')
})
