import { expect, vi } from 'vitest'
import { inWebKit } from './webkit'

vi.stubEnv('SITE', 'http://127.0.0.2/site')

inWebKit('pages of the club’s site open at the tap, also when it has a host of its own', async phone => {
  await phone.open('/QMR/StoreList')
  await phone.signIn()
  await phone.tap('Menu')
  await phone.tap('Bilhetes para jogos')
  await expect.poll(phone.pages).toBe(2)

  await phone.tap('Caneca')
  await phone.tap('Adicionar ao carrinho')
  await phone.see('Adicionado ao carrinho.')
  await phone.tap('Carrinho')
  await phone.tap('Comprar')
  await expect.poll(phone.pages).toBe(3)
})
