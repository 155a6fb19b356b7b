/** What the pages of the club's identity provider look like. */
import archivo from '@fontsource-variable/archivo/files/archivo-latin-standard-normal.woff2?inline'
import { escaped, page } from '../server/pages'
import style from './identity.css?raw'

const kept = { 'Cache-Control': 'public, max-age=86400' }

page('/identidade/estilo.css', () => new Response(style, { headers: { ...kept, 'Content-Type': 'text/css' } }))
page(
  '/identidade/archivo.woff2',
  () =>
    new Response(Buffer.from(archivo.split(',')[1] ?? '', 'base64'), {
      headers: { ...kept, 'Content-Type': 'font/woff2' },
    }),
)

/** On a phone an answer leaves for an address that no page has, so a form must be allowed to end there. */
const securityPolicy = [
  "default-src 'none'",
  "style-src 'self'",
  "font-src 'self'",
  "form-action 'self' urn:",
  "frame-ancestors 'self'",
  "base-uri 'none'",
].join('; ')

interface Input {
  readonly name: string
  readonly label: string
  readonly type: 'email' | 'password' | 'text' | 'hidden'
  readonly autocomplete?: string
  readonly value?: string
  readonly hint?: string
}

interface Link {
  readonly text: string
  readonly address: string
}

interface Shown {
  readonly title: string
  readonly text: string
  readonly wrong?: string | undefined
  readonly inputs?: readonly Input[]
  readonly button?: string
  readonly links?: readonly Link[]
}

function drawInput({ name, label, type, autocomplete = 'off', value = '', hint }: Input): string {
  const input = `<input id="${name}" name="${name}" type="${type}" value="${escaped(value)}" autocomplete="${autocomplete}"`
  if (type === 'hidden') return `${input}>`
  const keyboard = autocomplete === 'one-time-code' ? ' inputmode="numeric"' : ''
  const tied = hint ? ` aria-describedby="${name}-hint"` : ''
  return `<div>
    <label for="${name}">${label}</label>
    ${input}${keyboard}${tied} required>
    ${hint ? `<small id="${name}-hint">${hint}</small>` : ''}
  </div>`
}

/** A page with a form that is sent to the page's own address. */
export function show({ title, text, wrong, inputs = [], button, links = [] }: Shown, status = 200): Response {
  const form = `<form method="post">
    ${wrong ? `<p class="wrong" role="alert">${wrong}</p>` : ''}
    ${inputs.map(drawInput).join('')}
    <button>${button}</button>
  </form>`
  const html = `<!doctype html>
<html lang="pt">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title} – Quelmar</title>
<link rel="stylesheet" href="/identidade/estilo.css">
<main>
  <h1>${title}</h1>
  <p>${text}</p>
  ${button ? form : ''}
  ${links.map(link => `<a class="quiet" href="${escaped(link.address)}">${link.text}</a>`).join('')}
</main>`
  return new Response(html, {
    status,
    headers: {
      'Content-Type': 'text/html; charset=utf-8',
      'Content-Security-Policy': securityPolicy,
      'Cache-Control': 'no-store',
      // An address here can hold a code.
      'Referrer-Policy': 'no-referrer',
    },
  })
}
