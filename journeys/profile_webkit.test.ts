import { expect } from 'vitest'
import { inWebKit } from './webkit'

inWebKit('a member changes an address, and after a question goes on from what they tapped', async phone => {
  await phone.open('/QMR/PersonalData')
  await phone.signIn()
  await phone.fill('Morada', 'Rua da Lota, 7')
  await phone.tap('Guardar')
  await phone.see('Dados guardados.')

  await phone.open('/QMR/Settings')
  await phone.tap('Limpar os dados deste telemóvel')
  await phone.tap('Cancelar')
  await expect.poll(() => phone.run('return document.activeElement.textContent')).toMatch(/^Limpar os dados/)
})
