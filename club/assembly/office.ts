/** The assembly's office, "/club/assembleia": whoever opens it decides what is open, and reads the result at the end. */
import { lists } from '../../src/assembly/lists'
import { page, webPage } from '../server/pages'
import { ballot, decide, type Period, periods, results } from './ballot'
import { humanCheck } from './human_check'

const names: Readonly<Record<Period, string>> = { before: 'Ainda não abriu', open: 'Aberta', over: 'Terminou' }

const choice = (name: string, label: string, chosen: string, options: Readonly<Record<string, string>>) =>
  `<p><label>${label} <select name="${name}">${Object.entries(options)
    .map(([value, text]) => `<option value="${value}"${value === chosen ? ' selected' : ''}>${text}</option>`)
    .join('')}</select></label></p>`

/** While the vote goes on, nobody sees how it stands. A result is final: who opens the vote again begins another one. */
const resultsShown = () =>
  results
    .map((votes, index) => {
      const heading = index === 0 && periods.vote === 'over' ? 'Resultado' : 'Resultado de uma votação anterior'
      const ofLists = lists.map(
        ({ number, letter, name }) => `<li>${letter}, ${name}: ${votes.get(String(number)) ?? 0} votos</li>`,
      )
      return `<h2>${heading}</h2><ul>${ofLists.join('')}</ul>`
    })
    .join('')

const turnout = (count: number) => (count === 1 ? 'Já votou 1 sócio.' : `Já votaram ${count} sócios.`)

const form = () => `<!doctype html>
<html lang="pt"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Assembleia geral</title>
<h1>Assembleia geral</h1>
<p>${turnout(ballot.voted.size)}</p>
${resultsShown()}
<form method="post">
${choice('registration', 'Inscrição', periods.registration, names)}
${choice('vote', 'Votação', periods.vote, names)}
${periods.vote === 'over' ? '<p>Este resultado é final. Se a votação abrir outra vez, começa uma nova: todos os inscritos votam de novo.</p>' : ''}
${choice('humanCheck', 'Verificação humana', String(humanCheck.isRefusing), { false: 'Aceita', true: 'Recusa' })}
<button>Guardar</button></form>`

const isPeriod = (value: unknown): value is Period => typeof value === 'string' && Object.hasOwn(names, value)

page('/club/assembleia', async request => {
  if (request.method === 'POST') {
    const chosen = Object.fromEntries(await request.formData())
    const { registration, vote } = { ...periods, ...chosen }
    if (isPeriod(registration) && isPeriod(vote)) decide({ registration, vote })
    humanCheck.isRefusing = chosen.humanCheck === 'true'
  }
  return webPage(form())
})
