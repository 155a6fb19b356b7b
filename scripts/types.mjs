// Checks the types: those of everything, then the app's own on the oldest iPhone. What that lacks may be undefined there,
// so that the app has to ask before it uses it.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { installPackages, run } from './setup.mjs'

installPackages()
const { isLacking } = await import('./oldest_iphone.mjs')

const folder = 'node_modules/@typescript'
const compiler = readdirSync(folder).find(name => name.startsWith('typescript-'))
const types = readFileSync(`${folder}/${compiler}/lib/lib.dom.d.ts`, 'utf8')
  // Each declaration follows a comment that ends with the address of its page.
  .replace(
    /(\/docs\/Web\/API\/(\w+)\/(\w+)\)\s*\*\/\n)(declare function .*\n| {4}(?:readonly )?(\w+)[(:<].*\n(?: {4}\5[(<].*\n)*)/g,
    (all, comment, object, name, declaration) => {
      // Where the whole object is lacking, nobody gets as far as what it has.
      if (isLacking(object) || !isLacking(object, name)) return all
      if (declaration.startsWith('declare')) return `${comment}declare var ${name}: undefined\n`
      return comment + declaration.replace(/^( {4}(?:readonly )?\w+)(?=[(:<])/gm, '$1?')
    },
  )
  .replace(/^declare var (\w+): \{/gm, (all, name) => (isLacking(name) ? `declare var ${name}: undefined | {` : all))

// Where the compiler looks for types of the browser before its own.
mkdirSync(`${folder}/lib-dom`, { recursive: true })
writeFileSync(`${folder}/lib-dom/index.d.ts`, types)

for (const project of ['.', 'src']) run('npx', 'tsc', '--project', project)
