import { guarded } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
import { keep } from '../runtime/keep'
import { tell } from '../runtime/messages'
import { call } from '../runtime/server_action'
import { shared } from '../runtime/shared'
import { t } from '../runtime/texts'
import { GetSiteProperties, Logout } from './account/identity_endpoints'
import { isSignedIn } from './sign_in'
import { whenBack } from './when_back'
import { DeleteAllData, untold } from './wipe'

/**
 * How many sign-ins are under way, those among them that were given up. Meanwhile the club's cookie may be that person's
 * already, and they would be the ones signed out.
 */
let coming = 0

const isTold = () => !localStorage.getItem(untold)

/** Tells the club of a sign-out that it has not heard of; answers whether there is none left. */
export const tellSignOut = shared(() =>
  guarded('User.UserLogout', false, async () => {
    if (isTold()) return true
    const { loginTenant, loginPolicy } = await call(GetSiteProperties, {})
    // The answer may have taken so long that somebody else is in by now.
    if (isTold()) return true
    if (coming > 0) return false
    await call(Logout, { loginTenant, policy: loginPolicy })
    localStorage.removeItem(untold)
    return true
  }),
)

/**
 * Lets somebody sign in at the club. The sign-out before goes first, if it can; once they are in, the club has ended that
 * sign-in by itself.
 */
export async function afterSignOut<T>(signIn: () => Promise<T>, isIn: (answer: T) => boolean): Promise<T> {
  await inTime(tellSignOut(), false)
  coming++
  try {
    const answer = await signIn()
    if (isIn(answer)) localStorage.removeItem(untold)
    return answer
  } finally {
    coming--
  }
}

const wipe = (): Promise<boolean> =>
  guarded('User.UserLogout', false, async () => {
    await DeleteAllData()
    return true
  })

/** Signs the member out here and at the club, for which nobody waits. Whatever could not be done is told, and done later. */
export async function UserLogout(): Promise<void> {
  // The club may have ended the sign-in by itself.
  if (isSignedIn.value) keep(untold, 'true')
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
    const stop = whenBack(async () => (await tellSignOut()) && stop())
  })
}
