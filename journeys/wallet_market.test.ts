import { expect, it } from 'vitest'
import { startApp } from './app'
import { tap } from './hands'
import { openWallet, readCode } from './wallet_phone'

const app = await startApp()

let known = ''

/** The code in the next text message that the club sends. */
async function newCode(): Promise<string> {
  const last = () => /SMS to .* (\d+)\s*$/.exec(app.printed.join(''))?.[1] ?? known
  await expect.poll(last).not.toBe(known)
  known = last()
  return known
}

it('puts a seat on sale and takes it back, each with the code from a text message', async () => {
  const page = await openWallet(app, 'ines')
  await tap(page, 'Vantix')
  await tap(page, 'Vender')
  await page.getByText('recebes 17,60 € em saldo').waitFor()
  await page.route('**/ActionApiV_SendSMS', route => route.abort())
  await tap(page, 'Receber código por SMS')
  await page.getByText('Não foi possivel enviar o código').waitFor()
  await page.unroute('**/ActionApiV_SendSMS')
  await tap(page, 'Reenviar Código')
  await page.getByText('O código segue por SMS para +351 930 *** *18.').waitFor()
  const field = page.getByLabel('Insira Código')
  await field.fill('12')
  await tap(page, 'CONFIRMAR')
  await page.getByText('Código inválido').waitFor()

  const replaced = await newCode()
  await tap(page, 'Reenviar Código')
  const valid = await newCode()
  await field.fill(replaced)
  await tap(page, 'CONFIRMAR')
  await page.getByText('Código inválido').waitFor()
  await field.fill(valid)
  await tap(page, 'CONFIRMAR')
  await page.getByRole('heading', { name: 'LUGAR EM VENDA NOS CANAIS QM QUELMAR' }).waitFor()
  await tap(page, 'FECHAR')
  await page.getByText('LUGAR EM VENDA').waitFor()

  await tap(page, 'Recuperar')
  await field.fill(await newCode())
  await tap(page, 'CONFIRMAR')
  await page.getByRole('heading', { name: 'LUGAR RECUPERADO PARA JOGO DO QM QUELMAR' }).waitFor()
  await tap(page, 'FECHAR')

  await tap(page, 'Vender')
  await tap(page, 'Receber código por SMS')
  await field.fill(await newCode())
  await tap(page, 'CONFIRMAR')
  await page.getByRole('heading', { name: 'ATINGISTE O LIMITE DE PEDIDOS NOS CANAIS QM QUELMAR' }).waitFor()
  await tap(page, 'FECHAR')
  await page.getByRole('button', { name: 'Vender' }).waitFor()
})

it('shows the code of a seat that was sold only to who asks for it', async () => {
  const page = await openWallet(app, 'vasco')
  await page.getByText('Vendido').first().waitFor()
  expect(await readCode(page)).toBe('')
  await tap(page, 'Vantix')
  await page.getByText('não abre a porta neste jogo').waitFor()
  expect(await readCode(page)).toBe('')
  await tap(page, 'Mostrar o código')
  await expect.poll(() => readCode(page)).toBe('7006324605250417')
  // Once it is renewed, it no longer asks for that.
  await tap(page, 'Renovar')
  const site = page.frameLocator('iframe')
  await site.getByRole('button', { name: 'Pagar 235,00 €' }).click()
  await site.getByText('O teu Vantix está renovado para a próxima época.').waitFor()
  await tap(page, 'Fechar e voltar à aplicação')
  await page.getByRole('button', { name: 'Renovar' }).waitFor({ state: 'detached' })
})
