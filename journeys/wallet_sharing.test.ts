import { expect, it } from 'vitest'
import { startApp } from './app'
import { loseAnswer, tap } from './hands'
import { openWallet, readCode, restart } from './wallet_phone'

const app = await startApp()

it('tells why the seat of a new pass can not be lent yet', async () => {
  const page = await openWallet(app, 'tomas')
  await tap(page, 'Vantix')
  await tap(page, 'Partilhar')
  await page.getByRole('heading', { name: 'O teu lugar está bloqueado até' }).waitFor()
})

it('lends a seat twice, to a member and to an email address, and no third time', async () => {
  const ines = await openWallet(app, 'ines')
  const tomas = await openWallet(app, 'tomas')
  await tap(ines, 'Vantix')

  await tap(ines, 'Partilhar')
  await tap(ines, 'Nº de Sócio')
  await ines.getByLabel('número de sócio').fill('99999')
  await tap(ines, 'Partilhar lugar')
  await ines.getByText('Não encontrámos ninguém com esse contacto no clube.').waitFor()
  await ines.getByLabel('número de sócio').fill('20917')
  await ines.getByText('Não encontrámos ninguém').waitFor({ state: 'detached' })
  // The club lends the seat, but its answer is lost on the way.
  await ines.route('**/ActionApiV_VantixShare', loseAnswer)
  await tap(ines, 'Partilhar lugar')
  await ines.getByRole('heading', { name: 'VANTIX PARTILHADO COM SÓCIO NÚMERO 20917' }).waitFor()
  await tap(ines, 'FECHAR')
  await ines.unroute('**/ActionApiV_VantixShare')
  await ines.getByText('não abre a porta neste jogo').waitFor()

  await restart(tomas)
  await tap(tomas, 'Vantix')
  await tomas.getByText('VANTIX EMPRESTADO').waitFor()
  await expect.poll(() => readCode(tomas)).toMatch(/^70052/)
  await tap(tomas, 'Seguinte')
  await expect.poll(() => readCode(tomas)).toMatch(/^70041/)
  await tomas.getByRole('button', { name: 'Ampliar o código' }).last().click()
  await tomas.getByRole('heading', { name: 'Entrar no estádio' }).waitFor()

  const recall = ines.getByRole('button', { name: 'Recuperar' })
  await ines.context().setOffline(true)
  await expect.poll(() => recall.isDisabled()).toBe(true)
  await ines.context().setOffline(false)
  await recall.click()
  await ines.getByText('Evento de VANTIX recuperado').waitFor()
  // Whoever comes back to the app finds the news, and no other code in the place of the one that is gone.
  await tomas.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await tomas.getByText('Este lugar já não está na tua carteira.').waitFor()
  await tomas.getByText('Tomás Quintela').waitFor()
  await tomas.getByText('VANTIX EMPRESTADO').waitFor({ state: 'hidden' })

  await tap(ines, 'Partilhar')
  await tap(ines, 'Email')
  await ines.getByRole('textbox', { name: 'email' }).fill('rita@quelmar.example')
  await tap(ines, 'Partilhar lugar')
  await ines.getByRole('heading', { name: 'VANTIX PARTILHADO COM O rita@quelmar.example' }).waitFor()
  await tap(ines, 'FECHAR')

  const rita = await openWallet(app, 'rita')
  await tap(rita, 'Vantix')
  await tap(rita, 'Devolver')
  await rita.getByRole('dialog').getByRole('button', { name: 'Devolver' }).click()
  await rita.getByText('Evento de VANTIX devolvido').waitFor()
  await rita.getByRole('button', { name: 'Comprar Vantix' }).waitFor()

  await restart(ines)
  await tap(ines, 'Vantix')
  await tap(ines, 'Partilhar')
  await tap(ines, 'Email')
  await ines.getByRole('textbox', { name: 'email' }).fill('rita@quelmar.example')
  await tap(ines, 'Partilhar lugar')
  await ines.getByText('Já fizeste os 2 pedidos permitidos para este jogo.').waitFor()
})
