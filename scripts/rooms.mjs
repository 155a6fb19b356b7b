// Holds the folders of `src` to their order, and names apart that not every machine tells apart.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** Each may use those before it. */
const order = [
  ...['runtime', 'phone', 'core_service', 'structures', 'common', 'widgets'],
  ...['content', 'wallet', 'matches', 'partners', 'store', 'profile', 'assembly', 'home', 'shell'],
]

const faults = []
const files = readdirSync('src', { recursive: true, encoding: 'utf8' })

for (const file of files.filter(file => /\.tsx?$/.test(file))) {
  const folder = file.split('/')[0]
  if (!order.includes(folder)) faults.push(`src/${file}: this folder has no place in the order`)
  for (const [, path] of readFileSync(`src/${file}`, 'utf8').matchAll(/(?:from|import\() ?'(\.[^']+)'/g)) {
    const used = join(file, '..', path).split('/')[0]
    if (order.indexOf(used) > order.indexOf(folder)) faults.push(`src/${file}: ${folder} must not use ${used}`)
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
