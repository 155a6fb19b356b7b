import { keepPicture } from '../../common/kept_pictures'
import { callInLanguage } from '../../common/language'
import { isWithin } from '../../common/present_time'
import { ourTeam } from '../../common/settings'
import { sharedByMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import { find } from '../../core_service/database'
import { select } from '../../core_service/query'
import { PLAYER, type PLAYERRec } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { ApiV_versionSportsSportsPlayerPositionsGet, ApiV_versionSportsTeamByIdPlayersGet } from '../sports_endpoints'
import { GetPosition } from './positions'
import { oldestUpdate } from './queries'

const football = 'sr:sport:1'

/**
 * Brings the squad to the device. Who was there before keeps the number of the row and the member's mark; who has left
 * the club goes.
 */
export const PlayerLoad = sharedByMember(() =>
  sync('Player.PlayerLoad', async write => {
    const [{ Response: players }, { Response: positions }] = await Promise.all([
      callInLanguage(ApiV_versionSportsTeamByIdPlayersGet, { id: ourTeam }),
      callInLanguage(ApiV_versionSportsSportsPlayerPositionsGet, { sport: football }),
    ])
    if (players.length === 0) return false
    await write(async database => {
      const held = new Map((await database.find(select(PLAYER))).map(player => [player.ExternalId, player]))
      const rows: PLAYERRec[] = []
      for (const { id, name, commercialName, rankId, teamPlayer } of players) {
        const { Id = 0, IsFavorite = false } = held.get(id) ?? {}
        const { PositionName, Order } = GetPosition(rankId, positions)
        const row = {
          Id,
          ExternalId: id,
          Name: name,
          JerseyNumber: teamPlayer.JerseyNumber,
          JerseyName: commercialName,
          PictureId: await keepPicture(database, teamPlayer.ProfilePictureFullUrl),
          IsFavorite,
          PositionExtId: rankId,
          PositionDescription: PositionName,
          PositionOrder: Order,
          FullLoaded: true,
          LastUpdateOn: new Date(),
        }
        rows.push(blank(PLAYER, row))
      }
      await database.replaceAll(PLAYER, rows)
    })
    return true
  }),
)

const aDay = 24 * 3_600_000

/** Brings the squad if the device has none, or an old one. */
export async function refreshSquad(): Promise<boolean> {
  const [oldest] = await find(oldestUpdate)
  return (oldest !== undefined && isWithin(oldest.LastUpdateOnMin, aDay)) || PlayerLoad()
}
