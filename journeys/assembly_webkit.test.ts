import { expect } from 'vitest'
import { inWebKit } from './webkit'

/** On a phone that takes its time, WebKit has lost the bottom bar each time that a step came in together with the page. */
const becomeSlow = `
  const later = setTimeout
  window.setTimeout = (work, milliseconds = 0) => later(work, milliseconds + 60)`

inWebKit('a member takes a place in the assembly', async (phone, printed) => {
  await phone.open('/QMR/AssemblyRegistration')
  await phone.fill('Número de sócio', '18442')
  await phone.fill('Número do documento', '13579246')
  await phone.tap('Não sou um robô')
  await phone.see('Verificação feita')
  await phone.run(becomeSlow)
  await phone.tap('Continuar')
  await phone.see('Confirma o telemóvel')
  expect(await phone.showsBottomBar()).toBe(true)
  await phone.tap('Receber o código por SMS')
  const code = () => /assembleia.* (\d{6})/.exec(printed.join(''))?.[1]
  await expect.poll(code).toBeDefined()
  await phone.fill('Escreve o código do SMS', code() ?? '')
  await phone.tap('Fazer a inscrição')
  await phone.see('Tens lugar na assembleia')
})
