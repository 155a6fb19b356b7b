import { expect, it } from 'vitest'
import { matches } from '../club/matches/season'
import { startApp } from './app'
import { tap } from './hands'
import { openWallet } from './wallet_phone'

const app = await startApp()

it('offers the wallet alone to who stands at the stadium with a seat for tonight, and the whole app elsewhere', async () => {
  const stadium = { latitude: 38.5229, longitude: -8.8931 }
  const phone = await app.newPhone({ geolocation: stadium, permissions: ['geolocation'] })
  const page = await openWallet(app, 'ines', phone)
  await page.getByText('Porta 7').waitFor()
  const tonight = matches.find(({ score }) => !score)
  await phone.clock.setFixedTime(Number(tonight?.kickOff) - 60 * 60 * 1000)

  await page.goto('/')
  const atStadium = page.getByRole('heading', { name: 'no estádio' })
  await atStadium.waitFor()
  expect(await page.getByRole('button').count()).toBe(1)
  await tap(page, 'Abrir a carteira')
  await page.getByText('Porta 7').waitFor()

  await phone.setGeolocation({ latitude: 38.7, longitude: -9.1 })
  await page.goto('/')
  await page.getByRole('heading', { name: 'Quelmar', exact: true }).waitFor()
  expect(await atStadium.count()).toBe(0)
})
