/** What the pages of the club's identity provider look like. */
import archivo from '@fontsource-variable/archivo/files/archivo-latin-standard-normal.woff2?inline'
import { escaped, page, webPage } from '../server/pages'
import style from './identity.css?raw'
import { inLanguage, type Titles } from './in_language'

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
  readonly label: Titles
  readonly type: 'email' | 'password' | 'text' | 'hidden'
  readonly autocomplete?: string
  readonly value?: string
  readonly hint?: Titles
}

interface Link {
  readonly text: Titles
  readonly address: string
}

interface Shown {
  readonly title: Titles
  readonly text: Titles
  readonly wrong?: Titles | undefined
  readonly inputs?: readonly Input[]
  readonly button?: Titles
  readonly links?: readonly Link[]
}

type Say = (titles: Titles) => string

function drawInput({ name, label, type, autocomplete = 'off', value = '', hint }: Input, say: Say): string {
  const input = `<input id="${name}" name="${name}" type="${type}" value="${escaped(value)}" autocomplete="${autocomplete}"`
  if (type === 'hidden') return `${input}>`
  const keyboard = autocomplete === 'one-time-code' ? ' inputmode="numeric"' : ''
  const tied = hint ? ` aria-describedby="${name}-hint"` : ''
  return `<div>
    <label for="${name}">${say(label)}</label>
    ${input}${keyboard}${tied} required>
    ${hint ? `<small id="${name}-hint">${say(hint)}</small>` : ''}
  </div>`
}

/** A page with a form that is sent to the page's own address. */
export function show(shown: Shown, wanted = '', status = 200): Response {
  const language = ['en', 'es'].find(known => wanted.startsWith(known)) ?? 'pt'
  const { title, text, wrong, inputs = [], button, links = [] } = shown
  const say = (titles: Titles) => inLanguage(titles, language)
  const form = `<form method="post">
    ${wrong ? `<p class="wrong" role="alert">${say(wrong)}</p>` : ''}
    ${inputs.map(input => drawInput(input, say)).join('')}
    <button>${button && say(button)}</button>
  </form>`
  const html = `<!doctype html>
<html lang="${language}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${say(title)} – Quelmar</title>
<link rel="stylesheet" href="/identidade/estilo.css">
<main>
  <h1>${say(title)}</h1>
  <p>${say(text)}</p>
  ${button ? form : ''}
  ${links.map(link => `<a class="quiet" href="${escaped(link.address)}">${say(link.text)}</a>`).join('')}
</main>`
  // An address here can hold a code.
  const secret = { 'Cache-Control': 'no-store', 'Referrer-Policy': 'no-referrer' }
  return webPage(html, { 'Content-Security-Policy': securityPolicy, ...secret }, status)
}
