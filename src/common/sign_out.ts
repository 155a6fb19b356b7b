import { guarded } from '../runtime/errors'
import { tell } from '../runtime/messages'
import { call } from '../runtime/server_action'
import { t } from '../runtime/texts'
import { GetSiteProperties, Logout } from './account/identity_endpoints'
import { DeleteAllData } from './wipe'

const endAtClub = (): Promise<boolean> =>
  guarded('User.UserLogout', false, async () => {
    const { loginTenant, loginPolicy } = await call(GetSiteProperties, {})
    await call(Logout, { loginTenant, policy: loginPolicy })
    return true
  })

/** Nobody who signs out waits longer than this for the club. */
const patience = 4000

/** Signs the member out on this device whatever happens, and at the club if it can be reached. */
export async function UserLogout(): Promise<void> {
  await DeleteAllData(true)
  const isEnded = await Promise.race([
    endAtClub(),
    new Promise<boolean>(resolve => setTimeout(resolve, patience, false)),
  ])
  if (isEnded) return
  tell(
    t(
      'SIGNOUT-1-1',
      'Saiu da sua conta neste dispositivo. Não foi possível avisar o clube, onde a sessão pode continuar aberta.',
    ),
  )
}
