import { expect, it } from 'vitest'
import { startApp } from './app'
import { loseAnswer, signIn, tap } from './hands'

const app = await startApp()

it('takes a comment from a visitor who signs in on the way, answers it, and deletes both', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/StoreDetails?LocalStoreProductId=bola-oficial', phone)
  await tap(page, 'Dá-nos a tua opinião')
  await tap(page, '4 estrelas')
  const field = page.getByLabel('Comentário', { exact: true })
  await field.fill('Salta <b>bem</b>, mesmo na praia.')
  await tap(page, 'Publicar')
  await page.getByRole('dialog').getByText('O que escreveste fica guardado').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: 'Entrar' }).click()
  await signIn(page)

  await tap(page, 'Dá-nos a tua opinião')
  await page.reload()
  await tap(page, 'Dá-nos a tua opinião')
  await phone.setOffline(true)
  await tap(page, 'Publicar')
  await page.getByText('Ligação à Internet Indisponível').first().waitFor()
  await phone.setOffline(false)
  await phone.route('**/ActionApiV_versionCommentByTopic_Post', loseAnswer, { times: 1 })
  await tap(page, 'Publicar')
  await page.getByText('Comentário publicado.').waitFor()
  const own = page.getByRole('article').filter({ hasText: 'Inês Barrocas' })
  await expect.poll(() => own.evaluate(seen => seen.getBoundingClientRect().bottom < innerHeight - 140)).toBe(true)
  // What people write is shown as they wrote it.
  await own.getByText('Salta <b>bem</b>, mesmo na praia.').waitFor()
  await own.getByRole('img', { name: '4 estrelas' }).waitFor()

  await own.getByRole('button', { name: 'Responder' }).click()
  await page.getByText('Responder a Inês Barrocas').waitFor()
  // What the club has done shows, also while its list does not come.
  const lists = '**/ActionApiV_versionCommentsByTopic_Get'
  await phone.route(lists, route => route.abort())
  await field.fill('E na relva também.')
  await tap(page, 'Publicar')
  await own.getByText('E na relva também.').waitFor()
  await page.getByText('A lista pode estar incompleta').waitFor()
  await phone.unroute(lists)
  await tap(page, 'Tentar de novo')
  await page.getByText('A lista pode estar incompleta').waitFor({ state: 'detached' })
  await phone.route(lists, route => route.abort())
  for (const left of [1, 0]) {
    await own.last().getByRole('button', { name: 'Mais opções' }).click()
    await own.getByRole('button', { name: 'Apagar' }).click()
    await expect.poll(() => own.count()).toBe(left)
  }
})
