import { expect } from 'vitest'
import { codeOn } from './wallet_phone'
import { inWebKit } from './webkit'

inWebKit('a member signs in and has the code', async phone => {
  await phone.open('/QMR/Wallet')
  await phone.signIn()
  await phone.see('Porta 7')
  await expect.poll(async () => codeOn(await phone.screenshot())).toMatch(/^\d+$/)
})

/** In parts of the space between the page's margins. */
const lineWidth = `return document.fonts.ready.then(() => document.querySelector('.full-line > span > span').offsetWidth / 350)`

inWebKit(
  'the wallet names the gate from margin to margin, also when it is opened anew and without a signal',
  async phone => {
    const lineFills = () => expect.poll(() => phone.run<number>(lineWidth)).toBeCloseTo(1, 1)
    await phone.open('/QMR/Wallet')
    await phone.signIn()
    await phone.see('Porta 7')
    await phone.reload()
    await lineFills()
    phone.loseSignal()
    await phone.reload()
    await phone.see('Porta 7')
    await lineFills()
  },
)
