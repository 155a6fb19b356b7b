import { inWebKit } from './webkit'

inWebKit('a member has a shirt printed and puts it into the basket', async phone => {
  await phone.open('/QMR/StoreList')
  await phone.signIn()
  await phone.tap('Terceira camisola')
  await phone.fill('Nome', 'Barrocas')
  await phone.fill('Número', '18')
  await phone.tap('XL')
  await phone.tap('Adicionar ao cesto')
  await phone.see('Adicionado ao cesto.')
})
