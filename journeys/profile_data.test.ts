import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'

const app = await startApp()

const openData = async (page: Page, tab: string) => {
  await page.getByText('Dados Pessoais').click()
  await page.getByRole('tab', { name: tab }).click()
}

it('shows on another phone what a member has changed on the first one', async () => {
  const page = await app.open('/QMR/Settings')
  await signIn(page, 'tomas')
  await page.getByLabel('Fotografia').setInputFiles('club/common/photos/board-and-crowd-with-scarves.webp')
  await tap(page, 'Usar fotografia')
  await page.locator('main .member-photo').waitFor()
  await page.getByText('Toca para mudar').waitFor()

  await openData(page, 'Perfil')
  await page.getByLabel('Morada').fill('Rua da Lota, 7')
  await tap(page, 'Guardar')
  await page.getByText('Dados guardados.').waitFor()

  await page.getByRole('tab', { name: 'Palavra-passe' }).click()
  const change = async (old: string) => {
    await page.getByLabel('Palavra-passe atual').fill(old)
    await page.getByLabel('Palavra-passe nova', { exact: true }).fill('Maresia-7')
    await page.getByLabel('Repete a palavra-passe nova').fill('Maresia-7')
    await tap(page, 'Mudar palavra-passe')
  }
  await change('Errada-1912')
  await page.getByText('não está certa').waitFor()
  expect(await page.getByLabel('Palavra-passe nova', { exact: true }).inputValue()).toBe('Maresia-7')
  await change('Farol-1912')
  await page.getByText('Palavra-passe alterada.').waitFor()

  const other = await app.open('/QMR/Settings')
  await signIn(other, 'tomas', 'Maresia-7')
  await other.locator('main .member-photo').waitFor()
  await openData(other, 'Perfil')
  await expect.poll(() => other.getByLabel('Morada').inputValue()).toBe('Rua da Lota, 7')
})

it('keeps what was typed when the club refuses it or there is no connection', async () => {
  const phone = await app.newPhone()
  const refused = { json: { Response: { statusCode: 413 } } }
  await phone.route('**/ActionApiV_versionUsersUserPhotoPost', route => route.fulfill(refused))
  const page = await app.open('/QMR/Settings', phone)
  await signIn(page, 'rita')
  await page.getByLabel('Fotografia').setInputFiles('club/common/photos/board-and-crowd-with-scarves.webp')
  await tap(page, 'Usar fotografia')
  await page.getByText('O clube não ficou com a fotografia.').waitFor()
  expect(await page.locator('.member-photo').count()).toBe(0)

  await openData(page, 'Perfil')
  await page.getByLabel('Telemóvel').fill('')
  await page.getByLabel('Telemóvel').pressSequentially('+351 912345678')
  await phone.route('**/ActionApiV_versionUsersMePut', route => route.fulfill({ status: 422 }))
  await tap(page, 'Guardar')
  await page.getByText('O clube não aceitou.').waitFor()

  await phone.setOffline(true)
  await tap(page, 'Guardar')
  await page.getByText('Ligação à Internet Indisponível').first().waitFor()
  expect(await page.getByLabel('Telemóvel').inputValue()).toBe('+351 912345678')
  expect(await page.getByLabel('Nome', { exact: true }).isEnabled()).toBe(false)
  await phone.setOffline(false)
  await phone.route('**/ActionApiV_versionUsersMePut', route => route.fulfill({ status: 401 }))
  await phone.route('**/ActionRefreshToken', route => route.fulfill({ json: { Response: { error: 'invalid_grant' } } }))
  await tap(page, 'Guardar')
  await tap(page, 'Entrar')
  await phone.unrouteAll()
  await signIn(page, 'rita')
  await tap(page, 'Guardar')
  await page.getByText('Dados guardados.').waitFor()
  await expect.poll(() => page.getByLabel('Telemóvel').inputValue()).toBe('912345678')

  // A membership is linked with the document that proves it.
  await page.getByRole('tab', { name: 'Sócio' }).click()
  await page.getByLabel('Número de sócio').fill('31007')
  await page.getByLabel('Documento de identificação').fill('00000000')
  await tap(page, 'Ligar à minha conta')
  await page.getByText('inválidos').waitFor()
  await page.getByLabel('Documento de identificação').fill('11223344')
  await tap(page, 'Ligar à minha conta')
  await page.getByText('já tem o número de sócio').waitFor()
})
