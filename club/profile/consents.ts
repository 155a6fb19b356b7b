/** What a member lets the club do with their data: a page of the club's site, which the app's settings open. */
import { newslettersOf } from '../common/account'
import { memberWith } from '../common/identity_tokens'
import { sitePage } from '../common/site'

/** The ids of those who want to hear of partners' offers. */
const wantOffers = new Set<string>()

const answerTo = (isAccepted: boolean) => (isAccepted ? 'Aceite' : 'Recusado')

sitePage('/perfil', async request => {
  const title = 'Os meus consentimentos'
  const member = memberWith(request.headers.get('Cookie') ?? '')
  if (!member) return { title, text: 'Entra primeiro na aplicação do clube e abre esta página a partir de lá.' }
  if (request.method === 'POST') {
    const isWanted = (await request.formData()).get('offers') === 'yes'
    if (isWanted) wantOffers.add(member.id)
    else wantOffers.delete(member.id)
  }
  const isWanted = wantOffers.has(member.id)
  return {
    title,
    text: 'Escolhe o que o clube pode fazer com os teus dados.',
    offers: [
      [
        'Notícias do clube por email',
        'Escolhes na aplicação, em Newsletters',
        answerTo(newslettersOf(member).length > 0),
      ],
      ['Ofertas dos parceiros', 'Descontos Zolten perto de ti', answerTo(isWanted)],
    ],
    inputs: [{ name: 'offers', value: isWanted ? 'no' : 'yes' }],
    button: isWanted ? 'Recusar as ofertas dos parceiros' : 'Aceitar as ofertas dos parceiros',
  }
})
