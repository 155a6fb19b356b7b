import { expect } from 'vitest'
import { codeOn } from './wallet_phone'
import { inWebKit } from './webkit'

inWebKit(
  'a link leads to the code on a first visit, although each file of the app is lost once on the way',
  async phone => {
    await phone.open('/QMR/Wallet')
    await phone.signIn()
    await phone.see('Porta 7')
    await expect.poll(async () => codeOn(await phone.screenshot())).toMatch(/^\d+$/)
    expect(await phone.run('return getComputedStyle(document.body).fontFamily')).toContain('Archivo')
  },
  { isSignalWeak: true },
)
