import { inWebKit } from './webkit'

inWebKit('a member changes an address', async phone => {
  await phone.open('/QMR/PersonalData')
  await phone.signIn()
  await phone.fill('Morada', 'Rua da Lota, 7')
  await phone.tap('Guardar')
  await phone.see('Dados guardados.')
})
