import { expect } from 'vitest'
import { inWebKit } from './webkit'

/** Gives the field a photo that is all green. */
const choosePhoto = `
  const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 600 })
  const context = canvas.getContext('2d')
  context.fillStyle = '#0f0'
  context.fillRect(0, 0, 600, 600)
  const done = new Promise(resolve => canvas.toBlob(resolve))
  return done.then(photo => {
    const field = document.querySelector('input[type=file]')
    const chosen = new DataTransfer()
    chosen.items.add(new File([photo], 'photo.png'))
    field.files = chosen.files
    field.dispatchEvent(new Event('change'))
  })`

/** Red, green and blue in the middle of the member's photo. */
const photoShown = `
  const context = document.createElement('canvas').getContext('2d')
  context.drawImage(document.querySelector('.member-photo'), 0, 0, 1, 1)
  return [...context.getImageData(0, 0, 1, 1).data].slice(0, 3)`

inWebKit(
  'the oldest iPhone keeps what an address is about, and cuts a photo',
  async phone => {
    await phone.open('/QMR/Settings')
    expect(await phone.run('return "size" in URLSearchParams.prototype')).toBe(false)
    await phone.signIn()
    await phone.see('Toca para mudar')
    await phone.run(choosePhoto)
    await phone.tap('Usar fotografia')
    await phone.see('Toca para mudar')
    await expect.poll(() => phone.run(photoShown)).toEqual([0, 255, 0])

    await phone.open('/QMR/NewsList')
    await phone.tap('Duarte Selas renova até 2030')
    await phone.see('numa bicicleta emprestada')
    await phone.reload()
    await phone.see('numa bicicleta emprestada')
  },
  { isOldest: true },
)
