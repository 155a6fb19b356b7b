import { expect } from 'vitest'
import { inWebKit } from './webkit'

inWebKit('a member reads an article from far down the list, and comes back there', async phone => {
  await phone.open('/QMR/MediaList')
  await phone.signIn()
  await phone.see('O rondo da manhã')
  await phone.tap('Menu')
  await phone.tap('Notícias')
  await phone.tap('Valadas: «Jogámos')
  await phone.see('Notícia seguinte')
  await phone.tap('Voltar')
  await phone.see('Todos')
  expect(await phone.showsBottomBar()).toBe(true)
})
