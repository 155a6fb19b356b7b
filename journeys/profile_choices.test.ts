import type { Page } from 'playwright-core'
import { it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'

const app = await startApp()

const isPressed = (page: Page, name: string) => page.getByRole('button', { name, pressed: true }).waitFor()

it('brings favourites and newsletters to a new phone, which adds to them', async () => {
  const page = await app.open('/QMR/Favorites')
  await signIn(page)
  const taken = page.waitForResponse('**/ActionApiV_versionUsersMeFavoritesPost')
  await tap(page, 'Nelo Carriça')
  await taken
  await page.goto('/QMR/Newsletters')
  await page.getByRole('switch', { name: 'Bilhetes e Vantix' }).click()
  await page.getByRole('switch', { name: 'Aceito', checked: true, disabled: false }).waitFor()

  const other = await app.open('/QMR/Newsletters')
  await signIn(other)
  await other.getByRole('switch', { name: 'Bilhetes e Vantix', checked: true }).waitFor()
  await other.goto('/QMR/Favorites')
  await isPressed(other, 'Nelo Carriça')
  await tap(other, 'Futebol')
  await isPressed(other, 'Futebol')

  await page.goto('/QMR/Favorites')
  await isPressed(page, 'Futebol')
  await isPressed(page, 'Nelo Carriça')
})

it('turns a newsletter back that the club has not taken, and offers none without a connection', async () => {
  const phone = await app.newPhone()
  await phone.route('**/ActionApiV_versionUsersMeNewslettersPost', route => route.abort())
  const page = await app.open('/QMR/Newsletters', phone)
  await signIn(page, 'tomas')
  await page.getByRole('switch', { name: 'Formação' }).click()
  await page.getByText('Não chegou ao clube. Tenta de novo.').waitFor()
  await page.getByRole('switch', { name: 'Formação', checked: false }).waitFor()
  await phone.setOffline(true)
  await page.getByRole('switch', { name: 'Formação', disabled: true }).waitFor()
})
