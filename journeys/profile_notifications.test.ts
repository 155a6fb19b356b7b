import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'
import { playPushService, press } from './push_service'

const app = await startApp({ hasNotifications: true })

/** What the newsroom publishes, for the phones that want to know of a topic. */
const publish = (page: Page, title: string, topic: string) => page.request.post('/redacao', { form: { title, topic } })

const shown = (page: Page) =>
  page.evaluate(async () => {
    const worker = await navigator.serviceWorker.ready
    return (await worker.getNotifications()).map(({ body }) => body)
  })

it('rings for the topics that the member has chosen, and leads to what it is about', async () => {
  const phone = await app.newPhone()
  await phone.grantPermissions(['notifications'], { origin: app.address })
  const connect = await playPushService(phone, app.address)
  const page = await app.open('/QMR/Notification', phone)
  await tap(page, 'Entrar')
  await signIn(page)
  const news = page.getByRole('switch', { name: 'Notícias' })
  await news.click()
  await expect.poll(async () => (await news.isChecked()) && (await news.isEnabled())).toBe(true)
  await connect(page)

  await publish(page, 'Golo de Varela', 'golos')
  await publish(page, 'Porta 4 fecha para obras', 'noticias')
  await expect.poll(() => shown(page)).toEqual(['Porta 4 fecha para obras'])
  await press(phone, 'Porta 4 fecha para obras')
  await page.waitForURL('**/QMR/NewsDetails?*')
  await page.getByRole('heading', { name: 'Porta 4 fecha para obras' }).waitFor()

  // What is switched off as a whole stays silent.
  await page.goBack()
  await page.getByRole('switch', { name: 'Tudo' }).click()
  await page.getByRole('switch', { name: 'Activar Tudo' }).waitFor()
  await publish(page, 'Nevoeiro atrasa a equipa', 'noticias')
  expect(await shown(page)).toEqual([])
})

it('says how to allow notifications on a phone that refuses them', async () => {
  const page = await app.open('/QMR/Notification')
  await tap(page, 'Entrar')
  await signIn(page)
  const all = page.getByRole('switch', { name: 'Activar Tudo' })
  await all.click()
  await page.getByText('permite as notificações').waitFor()
  expect(await all.isChecked()).toBe(false)
})
