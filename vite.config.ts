import { readdirSync, readFileSync } from 'node:fs'
import { defineConfig, type Plugin } from 'vite'

const locales = { 'pt-PT': 'pt', 'en-US': 'en', 'es-ES': 'es' }

/** Gathers the `texts.json` of all folders into the one file that the app loads. */
function gatherTexts(): string {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('/texts.json'))
  const texts: Record<string, Record<string, string>> = Object.assign(
    {},
    ...files.map(file => JSON.parse(readFileSync(`src/${file}`, 'utf8'))),
  )
  const languages = Object.entries(locales).map(([locale, short]) => ({
    locale,
    isRightToLeft: false,
    translations: Object.fromEntries(
      Object.entries(texts).flatMap(([key, text]) => (text[short] ? [[key, text[short]]] : [])),
    ),
  }))
  return JSON.stringify(languages)
}

const texts: Plugin = {
  name: 'texts',
  configureServer: server => {
    server.middlewares.use('/QMR.Translations.json', (_, answer) => answer.end(gatherTexts()))
  },
  generateBundle() {
    this.emitFile({ type: 'asset', fileName: 'QMR.Translations.json', source: gatherTexts() })
  },
}

export default defineConfig({
  plugins: [texts],
  oxc: { jsx: { runtime: 'automatic', importSource: 'preact' } },
})
