import { inWebKit } from './webkit'

inWebKit(
  'a supporter sees the minute of the match that is played, then a result, its line-ups and a player',
  async phone => {
    await phone.open('/redacao')
    await phone.tap('Apito inicial')
    await phone.see('Quelmar 0–0 Vilarém')
    await phone.open('/')
    await phone.see('1′')
    await phone.open('/QMR/GamesList')
    await phone.signIn()
    await phone.tap('Castro Luzim')
    await phone.see('Golo de Rui Penedo')
    await phone.tap('Formações')
    await phone.see('Suplentes')
    await phone.tap('Menu')
    await phone.tap('Plantel')
    await phone.tap('Varela')
    await phone.see('Pé preferido')
  },
)
