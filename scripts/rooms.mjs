// Holds the folders of `src` to their order, in code and in texts, living code apart from what nothing calls yet, each rule
// of a style sheet to a component, and names apart that not every machine tells apart.
import { readdirSync, readFileSync } from 'node:fs'
import { basename, dirname, join } from 'node:path'

/** Each may use those before it. */
const order = [
  ...['runtime', 'phone', 'core_service', 'structures', 'common', 'widgets'],
  ...['content', 'wallet', 'matches', 'partners', 'store', 'profile', 'assembly', 'home', 'shell'],
]

/** What nothing calls yet. It may use what lives, and not the other way round. */
const isOlder = path => path.split('/').includes('older')

const faults = []
const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
const areaOf = path => path.split('/')[0]

/** The folder of each text. */
const textFolders = new Map()
for (const file of files.filter(file => file.endsWith('/texts.json'))) {
  for (const key of Object.keys(JSON.parse(readFileSync(`src/${file}`, 'utf8')))) {
    if (textFolders.has(key)) faults.push(`src/${file}: ${key} stands in ${textFolders.get(key)} too`)
    textFolders.set(key, dirname(file))
  }
}

/** A text stands in the folder that uses it, in one around that, or in an area below. */
const finds = (file, folder) =>
  areaOf(folder) === areaOf(file)
    ? file.startsWith(`${folder}/`)
    : order.indexOf(areaOf(folder)) < order.indexOf(areaOf(file))

for (const file of files.filter(file => /\.tsx?$/.test(file))) {
  const folder = areaOf(file)
  const code = readFileSync(`src/${file}`, 'utf8')
  if (!order.includes(folder)) faults.push(`src/${file}: this folder has no place in the order`)
  for (const [, path] of code.matchAll(/(?:from |import ?\(?)'(\.[^']+)'/g)) {
    const used = join(file, '..', path)
    const usedFolder = areaOf(used)
    if (order.indexOf(usedFolder) > order.indexOf(folder)) {
      faults.push(`src/${file}: ${folder} must not use ${usedFolder}`)
    }
    if (isOlder(used) && !isOlder(file) && !file.includes('.test.')) {
      faults.push(
        `src/${file}: must not use src/${used}, which nothing calls yet: move what you need of it out of there`,
      )
    }
  }
  for (const [, key] of code.matchAll(/\bt\(\s*'([\w-]+)'/g)) {
    const textFolder = textFolders.get(key)
    if (textFolder && !finds(file, textFolder)) faults.push(`src/${file}: the text ${key} stands in ${textFolder}`)
  }
}

/** "zolten-popup" for ZoltenPopup.css. */
const classOf = file =>
  basename(file)
    .replace(/(_New)?\.\w+$/, '')
    .replace(/([a-z\d])([A-Z])|([A-Z])([A-Z][a-z])/g, '$1$3-$2$4')
    .replaceAll('_', '-')
    .toLowerCase()

const components = files.filter(file => /\.(tsx|css)$/.test(file)).map(classOf)
const isComponents = name => components.some(component => name === component || name.startsWith(`${component}-`))

for (const file of files.filter(file => file.endsWith('.css') && !file.endsWith('/theme.css'))) {
  const rules = readFileSync(`src/${file}`, 'utf8').replace(/\/\*.*?\*\//gs, '')
  for (const [, selectors] of rules.matchAll(/(?:^|[{};])([^@{};]*\.[^@{};]*)\{/g)) {
    for (const selector of selectors.split(/,(?![^(]*\))/)) {
      const names = [...selector.matchAll(/\.([a-z][\w-]*)/gi)].map(([, name]) => name)
      if (!names.some(isComponents)) faults.push(`src/${file}: no component is named in "${selector.trim()}"`)
    }
  }
}

const known = new Map()
for (const file of files) {
  const name = file.replace(/(\.test)?\.\w+$/, '')
  const alike = name.toLowerCase().replaceAll('_', '')
  if ((known.get(alike) ?? name) !== name) faults.push(`src/${file}: its name is too much like ${known.get(alike)}`)
  known.set(alike, name)
}

if (faults.length) {
  console.error(faults.join('\n'))
  process.exit(1)
}
