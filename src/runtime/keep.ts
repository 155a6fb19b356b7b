import { log } from './errors'

/**
 * Keeps a text beside the database, where the next start can read it at once. A phone that is full keeps
 * none: everything works without it, only later.
 */
export function keep(name: string, text: string, where: Pick<Storage, 'setItem'> = globalThis.localStorage): void {
  try {
    where?.setItem(name, text)
  } catch (error) {
    log(`Keep.${name}`, error)
  }
}

/** What was kept under a name as JSON; nothing if it can't be read, so that no start fails by it. */
export function kept<T>(name: string, where: Pick<Storage, 'getItem'> = globalThis.localStorage): T | undefined {
  try {
    return JSON.parse(where?.getItem(name) ?? '')
  } catch {
    return undefined
  }
}
