/** The key that protects secrets on this device. It can be used here, but nobody can read it out. */
import { plugin } from './bridge'

const database = 'quelmar-keys'
const name = 'secrets'

const settled = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

async function keptKey(): Promise<CryptoKey> {
  const opening = indexedDB.open(database, 1)
  opening.onupgradeneeded = () => opening.result.createObjectStore('keys')
  const keys = await settled(opening)
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // Looked up and added in one transaction, so that two callers get the same key.
  const store = keys.transaction('keys', 'readwrite').objectStore('keys')
  const known: CryptoKey | undefined = await settled(store.get(name))
  if (!known) await settled(store.put(fresh, name))
  keys.close()
  return known ?? fresh
}

export const secureKey = plugin('secureKey', { get: keptKey })
