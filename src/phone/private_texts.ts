/**
 * Texts beside the database that are gone when they are removed: of what stood in `localStorage`, browsers leave copies in
 * their files. They are read once, at the start of the app, and from then on they are at hand at once.
 */
import { log } from '../runtime/errors'

const texts = new Map<string, string>()
/** The names of those that the device still holds in another version, or not at all. */
const changed = new Set<string>()
let writing = Promise.resolve()
/** Whoever they were about has left: what is still being read must not come back. */
let isCleared = false

const openCache = async () => globalThis.caches?.open('private-texts')

/** The cache keeps texts by address, in which a blank or a "%" has another form. */
const addressOf = (name: string) => `/${encodeURI(name)}`
const nameOf = (address: string) => decodeURI(new URL(address).pathname.slice(1))

/** One after the other; a text that changes again meanwhile is written once more. */
async function writeChanged(): Promise<void> {
  const cache = await openCache()
  for (const name of changed) {
    changed.delete(name)
    const text = texts.get(name)
    await (text === undefined ? cache?.delete(addressOf(name)) : cache?.put(addressOf(name), new Response(text)))
  }
}

async function removeAll(): Promise<void> {
  const cache = await openCache()
  for (const address of (await cache?.keys()) ?? []) await cache?.delete(address)
}

/** A full phone keeps none: everything works without them, only later. */
function then(write: () => Promise<void>): Promise<void> {
  writing = writing.then(write).catch(error => log('PrivateTexts', error))
  return writing
}

export const privateTexts = {
  async read(): Promise<void> {
    const cache = await openCache()
    const addresses = (await cache?.keys()) ?? []
    await Promise.all(
      addresses.map(async ({ url }) => {
        const text = await (await cache?.match(url))?.text()
        const name = nameOf(url)
        if (text !== undefined && !isCleared && !changed.has(name)) texts.set(name, text)
      }),
    )
  },

  names: (): string[] => [...texts.keys()],
  getItem: (name: string): string | null => texts.get(name) ?? null,

  setItem(name: string, text: string): void {
    // A page that ends in the middle of writing can block the cache for all that come after it.
    if (texts.get(name) === text) return
    texts.set(name, text)
    changed.add(name)
    then(writeChanged)
  },

  removeItem(name: string): void {
    texts.delete(name)
    changed.add(name)
    then(writeChanged)
  },

  /** Settles when the device holds none of them any more. */
  clear(): Promise<void> {
    isCleared = true
    texts.clear()
    changed.clear()
    return then(removeAll)
  },
}
