import { expect, it } from 'vitest'
import { startApp } from './app'
import { pull, tap } from './hands'
import { openWallet, readCode } from './wallet_phone'

const app = await startApp()

it('opens the gate without a connection, with every code that the club has issued', async () => {
  const phone = await app.newPhone()
  const issued: Record<string, string[]> = {}
  phone.on('response', async answer => {
    const [, action] = /ActionSync_(\w+)$/.exec(answer.url()) ?? []
    if (!action) return
    const codes = [...(await answer.text()).matchAll(/"barcode":"(\w+)"/gi)].map(([, code = '']) => code)
    if (codes.length) issued[action] = codes
  })
  const page = await openWallet(app, 'ines', phone)
  await page.getByText('Porta 7').waitFor()
  await tap(page, 'Cartão de sócio')
  await page.getByText('12,84 €').waitFor()
  await page.waitForFunction(() => navigator.serviceWorker.ready)

  await phone.setOffline(true)
  await page.reload()
  const { MemberInfo = [], Vantix = [], Tickets = [] } = issued
  await expect.poll(() => readCode(page)).toBe(Tickets[0])
  for (const [entry, code] of [
    ['Cartão de sócio', MemberInfo[0]],
    ['Vantix', Vantix[0]],
    ['Bilhetes', Tickets[0]],
  ] as const) {
    await tap(page, entry)
    await page.getByRole('heading', { name: entry }).waitFor()
    await expect.poll(() => readCode(page)).toBe(code)
    if (entry === 'Cartão de sócio') await page.getByText('12,84 €').waitFor()
    if (entry === 'Bilhetes') {
      await tap(page, '2 de 2')
      await expect.poll(() => readCode(page)).toBe(Tickets[1])
    }
    await tap(page, 'Voltar')
    await page.getByRole('heading', { name: 'Carteira' }).waitFor()
  }
})

it('draws a code anew when it changes, and says which one can not be drawn', async () => {
  const phone = await app.newPhone()
  let barcode = 'x'.repeat(3000)
  await phone.route('**/ActionSync_Tickets', async route => {
    const answer = await route.fetch()
    const outputs = await answer.json()
    const [first] = outputs.TicketList
    if (first) first.Barcode = barcode
    await route.fulfill({ response: answer, json: outputs })
  })
  const page = await openWallet(app, 'ines', phone)
  await tap(page, 'Bilhetes')
  await page.getByText('Não é possível mostrar este código.').waitFor()
  await tap(page, '2 de 2')
  await expect.poll(() => readCode(page)).toBe('8820318442140973')
  await tap(page, '1 de 2')

  barcode = 'PORTA 7'
  await pull(page)
  await expect.poll(() => readCode(page)).toBe(barcode)
  // What arrives doesn't close the entry; the back key does.
  await page.getByRole('heading', { name: 'Bilhetes' }).waitFor()
  await page.goBack()
  await page.getByRole('heading', { name: 'Carteira' }).waitFor()
})

it("offers the shop's pages where there is nothing to show yet", async () => {
  const page = await openWallet(app, 'rita')
  for (const [button, path] of [
    ['Adesão Sócio', '/loja/socios'],
    ['Comprar Vantix', '/loja/bilhetes/vantix'],
    ['Comprar Bilhetes', '/loja/bilhetes/jogos'],
  ] as const) {
    await tap(page, button)
    await page.waitForFunction(path => document.querySelector('iframe')?.src.endsWith(path), `pt-PT${path}`)
    await tap(page, 'Fechar e voltar à aplicação')
  }
})
