import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, swipe, tap } from './hands'

const app = await startApp()

it('keeps an article that was opened, with its photos, for where there is no signal', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/NewsList', phone)
  await tap(page, 'Assembleia geral: vota até domingo, às 20h')
  await signIn(page)
  const article = page.getByRole('article')
  await article.getByText('Quem preferir vota em pessoa').waitFor()
  await page.getByRole('heading', { name: 'Fotografias' }).waitFor()
  await page.waitForFunction(() => navigator.serviceWorker.ready)

  await phone.setOffline(true)
  await page.reload()
  await article.getByText('Quem preferir vota em pessoa').waitFor()
  await page.getByRole('heading', { name: 'Fotografias' }).waitFor()
  await tap(page, 'Notícia seguinte')
  await article.getByText('Não foi possível carregar o conteúdo. Verifique a ligação à internet').waitFor()
  await phone.setOffline(false)
  await page.reload()
  await article.getByText('Não foi possível').waitFor({ state: 'detached' })
  await tap(page, 'Voltar')
  await article.getByText('Quem preferir vota em pessoa').waitFor()
})

it('asks the club for no more than the first page until the person scrolls', async () => {
  const phone = await app.newPhone()
  const asked: string[] = []
  await phone.route('**/ActionSync_PressRelease', route => {
    asked.push(route.request().url())
    return route.continue()
  })
  const page = await app.open('/QMR/NewsList', phone)
  await expect.poll(() => page.locator('.feed .row').count()).toBe(20)
  expect(asked).toHaveLength(1)
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  await expect.poll(() => asked.length).toBeGreaterThan(1)
})

it('walks through the categories with the finger, and stops at the ends', async () => {
  const page = await app.open('/QMR/NewsList?GameId=sr:match:1&GameName=Quelmar')
  const category = (name: string) => page.getByRole('heading', { name, exact: true, level: 2 })
  const header = page.locator('.swipe-header')
  await category('Todos').waitFor()
  for (const [way, name] of [
    ['right', 'Quelmar'],
    ['right', 'Quelmar'],
    ['left', 'Todos'],
    ['left', 'Mais Vistas'],
    ['left', 'QMR'],
    ['left', 'QMR'],
  ] as const) {
    await swipe(header, way)
    await category(name).waitFor()
    // While a screen moves in, it feels no finger.
    await page.waitForFunction(() => !document.activeViewTransition)
  }
  // From the news of one match, the menu leads to those of the club.
  await tap(page, 'Menu')
  await tap(page, 'Notícias')
  await page.waitForURL('**/QMR/NewsList')
})
