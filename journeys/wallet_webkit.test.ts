import { expect } from 'vitest'
import { codeOn } from './wallet_phone'
import { inWebKit } from './webkit'

inWebKit('a member signs in and has the code', async phone => {
  await phone.open('/QMR/Wallet')
  await phone.signIn()
  await phone.see('Porta 7')
  await expect.poll(async () => codeOn(await phone.screenshot())).toMatch(/^\d+$/)
})
