/** Records of matches that nothing uses yet: the screens read the rows of the tables. */
import { GAME_NEW, LASTEST } from '../../core_service/tables'
import { boolean, integer, type RecordOf, record, shape, text } from '../../runtime/record'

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
