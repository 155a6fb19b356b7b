import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'
import { playPushService, press } from './push_service'

const app = await startApp({ hasNotifications: true })

/** The newsroom publishes something for the phones that want to know of a topic; answers how many it has reached. */
async function publish(page: Page, title: string, topic: string): Promise<string | undefined> {
  const answer = await page.request.post('/redacao', { form: { title, topic } })
  return /Telemóveis avisados: (\d+)/.exec(await answer.text())?.[1]
}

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
  const shown = await connect(page)

  expect(await publish(page, 'Golo de Varela', 'golos')).toBe('0')
  expect(await publish(page, 'Porta 4 fecha para obras', 'noticias')).toBe('1')
  await expect.poll(() => shown).toEqual(['Porta 4 fecha para obras'])
  await press(phone, 'Porta 4 fecha para obras')
  await page.waitForURL('**/QMR/NewsDetails?*')
  await page.getByRole('heading', { name: 'Porta 4 fecha para obras' }).waitFor()

  // What is switched off as a whole stays silent.
  await page.goBack()
  await page.getByRole('switch', { name: 'Tudo' }).click()
  await page.getByRole('switch', { name: 'Activar Tudo', exact: true }).waitFor()
  expect(await publish(page, 'Nevoeiro atrasa a equipa', 'noticias')).toBe('0')

  // The club speaks as the app does.
  await page.getByRole('switch', { name: 'Início e fim do jogo' }).click()
  await page.getByRole('switch', { name: 'Início e fim do jogo', checked: true, disabled: false }).waitFor()
  await page.goto('/QMR/Language')
  // The start tells the topics, too, still in Portuguese.
  const told = page.waitForResponse(
    answer =>
      answer.url().endsWith('/ActionNotification_UpdateTagsToNewst') &&
      answer.request().headers()['accept-language'] === 'en-US',
  )
  await tap(page, 'English')
  await told
  await page.request.post('/redacao/jogo', { form: { order: 'Apito inicial' } })
  await expect.poll(() => shown.at(-1)).toContain('Kick-off')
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
