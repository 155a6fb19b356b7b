/** What the page and the database's worker tell each other. */
import type { Result, Statement } from './sqlite'

export interface Work {
  readonly id: number
  readonly work: readonly Statement[]
}
/** What is asked in one go is answered in one go, so that a screen is drawn once with all of it. */
export type Request = readonly Work[] | 'close'
/** The worker sends lists of them. */
export interface Reply {
  readonly id: number
  readonly results?: readonly Result[]
  readonly error?: string
  /** Where the tables are, once they are open. */
  readonly holds?: 'file' | 'newFile' | 'memory'
}

/** A worker that the page's first script has started: the database opens while the app itself is still being read. */
export interface Begun {
  readonly worker: Worker
  /** Nothing if the worker itself has not come. */
  readonly opened: Promise<Reply | undefined>
}

declare global {
  var begunDatabase: Begun | undefined
}

/** Replies with this number answer no request: they tell that the database has opened or closed. */
export const itself = 0

/** The error of a worker that finds the database open in another page. */
export const elsewhere = 'elsewhere'

/** The error of a worker of which a part has not come over the network. */
export const incomplete = 'incomplete'

/** The name of a worker that waits until the other page has closed it. */
export const takingOver = 'take over'

/** The name of a worker that puts a new file in the place of a damaged one. */
export const beginningAnew = 'begin anew'

/** Whether an error tells that the tables have gone: the browser may forget the files of a page that rests. */
export const isLoss = (error: string): boolean => error.includes('no such table')

/** Whether an error tells that the file itself is broken, or gone; trying again doesn't help then. */
export const isDamage = (error: string): boolean => /SQLITE_(CORRUPT|NOTADB)/.test(error) || isLoss(error)
