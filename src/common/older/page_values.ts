/** What scripts outside the app find on its page, and what it finds of theirs. Nothing calls for it yet: no such script runs here. */
import { guarded } from '../../runtime/errors'
import { call } from '../../runtime/server_action'
import { GetSiteProperties } from '../account/identity_endpoints'
import { CheckOnline } from '../connectivity'

interface PageValues {
  /** Where a member signs in. */
  siteProperties?: Readonly<
    Record<'loginPolicy' | 'loginTenant' | 'clientId' | 'loginHost' | 'loginResetPolicy', string>
  >
  /** The member's name, as a script beside the app knows it. */
  user_data?: string
}

const page = globalThis as PageValues

export async function SetLoginSiteProperties(): Promise<void> {
  if (!CheckOnline()) return
  const { ClientId: clientId, ...same } = await call(GetSiteProperties, {})
  page.siteProperties = { ...same, clientId }
}

export const UsernameGetFromWindow = (): Promise<string> =>
  guarded('User.UsernameGetFromWindow', '', () => page.user_data ?? '')
