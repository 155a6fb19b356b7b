/** How the newsroom has the match of the day played. */
import { page } from '../server/pages'
import { kickOff, playAt, setHub, standing } from './played_match'

/** Each under the name of its button. */
const orders: Readonly<Record<string, () => void>> = {
  'Apito inicial': kickOff,
  'Ao ritmo do relógio': () => playAt(1),
  '20 vezes mais depressa': () => playAt(20),
  'Depressa até ao próximo golo': () => playAt(600, { untilGoal: true }),
  'Depressa até ao fim': () => playAt(600),
  'Calar o direto': () => setHub('silent'),
  'Cortar o direto': () => setHub('away'),
  'Repor o direto': () => setHub('there'),
}

page('/redacao/jogo', async request => {
  const order = String((await request.formData()).get('order'))
  orders[order]?.()
  return new Response(null, { status: 303, headers: { Location: '/redacao' } })
})

/** The part of the newsroom's page that tells how the match stands. */
export const matchDesk = (): string => `<h2>O jogo</h2>
<p>${standing()}</p>
<form method="post" action="/redacao/jogo">${Object.keys(orders)
  .map(order => `<button name="order" value="${order}">${order}</button>`)
  .join('')}</form>`
