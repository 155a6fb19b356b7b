// Checks the types: those of everything, then the app's own on the oldest iPhone. What that lacks may be undefined there,
// so that the app has to ask before it uses it.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { installPackages, run } from './setup.mjs'

installPackages()
const { isLacking } = await import('./oldest_iphone.mjs')

const folder = 'node_modules/@typescript'
const compiler = readdirSync(folder).find(name => name.startsWith('typescript-'))
const all = readFileSync(`${folder}/${compiler}/lib/lib.dom.d.ts`, 'utf8')
const types = all
  // Each declaration follows a comment that ends with the address of its page.
  .replace(
    /(\/docs\/Web\/API\/(\w+)\/(\w+)\)\s*\*\/\n)(declare function .*\n| {4}(?:readonly )?(\w+)[(:<].*\n(?: {4}\5[(<].*\n)*)/g,
    (whole, comment, object, name, declaration) => {
      // Where the whole object is lacking, nobody gets as far as what it has.
      if (isLacking(object) || !isLacking(object, name)) return whole
      if (declaration.startsWith('declare')) return `${comment}declare var ${name}: undefined\n`
      return comment + declaration.replace(/^( {4}(?:readonly )?\w+)(?=[(:<])/gm, '$1?')
    },
  )
  .replace(/^declare var (\w+): \{/gm, (whole, name) =>
    isLacking(name) ? `declare var ${name}: undefined | {` : whole,
  )
if (types === all) throw new Error('The compiler describes the browser in another way than before')

// Where the compiler looks for types of the browser before its own.
mkdirSync(`${folder}/lib-dom`, { recursive: true })
writeFileSync(`${folder}/lib-dom/index.d.ts`, types)

for (const project of ['.', 'src']) run('npx', 'tsc', '--project', project)
