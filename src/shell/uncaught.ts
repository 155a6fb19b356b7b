/** Failures that nobody has dealt with end here. */
import { signal } from '@preact/signals'
import { InvalidPermissions, Login } from '../common/routes'
import { isSignedIn } from '../common/sign_in'
import { change } from '../core_service/database'
import { SERVER } from '../core_service/tables'
import { guarded, kindOf, log } from '../runtime/errors'
import { go } from '../runtime/router'

/** Notes whether the club's server was found failing. */
const CheckServer = (IsServerDown: boolean): Promise<void> => change(SERVER, { IsServerDown })

/** The app can't go on: the error page takes the place of everything. */
export const isBroken = signal(false)

/**
 * Leads a person to where they may go on after a refusal; any other failure leaves them where they are and marks the
 * server as down. What fails on top of that is no reason to take the whole app away either.
 */
export async function OnException(error: unknown): Promise<void> {
  const label = 'Common_QMR.OnException'
  const kind = kindOf(error)
  log(label, error)
  if (kind === 'system') isBroken.value = true
  else if (kind !== 'security') await guarded(label, undefined, () => CheckServer(true))
  else {
    const next = isSignedIn.value ? InvalidPermissions : Login
    await guarded(label, undefined, () => go(next, {}, { replace: true }))
  }
}

export function catchUncaught(): void {
  // Without an error it is only a remark of the browser's own, about the layout for one.
  addEventListener('error', ({ error }) => error && OnException(error))
  addEventListener('unhandledrejection', ({ reason }) => OnException(reason))
}
