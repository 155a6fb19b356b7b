import { dateTime, integer, list, longInteger, type RecordOf, shape, text } from '../../runtime/record'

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

/** When the player who was loaded longest ago was loaded. */
export const OldestPlayerUpdate = shape({ LastUpdateOnMin: dateTime() })
export type OldestPlayerUpdate = RecordOf<typeof OldestPlayerUpdate>
