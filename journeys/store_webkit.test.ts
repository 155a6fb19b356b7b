import { inWebKit } from './webkit'

inWebKit('a member has a shirt printed, and buys it', async phone => {
  await phone.open('/QMR/StoreList')
  await phone.signIn()
  await phone.tap('Terceira camisola')
  await phone.fill('Nome', 'Barrocas')
  await phone.fill('Número', '18')
  await phone.tap('XL')
  await phone.tap('Adicionar ao carrinho')
  await phone.see('Adicionado ao carrinho.')

  await phone.tap('Carrinho')
  await phone.see('XL, BARROCAS 18')
  await phone.tap('Tem um voucher promocional')
  await phone.fill('Nº Voucher Promocional', 'FAROL5')
  await phone.tap('Validar')
  await phone.see('Voucher Promocional adicionado')
  await phone.see('Chega até')
  await phone.tap('Comprar')
  await phone.tap('Pagar')
  await phone.see('Recebemos a encomenda')
})
