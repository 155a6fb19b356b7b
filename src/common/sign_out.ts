import { databaseState } from '../core_service/connection'
import { guarded, kindOf } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
import { keep } from '../runtime/keep'
import { tell } from '../runtime/messages'
import { call } from '../runtime/server_action'
import { shared } from '../runtime/shared'
import { t } from '../runtime/texts'
import { GetSiteProperties, Logout } from './account/identity_endpoints'
import { holdsMember, isSignedIn, renewSignIn } from './sign_in'
import { untilDone } from './when_back'
import { DeleteAllData, untold } from './wipe'

/**
 * The sign-ins whose password has left, by what tells that they were given up. The club's cookie may be that person's
 * already.
 */
const coming = new Set<AbortSignal>()
const isSomebodyComing = () => [...coming].some(({ aborted }) => !aborted)

const isTold = () => !localStorage.getItem(untold)

/** Tells the club of a stay there that nobody here stands for any more; answers whether there is none left. */
export const tellSignOut = shared(() =>
  guarded('User.UserLogout', false, async () => {
    if (isTold()) return true
    const { loginTenant, loginPolicy } = await call(GetSiteProperties, {})
    const stay = localStorage.getItem(untold)
    // The answer may have taken so long that somebody else is in by now.
    if (!stay) return true
    // Whoever comes in another window has the database there.
    if (isSomebodyComing() || databaseState.value === 'elsewhere') return false
    // The cookie of a sign-in that was given up has come late. The club ends that stay when the member's own replaces it.
    if (isSignedIn.value) {
      if (!(await renewSignIn()) || !isSignedIn.value) return false
    } else {
      await call(Logout, { loginTenant, policy: loginPolicy }).catch(async error => {
        // The browser no longer holds the cookie by which a stay is ended: asking again would change nothing.
        if (kindOf(error) !== 'security') throw error
        // Unless it was a host on the way that refuses whatever it is asked.
        await call(GetSiteProperties, {})
      })
    }
    // Somebody else may have come and gone while the club was answering.
    if (localStorage.getItem(untold) === stay) localStorage.removeItem(untold)
    return isTold()
  }),
)

let stopTelling = () => {}

/** Tells the club now, and again until it has heard. */
function tellSoon(): void {
  stopTelling()
  stopTelling = untilDone(tellSignOut)
}

/**
 * Lets somebody sign in at the club, until `given` is aborted. The sign-out before goes first, if it can, or while the
 * club's page merely stands there: `signIn` tells when something has been sent from it.
 */
export async function afterSignOut<T>(given: AbortSignal, signIn: (onSent: () => void) => Promise<T>): Promise<T> {
  await inTime(tellSignOut(), false)
  try {
    return await signIn(() => coming.add(given))
  } finally {
    coming.delete(given)
    if (!isTold()) tellSoon()
  }
}

/**
 * Lets somebody in here whom the club has let in. Their cookie has ended the stay before; if they don't get in, because an
 * answer was lost or they have given it up, their own stay has to end, too.
 */
export async function enter(signIn: () => Promise<void>): Promise<void> {
  const stay = crypto.randomUUID()
  keep(untold, stay)
  try {
    await signIn()
    // The cookie of somebody who has given up may have come meanwhile.
    if (localStorage.getItem(untold) === stay) localStorage.removeItem(untold)
  } catch (error) {
    keep(untold, stay)
    throw error
  }
}

const wipe = (): Promise<boolean> =>
  guarded('User.UserLogout', false, async () => {
    await DeleteAllData()
    return true
  })

/** Signs the member out here and at the club, for which nobody waits. Whatever could not be done is told, and done later. */
export async function UserLogout(): Promise<void> {
  // Also if the club has ended the sign-in here by itself: on its own site the member may have come in since.
  if (holdsMember.value) keep(untold, crypto.randomUUID())
  const told = inTime(tellSignOut(), false)
  if (!(await inTime(wipe(), false))) {
    return tell(
      t(
        'SIGNOUT-1-2',
        'Ainda não foi possível apagar os teus dados deste telemóvel. A aplicação apaga-os assim que os conseguir abrir.',
      ),
      'error',
    )
  }
  told.then(isTold => {
    if (isTold) return
    tell(
      t(
        'SIGNOUT-1-1',
        'Saíste da tua conta neste telemóvel. Não foi possível avisar o clube: a aplicação avisa-o assim que puder.',
      ),
    )
    tellSoon()
  })
}
