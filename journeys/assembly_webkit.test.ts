import { setTimeout as pause } from 'node:timers/promises'
import { expect } from 'vitest'
import { inWebKit } from './webkit'

/** On a phone that takes its time, WebKit has lost the bottom bar each time that a step came in together with the page. */
const becomeSlow = `
  const later = setTimeout
  window.setTimeout = (work, milliseconds = 0) => later(work, milliseconds + 60)`

/** Of a picture of the screen, in its lowest corner. */
const colourAtFoot = `
  const picture = new Image()
  picture.src = 'data:image/png;base64,' + arguments[0]
  return picture.decode().then(() => {
    const canvas = document.createElement('canvas').getContext('2d')
    canvas.drawImage(picture, 0, 1 - picture.height)
    return [...canvas.getImageData(0, 0, 1, 1).data.slice(0, 3)]
  })`

inWebKit('a member takes a place in the assembly', async (phone, printed) => {
  await phone.open('/QMR/AssemblyRegistration')
  await phone.fill('Número de sócio', '18442')
  await phone.fill('Número do documento', '13579246')
  await phone.tap('Não sou um robô')
  await phone.see('Verificação feita')
  await phone.run(becomeSlow)
  await phone.tap('Continuar')
  await phone.see('Confirma o telemóvel')
  // Until the step stands. One look is all there is: the picture has the browser paint what it had left out.
  await pause(1000)
  const picture = await phone.screenshot()
  expect(await phone.run(colourAtFoot, picture.toString('base64'))).toEqual([244, 244, 244])
  await phone.tap('Receber o código por SMS')
  const code = () => /assembleia.* (\d{6})/.exec(printed.join(''))?.[1]
  await expect.poll(code).toBeDefined()
  await phone.fill('Escreve o código do SMS', code() ?? '')
  await phone.tap('Fazer a inscrição')
  await phone.see('Tens lugar na assembleia')
})
