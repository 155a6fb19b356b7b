import { expect, it } from 'vitest'
import type { Reply, Request, Work } from '../src/core_service/database_messages'
import { styleMark } from '../src/shell/last_picture'
import { startApp } from './app'
import { signIn, tap } from './hands'

const app = await startApp()

const lastNews = '.feed .row'

it('shows what the club sent, and shows it again without a connection', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/', phone)
  const first = page.locator(lastNews).first()
  await first.waitFor()
  const text = await first.innerText()
  await page.waitForFunction(() => navigator.serviceWorker.controller)

  await phone.setOffline(true)
  // A screen that was never opened is there already on the first visit.
  await tap(page, 'Menu')
  await tap(page, 'Idioma')
  await page.getByRole('heading', { name: 'Idioma' }).waitFor()
  await page.goto('/')
  expect(await page.locator(lastNews).first().innerText()).toBe(text)
  await page.getByRole('status').filter({ hasText: 'offline' }).waitFor()
  await phone.setOffline(false)
  await page.getByRole('status').filter({ hasText: 'offline' }).waitFor({ state: 'hidden' })
})

it('shows the home screen as it looked last before the app runs, and starts whatever was kept of it', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/', phone)
  await tap(page, 'Avançar para a App')
  await page.waitForFunction(() => navigator.serviceWorker.controller && localStorage['remembered:picture'])
  const news = '.feed .list > *'
  const text = await page.locator(news).first().innerText()

  // The app waits until the picture is painted, which never happens now.
  const early = await phone.newPage()
  await early.addInitScript(() => Object.assign(window, { requestAnimationFrame: () => 0 }))
  // Only the picture brings its styles in this way. It is away for a moment whenever what it shows has changed.
  await expect
    .poll(async () => {
      await early.goto(page.url())
      return early.locator(`[${styleMark}]`).count()
    })
    .toBeGreaterThan(0)
  expect(await early.locator(news).first().innerText()).toBe(text)

  await early.close()
  await page.evaluate(() => localStorage.setItem('remembered:picture', '{'))
  await page.reload()
  await page.locator(lastNews).first().waitFor()
})

it('shows slides and news at the next start while the database does not answer', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/', phone)
  await tap(page, 'Avançar para a App')
  const slide = page.getByRole('region', { name: 'Destaques' }).getByRole('button').first()
  const news = page.locator('.feed .list > *').first()
  const texts = () => Promise.all([slide.innerText(), news.innerText()])
  const before = await texts()
  // It is taken when all else that is remembered has been written.
  await page.waitForFunction(() => localStorage['remembered:picture'])
  await phone.addInitScript(() => {
    // Without its last picture, the app itself has to draw the screen.
    localStorage.removeItem('remembered:picture')
    Object.assign(window, { Worker: class extends EventTarget {} })
  })
  await page.reload()
  expect(await texts()).toEqual(before)
})

it.each([
  ['the app', '**/assets/index-*.js', 'não chegou'],
  ['its screen', '**/assets/NewsList-*.js', 'Erro de ligação'],
])('leads on to what a link named, one tap after the network is back: %s', async (_, files, reason) => {
  const phone = await app.newPhone()
  await phone.route(files, route => route.abort())
  const page = await app.open('/QMR/NewsList', phone)
  await page.getByRole('heading', { name: reason }).waitFor()
  await phone.unroute(files)
  await page.getByRole('link', { name: 'Tentar de novo' }).click()
  await page.getByRole('heading', { name: 'Notícias' }).waitFor()
})

it('asks for its styles until they have come', async () => {
  const phone = await app.newPhone({ serviceWorkers: 'block' })
  await phone.route('**/assets/*.css', route => route.fulfill({ status: 503 }), { times: 3 })
  const page = await app.open('/QMR/Language', phone)
  await expect.poll(() => page.evaluate(() => getComputedStyle(document.body).fontFamily)).toContain('Archivo')
})

it.each(['**/index.html', '**/assets/index-*.js'])(
  "keeps no page of a host under repair in the place of the app's own files: %s",
  async file => {
    const phone = await app.newPhone()
    let isUnderRepair = true
    await phone.route(file, async route => {
      if (!isUnderRepair || !route.request().serviceWorker()) return route.fallback()
      isUnderRepair = false
      await route.fulfill({ contentType: 'text/html', body: 'Em manutenção' })
    })
    const page = await app.open('/', phone)
    await expect.poll(() => isUnderRepair).toBe(false)
    // The next start asks for all of them once more.
    await expect
      .poll(async () => {
        await page.goto('/')
        await page.locator(lastNews).first().waitFor()
        return page.evaluate(() => navigator.serviceWorker.controller !== null)
      })
      .toBe(true)
    await phone.setOffline(true)
    await page.goto('/')
    await page.locator(lastNews).first().waitFor()
  },
)

it('gives way to a new version at the next change of screen', async () => {
  const phone = await app.newPhone({ serviceWorkers: 'block' })
  const page = await app.open('/QMR/Language', phone)
  await page.getByRole('heading', { name: 'Idioma' }).waitFor()
  await phone.route(`${app.address}/`, route => route.fulfill({ body: '<link id="app-script" href="/newer.js">' }))
  await phone.route('**/ActionSync_PressRelease', route => route.fulfill({ status: 409 }))
  const fetched = page.waitForResponse(`${app.address}/`)
  await tap(page, 'Menu')
  await tap(page, 'Notícias')
  await fetched
  await page.evaluate(() => Object.assign(window, { same: true }))
  // Refreshes that run in the background are not cut off, so it may take another change.
  await expect
    .poll(async () => {
      await tap(page, 'Menu')
      await tap(page, 'Idioma')
      await page.getByRole('heading', { name: 'Idioma' }).waitFor()
      await page.goBack()
      return page.evaluate(() => 'same' in window)
    })
    .toBe(false)
  await page.getByRole('heading', { name: 'Notícias' }).waitFor()
})

it('leads an unknown address back to the start', async () => {
  const page = await app.open('/QMR/Nowhere')
  await page.getByText('Como assim fora?').waitFor()
  expect(await page.locator('.splash').count()).toBe(0)
  await page.getByRole('link', { name: 'HOMESCREEN' }).click()
  await page.locator(lastNews).first().waitFor()
})

/** Runs in a page that does not use the database itself: answers what `work` gives, or that it is still running. */
async function ask({ worker: address, work }: { readonly worker: string; readonly work: Work['work'] }) {
  for (;;) {
    const worker = new Worker(address, { type: 'module' })
    const reply = () =>
      new Promise<Reply>(resolve => worker.addEventListener('message', ({ data }) => resolve(data[0]), { once: true }))
    if ((await reply()).error) worker.terminate()
    else {
      worker.postMessage([{ id: 1, work }] satisfies Request)
      const rows = reply().then(({ results }) => results?.[0]?.rows)
      return Promise.race([rows, new Promise<string>(resolve => setTimeout(resolve, 200, 'running'))])
    }
  }
}

it('keeps a table as it was when the phone dies in the middle of a long write', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/', phone)
  await page.locator(lastNews).first().waitFor()
  const worker = await page.evaluate(
    () => performance.getEntriesByType('resource').find(({ name }) => name.includes('database.worker'))?.name ?? '',
  )
  await page.close()

  const rows = `WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 3000000) SELECT i + 1000, 'xx', 'x' FROM n`
  const work = [{ sql: 'DELETE FROM OSUSR_IOM_LANGUAGE' }, { sql: `INSERT INTO OSUSR_IOM_LANGUAGE ${rows}` }]
  const dying = await app.open('/QMR.Translations.json', phone)
  expect(await dying.evaluate(ask, { worker, work })).toBe('running')
  const crash = dying.waitForEvent('crash')
  phone
    .newCDPSession(dying)
    .then(session => session.send('Page.crash'))
    .catch(() => {})
  await crash

  const next = await app.open('/QMR.Translations.json', phone)
  const count = [{ sql: 'SELECT count(*) FROM OSUSR_IOM_LANGUAGE' }]
  expect(await next.evaluate(ask, { worker, work: count })).toEqual([[3]])
})

it('works on a phone whose local storage is full', async () => {
  const phone = await app.newPhone()
  await phone.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('No room', 'QuotaExceededError')
    }
  })
  const page = await app.open('/', phone)
  await page.locator(lastNews).first().waitFor()
  await page.goto('/QMR/Wallet')
  await signIn(page)
  await page.getByText('Porta 7').waitFor()
  await page.waitForFunction(() => navigator.serviceWorker.controller)
  await phone.setOffline(true)
  await page.reload()
  await page.getByText('Porta 7').waitFor()
})
