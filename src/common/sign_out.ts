import { guarded } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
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

const wipe = (): Promise<boolean> =>
  guarded('User.UserLogout', false, async () => {
    await DeleteAllData(true)
    return true
  })

/** Signs the member out here and at the club. Neither waits for the other, and whatever could not be done is told. */
export async function UserLogout(): Promise<void> {
  const [isWiped, isEnded] = await Promise.all([inTime(wipe(), false), inTime(endAtClub(), false)])
  if (!isWiped) {
    tell(
      t(
        'SIGNOUT-1-2',
        'Ainda não foi possível apagar os teus dados deste telemóvel. A aplicação apaga-os assim que os conseguir abrir.',
      ),
      'error',
    )
  } else if (!isEnded) {
    tell(
      t(
        'SIGNOUT-1-1',
        'Saíste da tua conta neste telemóvel. Não foi possível avisar o clube, onde a sessão pode continuar aberta.',
      ),
    )
  }
}
