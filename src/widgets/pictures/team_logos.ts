import { Sync_TeamLogoBinary } from '../../common/endpoints'
import { sync } from '../../common/sync'
import { TEAMBINARY } from '../../core_service/tables'
import { call } from '../../runtime/server_action'

const underWay = new Map<string, Promise<boolean>>()

/** Keeps a team's logo on the device, under the address that it was asked for. A match has it in several places at once. */
export function LoadTeamLogo(URL: string, TeamAbbreviation: string): Promise<boolean> {
  const loading =
    underWay.get(URL) ??
    sync('TeamLogo.GetTeamBinaryOnAfterFetch', async write => {
      const { IsSucess, Binary } = await call(Sync_TeamLogoBinary, { URL, TeamAbbreviation })
      if (!IsSucess || Binary.length === 0) return false
      await write(database => database.save(TEAMBINARY, { Id: URL, Binary }))
      return true
    }).finally(() => underWay.delete(URL))
  underWay.set(URL, loading)
  return loading
}
