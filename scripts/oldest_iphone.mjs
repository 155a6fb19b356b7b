// What the oldest iPhone that the app runs on lacks, by the public compatibility data.
import compatibility from '@mdn/browser-compat-data/forLegacyNode'
import { loadConfigFromFile } from 'vite'

const { config } = await loadConfigFromFile({ command: 'build', mode: 'production' })
const [, oldest] = /ios([\d.]+)/.exec(String(config.build.target))

const isSupport = ({ version_added: since, version_removed: until, flags, prefix, alternative_name: other }) =>
  since && since !== 'preview' && !(Number(since) > Number(oldest)) && !until && !flags && !prefix && !other

const objects = { ...compatibility.api, ...compatibility.javascript.builtins }

/** Asked for an object, or for what it has: "URLSearchParams", "size". */
export function isLacking(object, name) {
  const { __compat } = (name ? objects[object]?.[name] : objects[object]) ?? {}
  return __compat !== undefined && ![__compat.support.safari_ios].flat().some(isSupport)
}

/** Where a page finds what an object has. The data tells what is the object's own for the browser's objects alone. */
function placesOf(object, name) {
  if (object === 'Window') return [name]
  if (name.endsWith('_static')) return [`${object}.${name.replace('_static', '')}`]
  const inherited = `${object}.prototype.${name}`
  return object in compatibility.api ? [inherited] : [inherited, `${object}.${name}`]
}

/** All that is lacking: "URLSearchParams.prototype.size". */
export const lacking = Object.keys(objects).flatMap(object => {
  if (isLacking(object)) return [object]
  const names = Object.keys(objects[object]).filter(name => isLacking(object, name))
  return names.flatMap(name => placesOf(object, name))
})
