/** Keeps a few things for as long as the app is on the device, whoever signs in or out meanwhile. */
const database = 'quelmar-keys'

const settled = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/** What is kept under a name; `fresh` if there was nothing, and from then on. */
export async function keptOnce<T>(name: string, fresh: T): Promise<T> {
  const opening = indexedDB.open(database, 1)
  opening.onupgradeneeded = () => opening.result.createObjectStore('keys')
  const keys = await settled(opening)
  // Looked up and added in one transaction, so that two callers get the same.
  const store = keys.transaction('keys', 'readwrite').objectStore('keys')
  const known: T | undefined = await settled(store.get(name))
  if (!known) await settled(store.put(fresh, name))
  keys.close()
  return known ?? fresh
}
