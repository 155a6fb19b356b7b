import { compute, remembered, select, sql, without } from '../../core_service/query'
import { BINARY, type BINARYRec, PLAYER, type PLAYERRec } from '../../core_service/tables'
import { OldestPlayerUpdate, SquadPosition, type Str_PlayerByPosition } from './records'

/** The positions of the squad, the goalkeepers first. */
export const squadPositions = remembered(
  'squad-positions',
  compute(
    SquadPosition.attributes,
    sql`select ${PLAYER.PositionDescription}, ${PLAYER.PositionExtId}, ${PLAYER.PositionOrder} from ${PLAYER}
    group by ${PLAYER.PositionOrder}, ${PLAYER.PositionDescription}, ${PLAYER.PositionExtId}
    order by ${PLAYER.PositionOrder} limit 50`,
  ),
)

/** Players with the addresses of their pictures. */
const playersWith = (rest: ReturnType<typeof sql>) =>
  select([PLAYER, without(BINARY, 'Binary')], sql`left join ${BINARY} on ${BINARY.Id} = ${PLAYER.PictureId} ${rest}`)

export const squadPlayers = remembered('squad', playersWith(sql`order by ${PLAYER.Name}`))

export const oldestUpdate = compute(
  OldestPlayerUpdate.attributes,
  sql`select min(${PLAYER.LastUpdateOn}) from ${PLAYER}`,
)

/** One player, whose id may be written in small or capital letters. */
export const playerOf = (ExternalId: string) =>
  playersWith(sql`where upper(${PLAYER.ExternalId}) = upper(${ExternalId}) limit 1`)

interface PlayerWithPicture {
  readonly PLAYER: PLAYERRec
  readonly BINARY: Pick<BINARYRec, 'OriginURL'>
}

export const squadByPosition = (
  positions: readonly SquadPosition[],
  players: readonly PlayerWithPicture[],
): Str_PlayerByPosition[] =>
  positions.map(({ PositionExtId, PositionDescription }) => ({
    PositionExtId,
    PositionName: PositionDescription,
    PlayerInPositionList: players
      .filter(({ PLAYER }) => PLAYER.PositionExtId === PositionExtId)
      .map(({ PLAYER, BINARY }) => ({
        PlayerId: PLAYER.Id,
        ExternalId: PLAYER.ExternalId,
        Name: PLAYER.Name,
        Number: PLAYER.JerseyNumber,
        PictureURL: BINARY.OriginURL,
        FileURI: PLAYER.OfflineURI,
      })),
  }))
