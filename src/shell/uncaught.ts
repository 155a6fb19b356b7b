/** Failures that nobody has dealt with end here. */
import { signal } from '@preact/signals'
import { InvalidPermissions, Login } from '../common/routes'
import { isSignedIn } from '../common/sign_in'
import { change } from '../core_service/database'
import { SERVER } from '../core_service/tables'
import { kindOf, log } from '../runtime/errors'
import { go } from '../runtime/router'

/** Notes whether the club's server was found failing. */
const CheckServer = (IsServerDown: boolean): Promise<void> => change(SERVER, { IsServerDown })

/** The app can't go on: the error page takes the place of everything. */
export const isBroken = signal(false)

/**
 * Leads a person to where they may go on after a refusal; any other failure leaves them where they
 * are and marks the server as down.
 */
export async function OnException(error: unknown): Promise<void> {
  log('Common_QMR.OnException', error)
  try {
    if (kindOf(error) === 'system') isBroken.value = true
    else if (kindOf(error) === 'security')
      await go(isSignedIn.value ? InvalidPermissions : Login, {}, { replace: true })
    else await CheckServer(true)
  } catch (second) {
    log('Common_QMR.OnException', second)
    isBroken.value = true
  }
}

export function catchUncaught(): void {
  // Without an error it is only a remark of the browser's own, about the layout for one.
  addEventListener('error', ({ error }) => error && OnException(error))
  addEventListener('unhandledrejection', ({ reason }) => OnException(reason))
}
