/** What the page and the database's worker tell each other. */
import type { Result, Statement } from './sqlite'

export type Request = { readonly id: number; readonly work: readonly Statement[] } | 'close'
export type Reply = { readonly id: number; readonly results?: readonly Result[]; readonly error?: string }

/** Replies with this number answer no request: they tell that the database has opened or closed. */
export const itself = 0
