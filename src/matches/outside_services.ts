import { Browser } from '../common/browser'
import { CheckOnline, tellOffline } from '../common/connectivity'
import { guarded } from '../runtime/errors'
import { markScreen } from '../runtime/router'
import { call } from '../runtime/server_action'
import { shared } from '../runtime/shared'
import { GetOutsideServices } from './sports_endpoints'

const ask = shared(() => call(GetOutsideServices, {}))
let services: Awaited<ReturnType<typeof ask>> | undefined

/** Asked for once; without an answer the next one who needs them asks again. */
export async function outsideServices() {
  services ??= await ask()
  return services
}

/** Opens the betting partner's page, which knows by the address where its visitors come from. */
export async function GoPlacard(): Promise<void> {
  const isStillHere = markScreen()
  const known = CheckOnline() && (await guarded('Game.GoPlacard', undefined, outsideServices))
  if (!isStillHere()) return
  if (!known) return tellOffline()
  const address = new URL('page', known.Placard)
  address.search = new URLSearchParams({
    member: 'QMRQuelmar',
    campaign: 'DEFAULT',
    channel: 'APPBotaoAposta',
    zone: known.PlacardZone,
    lp: known.PlacardPage,
  }).toString()
  Browser(address.href)
}
