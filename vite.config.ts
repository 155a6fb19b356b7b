import { createHash } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import { type BuildOptions, defineConfig, type Plugin, type UserConfig } from 'vite'
import type * as Club from './club/server'
import type * as Http from './club/server/http'

const languages = { 'pt-PT': 'pt', 'en-US': 'en', 'es-ES': 'es' }

/** Gathers the `texts.json` of all folders into the one file that the app loads. */
function gatherTexts(): string {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('/texts.json'))
  const texts: Record<string, Record<string, string>> = Object.assign(
    {},
    ...files.map(file => JSON.parse(readFileSync(`src/${file}`, 'utf8'))),
  )
  const inLanguage = (short: string) =>
    Object.entries(texts).flatMap(([key, text]) => (text[short] ? [[key, text[short]]] : []))
  return JSON.stringify(
    Object.entries(languages).map(([locale, short]) => ({
      locale,
      isRightToLeft: false,
      translations: Object.fromEntries(inLanguage(short)),
    })),
  )
}

const texts: Plugin = {
  name: 'texts',
  applyToEnvironment: environment => environment.name === 'client',
  configureServer: server => {
    server.middlewares.use('/QMR.Translations.json', (_, answer) => answer.end(gatherTexts()))
  },
  generateBundle() {
    this.emitFile({ type: 'asset', fileName: 'QMR.Translations.json', source: gatherTexts() })
  },
}

/** Tells the service worker which files the app is made of, and under which version to keep them. */
const appFiles: Plugin = {
  name: 'app-files',
  applyToEnvironment: environment => environment.name === 'client',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const worker = bundle['service_worker.js']
      if (worker?.type !== 'chunk') return
      const others = Object.keys(bundle).filter(name => name !== worker.fileName && !name.endsWith('.map'))
      const kept = readdirSync('public', { recursive: true, encoding: 'utf8' })
      const appFiles = [...others, ...kept].map(name => `/${name}`).sort()
      const version = createHash('sha256').update(appFiles.join())
      // The other files have a hash of what they hold in their names.
      for (const name of kept) version.update(readFileSync(`public/${name}`))
      version.update(gatherTexts())
      // No two workers share the files that they keep.
      version.update(worker.code)
      worker.code = `const appFiles = ${JSON.stringify(appFiles)};
const appVersion = '${version.digest('hex').slice(0, 12)}';
${worker.code}`
    },
  },
}

/** The built page loads the app ahead, but lets `begin` run it. */
const begin: Plugin = {
  name: 'begin',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const first = Object.values(bundle).find(({ type, name }) => type === 'chunk' && name === 'begin')
      if (!first) return html
      return html.replace(
        /<script type="module" crossorigin src="(.+)">/,
        `<link id="app-script" rel="modulepreload" crossorigin href="$1">
    <script type="module" crossorigin src="/${first.fileName}">`,
      )
    },
  },
}

/** The club's side answers in the development server too, in its newest version. */
const club: Plugin = {
  name: 'club',
  apply: 'serve',
  configureServer: server => {
    server.middlewares.use(async (incoming, outgoing, next) => {
      try {
        const { handle, isOurs } = (await server.ssrLoadModule('/club/server/index.ts')) as typeof Club
        if (!isOurs(incoming.url ?? '')) return next()
        const { send, toRequest } = (await server.ssrLoadModule('/club/server/http.ts')) as typeof Http
        send(await handle(await toRequest(incoming), incoming.socket.remoteAddress ?? ''), outgoing)
      } catch (error) {
        next(error)
      }
    })
  },
}

const appBuild: BuildOptions = {
  // The oldest browsers that the app runs on. The types know what the oldest iPhone lacks.
  target: ['ios16.4', 'chrome111', 'firefox114'],
  outDir: 'dist/app',
  // The console then names the line in the source where a failure arose.
  sourcemap: true,
  // All of it is smaller than one photo, and no screen waits for its part.
  cssCodeSplit: false,
  rolldownOptions: {
    // The names that `begin` shares with the app need no file of their own.
    optimization: { inlineConst: { mode: 'all' } },
    input: ['index.html', 'src/shell/begin.ts', 'src/shell/service_worker.ts'],
    output: {
      // The service worker's name never changes: the browser looks there for its next version.
      entryFileNames: ({ name }) => (name === 'service_worker' ? 'service_worker.js' : 'assets/[name]-[hash].js'),
    },
  },
}

/** The pages that `npm run bench` compares the app with; they stand beside it, and share none of its files. */
const bench: UserConfig = {
  base: '/measures/',
  build: { outDir: 'dist/app/measures', rolldownOptions: { input: ['bench/bare.html', 'bench/database.html'] } },
}

export default defineConfig(({ isSsrBuild, mode }) => ({
  plugins: [texts, appFiles, begin, club],
  ...(mode === 'bench' ? bench : { build: isSsrBuild ? {} : appBuild }),
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es' },
}))
