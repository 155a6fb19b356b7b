import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { loseSignalAfter, tap } from './hands'

const app = await startApp()

const documents = { '18442': '13579246', '20917': '24681357', '24605': '35792468' }

/** What the assembly's office decides. */
const decide = (page: Page, form: Readonly<Record<string, string>>) => page.request.post('/club/assembleia', { form })

/** Whoever goes by keyboard or by ear stands there now. */
const standOn = (page: Page, text: string) => page.locator(':focus', { hasText: text }).waitFor()

async function goOnAs(page: Page, member: keyof typeof documents): Promise<void> {
  await page.getByLabel('Número de sócio').fill(member)
  await page.getByLabel('Número do documento').fill(documents[member])
  await page.getByRole('checkbox').click()
  await standOn(page, 'Verificação feita')
  await tap(page, 'Continuar')
}

/** Has a code sent, and answers it. */
async function receiveCode(page: Page): Promise<string> {
  const sent = app.printed.length
  await tap(page, 'Receber o código por SMS')
  await page.getByRole('heading', { name: 'Escreve o código do SMS' }).waitFor()
  const code = () => /assembleia.* (\d{6})/.exec(app.printed.slice(sent).join(''))?.[1]
  await expect.poll(code).toBeDefined()
  return code() ?? ''
}

it('leads from the menu to a place in the assembly and to a vote, which counts once though its answer is lost', async () => {
  const page = await app.open('/QMR/Language')
  // The sign-in to a station's network.
  const instead = { contentType: 'text/html', body: '<h1>Wi-Fi</h1>' }
  await page.route('**/recaptcha/api.js?*', route => route.fulfill(instead), { times: 1 })
  await tap(page, 'Menu')
  await tap(page, 'Inscrição na assembleia')
  await tap(page, 'Tentar de novo')
  await decide(page, { humanCheck: 'true' })
  await goOnAs(page, '18442')
  await page.getByText('A verificação não foi aceite.').waitFor()
  await decide(page, { humanCheck: 'false' })
  await goOnAs(page, '18442')
  expect(await page.getByLabel('Telemóvel').inputValue()).toBe('+351 930 *** *18')
  const code = await receiveCode(page)
  const field = page.getByLabel('Escreve o código do SMS')
  await field.fill(code === '123456' ? '654321' : '123456')
  await tap(page, 'Fazer a inscrição')
  await page.getByText('O código não está certo').waitFor()
  await page.getByRole('checkbox').click()
  await field.fill(`${code.slice(0, 3)} ${code.slice(3)}`)
  await standOn(page, 'Fazer a inscrição')
  await tap(page, 'Fazer a inscrição')
  await standOn(page, 'Tens lugar na assembleia, com 5 votos.')

  await tap(page, 'Menu')
  await tap(page, 'Votar na assembleia')
  await goOnAs(page, '18442')
  await page.getByRole('radio', { name: 'Do cais ao estádio' }).click()
  await field.fill(await receiveCode(page))
  const regainSignal = await loseSignalAfter('Assembly_AddVote', page.context())
  await tap(page, 'Votar na lista B')
  await page.getByText('Não sabemos se chegou ao clube.').waitFor()
  await regainSignal()
  await page.getByText('Os teus 5 votos estão na urna.').waitFor()

  await page.reload()
  await goOnAs(page, '18442')
  await page.getByText('Os teus 5 votos estão na urna.').waitFor()
  const office = await decide(page, { vote: 'over' })
  expect(await office.text()).toContain('B, Do cais ao estádio: 5 votos')
  await decide(page, { vote: 'open' })
})

it('tells whoever voted too late that it did not count, also after a reload', async () => {
  const page = await app.open('/QMR/AssemblyVoting')
  await goOnAs(page, '24605')
  const choose = () => page.getByRole('radio', { name: 'Contas à vista' }).click()
  await choose()
  const code = await receiveCode(page)
  // Made just as the page loads anew, a step's entry takes the place of the one below it, and counts one too many.
  await page.waitForFunction(() => history.state.layers === 2)
  await page.evaluate(() => history.replaceState({ ...history.state, layers: 3 }, ''))
  // The code that the member has in the hand still serves, without another message.
  await page.reload()
  await goOnAs(page, '24605')
  await choose()
  await tap(page, 'Receber o código por SMS')
  await page.getByLabel('Escreve o código do SMS').fill(code)
  const phone = page.context()
  await page.route('**/ActionAssembly_AddVote', async route => {
    await phone.setOffline(true)
    await route.abort()
  })
  await tap(page, 'Votar na lista C')
  await page.getByText('Não sabemos se chegou ao clube.').waitFor()
  await decide(page, { vote: 'over' })
  await phone.setOffline(false)
  await page.getByText('O teu voto não chegou ao clube antes do fim.').waitFor()
  await page.reload()
  await tap(page, 'Ver se o meu voto chegou')
  await goOnAs(page, '24605')
  await page.getByText('O teu voto não chegou ao clube antes do fim.').waitFor()
  await decide(page, { vote: 'open' })
})

it('says why nothing can be done now, or by this member, and offers nothing', async () => {
  const page = await app.open('/QMR/AssemblyRegistration')
  await goOnAs(page, '20917')
  await page.getByText('Tens quotas em atraso.').waitFor()
  expect(await page.getByRole('button', { name: 'SMS' }).count()).toBe(0)
  // Nobody presses the back key before the step has its place in the history.
  await page.waitForFunction(() => history.state.layers > 0)
  await page.goBack()
  await standOn(page, 'Quem és?')

  for (const [vote, notice] of [
    ['before', 'A votação ainda não abriu.'],
    ['over', 'Já não se pode votar.'],
  ] as const) {
    await decide(page, { vote })
    await page.goto('/QMR/AssemblyVoting')
    await standOn(page, notice)
    expect(await page.getByRole('textbox').count()).toBe(0)
  }
})
