import { expect, it } from 'vitest'
import { homeMatches, league } from '../club/matches/season'
import { startApp } from './app'
import { pull, signIn, tap } from './hands'
import { openWallet, readCode } from './wallet_phone'

const app = await startApp()

it('opens the gate without a connection, with every code that the club has issued', async () => {
  const phone = await app.newPhone()
  const issued: Record<string, string[]> = {}
  phone.on('response', async answer => {
    const [, action] = /ActionSync_(\w+)$/.exec(answer.url()) ?? []
    if (!action) return
    // A page that has gone on no longer knows what it was answered.
    const text = await answer.text().catch(() => '')
    const codes = [...text.matchAll(/"barcode":"(\w+)"/gi)].map(([, code = '']) => code)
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
  // For the same match there is a ticket, too; the member's own seat comes first.
  await expect.poll(() => readCode(page)).toBe(Vantix[0])
  for (const [entry, code] of [
    ['Cartão de sócio', MemberInfo[0]],
    ['Vantix', Vantix[0]],
    ['Bilhetes', Tickets[0]],
  ] as const) {
    await tap(page, entry)
    await page.getByRole('heading', { name: entry }).waitFor()
    await expect.poll(() => readCode(page)).toBe(code)
    if (entry === 'Cartão de sócio') await page.getByText('12,84 €').waitFor()
    // As it is read out: another order would name a wrong gate.
    if (entry === 'Vantix') expect(await page.getByRole('main').ariaSnapshot()).toContain('Porta 7 Sector N12 Fila Q')
    if (entry === 'Bilhetes') {
      await tap(page, 'Seguinte')
      await expect.poll(() => readCode(page)).toBe(Tickets[1])
      await page.getByRole('button', { name: 'Ampliar o código' }).last().click()
      await page.getByText('Estádio da Foz').waitFor()
      await expect.poll(() => readCode(page)).toBe(Tickets[1])
      await page.goBack()
      await page.getByText('Quelmar X Cerzeda').waitFor()
    }
    await tap(page, 'Voltar')
    await page.getByRole('heading', { name: 'Carteira', exact: true }).waitFor()
  }
})

it('has the codes at the gate, though none came at the sign-in and nobody has opened the wallet since', async () => {
  const phone = await app.newPhone()
  const codes = /ActionSync_(Vantix|Tickets)$/
  await phone.route(codes, route => route.abort())
  const page = await app.open('/QMR/Login', phone)
  const lost = page.waitForEvent('requestfailed', request => codes.test(request.url()))
  await signIn(page)
  await tap(page, 'Avançar para a App')
  await lost
  await phone.unroute(codes)
  const passes = page.waitForResponse('**/ActionSync_Vantix')
  await page.reload()
  await passes
  await page.getByText('O teu lugar').first().waitFor()
  await phone.setOffline(true)
  await tap(page, 'Carteira')
  await expect.poll(() => readCode(page)).toBe('7004118442260714')
})

it('shows whole codes on a phone that is held sideways, and on a small one, also with large letters', async () => {
  const page = await openWallet(app, 'ines', await app.newPhone({ viewport: { width: 844, height: 390 } }))
  await expect.poll(() => readCode(page)).toBe('7004118442260714')
  for (const [entry, code] of [
    ['Bilhetes', '8811518442150526'],
    ['Vantix', '7004118442260714'],
  ] as const) {
    await tap(page, entry)
    await expect.poll(() => readCode(page)).toBe(code)
    await tap(page, 'Ampliar o código')
    await page.getByRole('heading', { name: entry }).waitFor({ state: 'detached' })
    await expect.poll(() => readCode(page)).toBe(code)
    await page.goBack()
    await tap(page, 'Voltar')
    await page.getByRole('heading', { name: 'Carteira', exact: true }).waitFor()
  }
  await page.setViewportSize({ width: 320, height: 568 })
  await expect.poll(() => readCode(page)).toBe('7004118442260714')
  await page.evaluate(() => {
    document.documentElement.style.fontSize = '200%'
  })
  await expect.poll(() => readCode(page)).toBe('7004118442260714')
  await tap(page, 'Vantix')
  await expect.poll(() => readCode(page)).toBe('7004118442260714')
  await page.setViewportSize({ width: 568, height: 320 })
  await expect.poll(() => readCode(page)).toBe('7004118442260714')
})

it('shows the code black on white in a browser that darkens pages, and in one with colours of its own', async () => {
  const page = await app.open('/QMR/Wallet', await app.membersPhone())
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setAutoDarkModeOverride', { enabled: true })
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme })
    await expect.poll(() => readCode(page)).toBe('7004118442260714')
  }
  await browser.send('Emulation.setAutoDarkModeOverride', { enabled: false })
  await page.emulateMedia({ colorScheme: 'dark', forcedColors: 'active' })
  await expect.poll(() => readCode(page)).toBe('7004118442260714')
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
  // What was closed by taps costs the next entry no press of the back key.
  await tap(page, 'Vantix')
  await tap(page, 'Ampliar o código')
  await tap(page, 'Voltar')
  await tap(page, 'Voltar')
  await tap(page, 'Bilhetes')
  await page.getByText('Não é possível mostrar este código.').waitFor()
  await tap(page, 'Seguinte')
  await expect.poll(() => readCode(page)).toBe('8820318442140973')
  await tap(page, 'Anterior')

  barcode = 'PORTA 7'
  // The first refresh may still be under way, and takes no other beside it.
  await expect
    .poll(async () => {
      await pull(page)
      return readCode(page)
    })
    .toBe(barcode)
  // What arrives doesn't close the entry; the back key does.
  await page.getByRole('heading', { name: 'Bilhetes' }).waitFor()
  await page.goBack()
  await page.getByRole('heading', { name: 'Carteira', exact: true }).waitFor()
})

it('shows a code as soon as its encoder has come through, even on a phone that is full', async () => {
  const phone = await app.newPhone({ serviceWorkers: 'block' })
  await phone.addInitScript(() => {
    const { setItem } = Storage.prototype
    Storage.prototype.setItem = function (name, text) {
      if (text.length > 100) throw new DOMException('No room', 'QuotaExceededError')
      setItem.call(this, name, text)
    }
  })
  let asked = 0
  await phone.route('**/code_drawing-*.js', route => (asked++ < 2 ? route.abort() : route.continue()))
  const page = await openWallet(app, 'ines', phone)
  await page.getByText('O código ainda não chegou ao telemóvel.').waitFor()
  await expect.poll(() => readCode(page)).not.toBe('')
})

it('keeps up with the matches while it stays open', async () => {
  const [match] = homeMatches(league).filter(({ score }) => !score)
  const page = await openWallet(app, 'ines')
  const returnAfter = async (hours: number) => {
    await page.clock.setFixedTime(Number(match?.kickOff) + hours * 60 * 60 * 1000)
    await tap(page, 'Vantix')
  }
  await returnAfter(-1)
  await page.getByRole('button', { name: 'Partilhar' }).waitFor()
  await tap(page, 'Voltar')
  await returnAfter(1)
  await page.getByText('Quelmar X Vilarém').waitFor()
  expect(await page.getByRole('button', { name: 'Partilhar' }).count()).toBe(0)
  await tap(page, 'Voltar')
  await returnAfter(4)
  await page.getByText('Quelmar X Serralume').waitFor()
  await tap(page, 'Voltar')
  await page.getByRole('button', { name: /^Bilhetes\s*Cerzeda/ }).waitFor()
  // After the season the pass lies behind the member card.
  await returnAfter(24 * 300)
  await tap(page, 'Voltar')
  await page.getByText('Sem jogos').waitFor()
  expect(await page.locator('.card-name').allInnerTexts()).toEqual(['Vantix', 'Cartão de sócio'])
})

it("offers the shop's pages to who has nothing yet, but only once the club has said so", async () => {
  const phone = await app.newPhone()
  await phone.route('**/ActionSync_Tickets', route => route.abort())
  const page = await openWallet(app, 'rita', phone)
  await page.getByText('A carteira ainda não chegou ao telemóvel').waitFor()
  await phone.unroute('**/ActionSync_Tickets')
  await tap(page, 'Tentar de novo')
  await page.getByRole('button', { name: 'Adesão Sócio' }).waitFor()
  // What was bought there belongs into the wallet at once.
  const refresh = page.waitForRequest('**/ActionSync_Tickets')
  for (const [button, path] of [
    ['Adesão Sócio', '/loja/socios'],
    ['Comprar Vantix', '/loja/bilhetes/vantix'],
    ['Comprar Bilhetes', '/loja/bilhetes/jogos'],
  ] as const) {
    await tap(page, button)
    await page.waitForFunction(path => document.querySelector('iframe')?.src.endsWith(path), `pt-PT${path}`)
    await tap(page, 'Fechar e voltar à aplicação')
  }
  await refresh
})

it('says that a code may be missing until the club has told of all of them', async () => {
  const phone = await app.newPhone()
  await phone.route('**/ActionSync_Vantix', route => route.abort())
  const page = await openWallet(app, 'tomas', phone)
  await page.getByText('Podem faltar códigos').waitFor()
  await phone.unroute('**/ActionSync_Vantix')
  await tap(page, 'Tentar de novo')
  await page.getByText('Porta 3').waitFor()
  expect(await page.getByText('Podem faltar códigos').count()).toBe(0)
})
