import { setTimeout as pause } from 'node:timers/promises'
import type { Locator } from 'playwright-core'
import { it } from 'vitest'
import { startApp } from './app'

const app = await startApp()

it('leads a person who only has a keyboard to a product and back to its place, and to what is wrong in a form', async () => {
  const page = await app.open('/QMR/StoreList', await app.membersPhone())
  const { keyboard } = page
  const focused = (what: Locator) => what.and(page.locator(':focus'))
  const button = (name: string) => page.getByRole('button', { name })
  async function tabTo(what: Locator): Promise<void> {
    await what.waitFor()
    for (let steps = 0; steps < 50 && (await focused(what).count()) === 0; steps++) await keyboard.press('Tab')
    await focused(what).waitFor()
  }

  await page.route('**/ActionApi_CommerceProductByIdGet', async route => {
    // Long after the screen has moved in, which then is drawn anew, heading and all.
    await pause(800)
    await route.continue()
  })
  await tabTo(button('Toalha de praia'))
  await keyboard.press('Enter')
  await button('Adicionar ao carrinho').waitFor()
  await focused(page.getByRole('heading', { name: 'Toalha de praia' })).waitFor()
  await keyboard.press('Shift+Tab')
  await keyboard.press('Enter')
  await focused(button('Toalha de praia')).waitFor()
  await keyboard.press('Tab')
  await focused(button('Mini bola')).waitFor()

  // The way back stays under whoever has reached it before the product has come.
  await keyboard.press('Enter')
  await focused(page.getByRole('heading', { name: 'Mini bola' })).waitFor()
  await keyboard.press('Shift+Tab')
  await button('Adicionar ao carrinho').waitFor()
  await keyboard.press('Enter')
  await focused(button('Mini bola')).waitFor()

  // Whoever goes on while a screen still moves in is not taken back to its name.
  await button('Início').press('Enter')
  await page.waitForURL('**/QMR/Homescreen')
  await keyboard.press('Tab')
  await pause(1000)
  await focused(button('Jogos')).waitFor({ timeout: 1000 })

  await page.goto('/QMR/PersonalData')
  await tabTo(page.getByRole('tab', { name: 'Perfil' }))
  await keyboard.press('ArrowRight')
  await keyboard.press('ArrowRight')
  const field = (name: string) => page.getByLabel(name, { exact: true })
  await tabTo(field('Palavra-passe atual'))
  await keyboard.type('Errada-1912')
  await keyboard.press('Tab')
  await keyboard.type('curta')
  await keyboard.press('Tab')
  await keyboard.type('outra')
  // The first field that is wrong, each time.
  for (const [name, typed] of [
    ['Palavra-passe nova', 'Maresia-7'],
    ['Repete a palavra-passe nova', 'Maresia-7'],
    ['Palavra-passe atual', ''],
  ] as const) {
    await keyboard.press('Enter')
    await focused(field(name)).waitFor()
    await keyboard.press('Control+A')
    await keyboard.type(typed)
  }
})
