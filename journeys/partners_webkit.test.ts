import { inWebKit } from './webkit'

inWebKit('a member finds a partner, and what it grants', async phone => {
  await phone.open('/QMR/Partners?isFromHome=true')
  await phone.signIn()
  await phone.tap('Avançar para a App')
  await phone.tap('Comer')
  await phone.tap('Procurar em 30 parceiros')
  await phone.fill('Nome do parceiro', 'padaria mol')
  await phone.tap('Padaria Molhe')
  await phone.see('Em saldo, todos os dias')
})
