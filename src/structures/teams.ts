import { type BINARYRec, GAME_NEW, LASTEST, type PLAYERRec } from '../core_service/tables'
import { boolean, dateTime, integer, list, longInteger, type RecordOf, record, shape, text } from '../runtime/record'

/** The two teams of a match with their goals. */
export const Str_GameTeamStat = shape({
  Home_Name: text(),
  Home_Abbreviation: text(),
  Home_Image: text(),
  Home_OfflineURI: text(),
  Home_Score: integer(),
  Home_TotalScore: integer(),
  Home_Color: text(),
  Away_Name: text(),
  Away_Abbreviation: text(),
  Away_Image: text(),
  Away_OfflineURI: text(),
  Away_Score: integer(),
  Away_TotalScore: integer(),
  Away_Color: text(),
})
export type Str_GameTeamStat = RecordOf<typeof Str_GameTeamStat>

export const Str_PlayerInPosition = shape({
  PlayerId: longInteger(),
  ExternalId: text(),
  Name: text(),
  Number: integer(),
  PictureURL: text(),
  FileURI: text(),
})
export type Str_PlayerInPosition = RecordOf<typeof Str_PlayerInPosition>

/** A position of the squad with its players. */
export const Str_PlayerByPosition = shape({
  PositionExtId: text(),
  PositionName: text(),
  PlayerInPositionList: list(Str_PlayerInPosition),
})
export type Str_PlayerByPosition = RecordOf<typeof Str_PlayerByPosition>

export const SquadPosition = shape({ PositionDescription: text(), PositionExtId: text(), PositionOrder: integer() })
export type SquadPosition = RecordOf<typeof SquadPosition>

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

/** When the player who was loaded longest ago was loaded. */
export const OldestPlayerUpdate = shape({ LastUpdateOnMin: dateTime() })
export type OldestPlayerUpdate = RecordOf<typeof OldestPlayerUpdate>

/** A match in the list of a tournament. */
export const GameListEntry = shape({ GAME_NEW: record(GAME_NEW), ShowGame: boolean() })
export type GameListEntry = RecordOf<typeof GameListEntry>

const { Id, ...latest } = LASTEST.attributes

/** One of the latest or next matches, with the addresses of both logos on the device. */
export const Str_Latest = shape({ ...latest, HomeURI: text(), AwayURI: text() })
export type Str_Latest = RecordOf<typeof Str_Latest>

/** One team of those matches. */
export const TeamScoreInfo = shape({ Abbreviation: text(), Logo: text(), Score: text() })
export type TeamScoreInfo = RecordOf<typeof TeamScoreInfo>
