import { inWebKit } from './webkit'

inWebKit('a supporter sees the minute of the match that is played', async phone => {
  await phone.open('/redacao')
  await phone.tap('Apito inicial')
  await phone.see('Quelmar 0–0 Vilarém')
  await phone.open('/')
  await phone.see('1′')
})
