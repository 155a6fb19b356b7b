/** The assembly's office, "/club/assembleia": whoever opens it decides what is open, and reads the result at the end. */
import { lists } from '../../src/assembly/lists'
import { page, webPage } from '../server/pages'
import { ballot, type Period, periods } from './ballot'
import { humanCheck } from './human_check'

const names: Readonly<Record<Period, string>> = { before: 'Ainda não abriu', open: 'Aberta', over: 'Terminou' }

const choice = (name: string, label: string, chosen: string, options: Readonly<Record<string, string>>) =>
  `<p><label>${label} <select name="${name}">${Object.entries(options)
    .map(([value, text]) => `<option value="${value}"${value === chosen ? ' selected' : ''}>${text}</option>`)
    .join('')}</select></label></p>`

/** While the vote goes on, nobody sees how it stands. */
const result = () =>
  periods.vote === 'over'
    ? `<h2>Resultado</h2><ul>${lists
        .map(
          ({ number, letter, name }) => `<li>${letter}, ${name}: ${ballot.votes.get(String(number)) ?? 0} votos</li>`,
        )
        .join('')}</ul>`
    : ''

const form = () => `<!doctype html>
<html lang="pt"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Assembleia geral</title>
<h1>Assembleia geral</h1>
<p>Já votaram ${ballot.voted.size} sócios.</p>
${result()}
<form method="post">
${choice('registration', 'Inscrição', periods.registration, names)}
${choice('vote', 'Votação', periods.vote, names)}
${choice('humanCheck', 'Verificação humana', String(humanCheck.isRefusing), { false: 'Aceita', true: 'Recusa' })}
<button>Guardar</button></form>`

const isPeriod = (value: unknown): value is Period => typeof value === 'string' && Object.hasOwn(names, value)

page('/club/assembleia', async request => {
  if (request.method === 'POST') {
    const chosen = Object.fromEntries(await request.formData())
    for (const name of ['registration', 'vote'] as const) if (isPeriod(chosen[name])) periods[name] = chosen[name]
    humanCheck.isRefusing = chosen.humanCheck === 'true'
  }
  return webPage(form())
})
