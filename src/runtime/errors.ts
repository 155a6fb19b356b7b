/**
 * Every failure has a kind, and the kind decides who deals with it:
 * - user: the action was refused for a reason that can be told ("Código inválido");
 * - communication: the server could not be reached or did not answer in time;
 * - security: the server does not let this person do that;
 * - system: the app itself can't go on; nobody but the error page handles it;
 * - other: whatever else went wrong; it is logged, and the person stays where they are.
 */
export type ErrorKind = 'user' | 'communication' | 'security' | 'system' | 'other'

export class AppError extends Error {
  // The build shortens the names of classes.
  override readonly name: string = 'AppError'

  constructor(
    readonly kind: ErrorKind,
    message: string,
    options?: ErrorOptions,
  ) {
    super(message, options)
  }
}

/** No answer came, or none that can be read: the server may have done what it was asked for all the same. */
export class Unanswered extends AppError {
  constructor(message: string, options?: ErrorOptions) {
    super('communication', message, options)
  }
}

/** The server's own words on why it refuses, as the person reads them. */
export class Refused extends AppError {
  constructor(why: string) {
    super('user', why)
  }
}

export const kindOf = (error: unknown): ErrorKind => (error instanceof AppError ? error.kind : 'other')

export const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

let keep = (_label: string, _message: string) => {}

/** Hands every failure that is logged from now on to somebody who keeps it, too. */
export function keepLog(keeper: typeof keep): void {
  keep = keeper
}

/**
 * Notes a failure under its place ("Environment.CheckMinBuildApp"). The console gets the error whole, with the line where
 * it arose and with its causes, so never hand it one that tells a token or a password.
 */
export function log(label: string, error: unknown): void {
  console.warn(`${label} (${kindOf(error)}):`, error)
  keep(label, messageOf(error))
}

/**
 * Runs work whose failure must not stop its caller: the failure is logged under the label and the
 * fallback is answered. A system error goes on to the error page.
 */
export async function guarded<T>(label: string, fallback: T, work: () => T | Promise<T>): Promise<T> {
  try {
    return await work()
  } catch (error) {
    if (kindOf(error) === 'system') throw error
    log(label, error)
    return fallback
  }
}
