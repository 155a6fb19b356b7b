/**
 * Matches, teams, tournaments and sports are kept twice: in the tables that end in _NEW under the server's
 * own ids, and, as the older interface lists them, under local numbers with the server's id in ExternalId.
 */
import { binary, boolean, dateTime, integer, type RecordOf, text } from '../../runtime/record'
import { entity, key, reference, textKey } from '../entity'

const fixture = {
  ScheduleTo: dateTime(),
  IsUnknowSchedule: boolean(),
  TVTransmition: text(),
  TicketingId: text(),
  TicketingSellStartOn: dateTime(),
  TicketingSellEndOn: dateTime(),
  TicketingURL: text(),
  Vanue: text(),
  Latitude: text(),
  Longitude: text(),
  OtherMatchId: text(),
  CupRoundMatch: integer(),
  Hashtag: text(),
}

const course = {
  // One of STATE.
  StateId: reference(integer()),
  IsCompleteLoad: boolean(),
  HomeScore: integer(),
  AwayScore: integer(),
}

export const GAME_NEW = entity('GAME_NEW', {
  // "sr:match:" and a number.
  Id: textKey(),
  TournamentId: reference(text(50)),
  ...fixture,
  // With the match's Id they lead to its two rows in TEAM_NEW.
  HomeTeamExternalId: text(),
  AwayTeamExternalId: text(),
  ...course,
})
export type GAME_NEWRec = RecordOf<typeof GAME_NEW>

/** The two teams of every match: a club has one row for each match that it plays. */
export const TEAM_NEW = entity('TEAM_NEW', {
  Id: textKey(),
  ExternalTeamId: text(),
  GameId: reference(text()),
  Name: text(),
  Abbreviation: text(),
  Score: integer(),
  AggregatedScore: integer(),
  Image: text(),
  SportId: reference(text(50)),
  Color: text(),
})
export type TEAM_NEWRec = RecordOf<typeof TEAM_NEW>

export const TOURNAMENT_NEW = entity('TOURNAMENT_NEW', {
  Id: textKey(50),
  SportId: reference(text(50)),
  Name: text(),
  ImageURL: text(),
})
export type TOURNAMENT_NEWRec = RecordOf<typeof TOURNAMENT_NEW>

export const SPORT_NEW = entity('SPORT_NEW', {
  Id: textKey(50),
  Name: text(),
  IsFavorite: boolean(),
})
export type SPORT_NEWRec = RecordOf<typeof SPORT_NEW>

/** The next and the latest matches, as the home screen shows them. */
export const LASTEST = entity(
  'LASTEST',
  {
    Id: key(),
    // The match's Id in GAME_NEW.
    GameExtId: text(),
    TournamentExtId: text(),
    TournamentName: text(),
    ScheduleTo: dateTime(),
    IsUnknowSchedule: boolean(),
    TicketingId: text(),
    TicketingSellStartOn: dateTime(),
    TicketingSellEndOn: dateTime(),
    TicketingURL: text(),
    // One of STATE.
    StateId: reference(integer()),
    HomeAbbreviation: text(),
    HomeLogo: text(),
    HomeScore: text(),
    AwayAbbreviation: text(),
    AwayLogo: text(),
    AwayScore: text(),
  },
  'LASTEST_NEW',
)
export type LASTESTRec = RecordOf<typeof LASTEST>

/** The teams' logos, under their addresses. */
export const TEAMBINARY = entity('TEAMBINARY', { Id: textKey(350), Binary: binary() })
export type TEAMBINARYRec = RecordOf<typeof TEAMBINARY>

/** The club's players. */
export const PLAYER = entity('PLAYER', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  JerseyNumber: integer(),
  JerseyName: text(),
  // In BINARY.
  PictureId: reference(),
  OfflineURI: text(),
  OfflineBlob: text(),
  IsFavorite: boolean(),
  PositionExtId: text(),
  PositionDescription: text(),
  SportId: reference(),
  FullLoaded: boolean(),
  LastUpdateOn: dateTime(),
  PositionOrder: integer(),
})
export type PLAYERRec = RecordOf<typeof PLAYER>

export const GAME = entity('GAME', {
  Id: key(),
  ExternalId: text(),
  TournamentId: reference(),
  ...fixture,
  HomeTeamId: reference(),
  AwayTeamId: reference(),
  ...course,
})
export type GAMERec = RecordOf<typeof GAME>

export const TEAM = entity('TEAM', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  Abbreviation: text(),
  Score: integer(),
  AggregatedScore: integer(),
  Color: text(),
  Image: text(),
  OfflineURI: text(),
  SportId: reference(),
  IsCompleteLoad: boolean(),
})
export type TEAMRec = RecordOf<typeof TEAM>

export const TOURNAMENT = entity('TOURNAMENT', {
  Id: key(),
  ExternalId: text(),
  SportId: reference(),
  Name: text(),
  Image: text(),
  OfflineURI: text(),
  Order: integer(),
  IsCompleteLoad: boolean(),
})
export type TOURNAMENTRec = RecordOf<typeof TOURNAMENT>

export const SPORT = entity('SPORT', {
  Id: key(),
  ExternalId: text(),
  Name: text(),
  IsFavorite: boolean(),
})
export type SPORTRec = RecordOf<typeof SPORT>
