/** The betting partner's page, as far as the app opens it. */
import { page, webPage } from '../server/pages'
import { matchesAhead } from './season'

page('/placard/page', () => {
  const [next] = matchesAhead()
  const outcomes = next ? [next.home.shortName, 'Empate', next.away.shortName] : []
  const odds = outcomes.map((outcome, index) => `<li>${outcome}: ${(1.7 + index * 0.9).toFixed(2)}</li>`)
  const html = `<!doctype html><html lang="pt"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Placard</title><h1>Placard</h1><p>Aposta com cabeça. Só para maiores de 18 anos.</p><ul>${odds.join('')}</ul>`
  return webPage(html)
})
