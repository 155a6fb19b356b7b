import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn } from './hands'

const app = await startApp()

/** Words that are neither English nor Spanish, and stand in no name of a club, a shop or a person. */
const portuguese = /(?<!\p{L})(?:não|uma?|em|com|sem|ou|à|às|aos?|já|são|teus?|tuas?|jogos?|sócios?|lugar)(?!\p{L})/iu

/** What shows that a screen is there, with what the club tells. */
const screens = [
  ['/QMR/Wallet', 'Gate 7', 'Puerta 7'],
  ['/QMR/GamesList', 'League', 'Liga'],
  ['/QMR/GameDetails?ExternalGameId=sr:match:4114', 'Goal by Tomé Varela', 'Gol de Tomé Varela'],
  ['/QMR/Classification', 'The bottom three go down.', 'Los tres últimos descienden.'],
  ['/QMR/PlantelList', 'Goalkeepers', 'Porteros'],
  ['/QMR/NewsDetails?NewsId=selas-2030', 'The midfielder', 'El centrocampista'],
  ['/QMR/MediaList', 'The morning rondo', 'El rondo de la mañana'],
  ['/QMR/Partners', 'Card credit', 'Saldo en la tarjeta'],
  ['/QMR/Campaigns', 'Lights on', 'Faro encendido'],
  ['/QMR/Opt_Movements', 'Club store', 'Tienda del club'],
  ['/QMR/StoreList', 'Home shirt', 'Camiseta principal'],
  ['/QMR/Settings', 'Favourites', 'Favoritos'],
  ['/QMR/Notification', 'Goals', 'Goles'],
  ['/site/LANGUAGE/loja/checkout/entrega', 'Your basket is empty', 'Tu cesta está vacía'],
] as const

it.each([
  ['en-US', 1],
  ['es-ES', 2],
] as const)('speaks one language, also where the club tells something: %s', async (locale, column) => {
  const phone = await app.newPhone({ locale })
  const page = await app.open('/QMR/Login', phone)
  await signIn(page)
  await page.getByText(column === 1 ? 'Continue to the app' : 'Ir a la app').waitFor()
  const left: string[] = []
  for (const screen of screens) {
    await page.goto(screen[0].replace('LANGUAGE', locale))
    await page.getByText(screen[column]).first().waitFor()
    const lines = (await page.locator('body').innerText()).split('\n')
    left.push(...lines.filter(line => portuguese.test(line)).map(line => `${screen[0]}: ${line}`))
  }
  expect(left).toEqual([])
})
