/** What the provider of sports data knows of matches, teams and players, as the club's server passes it on. */
import { boolean, camelShape, longInteger, named, type RecordOf, record, shape, text } from '../runtime/record'

/** A player's place in the squad. */
export const TeamPlayer = camelShape({
  Id: text(),
  TeamId: text(),
  Season: text(),
  IsCaptain: boolean(),
  ProfilePictureUrl: text(),
  VideoUrl: text(),
  VideoThumbnailUrl: text(),
  IsManager: boolean(),
  TeamName: text(),
  JerseyNumber: longInteger(),
  ProfilePictureFullUrl: text(),
  PlayerId: text(),
})
export type TeamPlayer = RecordOf<typeof TeamPlayer>

/** One player of a team. */
export const Player = shape({
  // "sr:player:" and a number.
  id: text(),
  // "Varela, Tomé"
  name: text(),
  // As it is printed on a shirt; empty for those whose name the store may not sell.
  commercialName: text(),
  // One of the sport's positions.
  rankId: text(),
  teamPlayer: record(TeamPlayer),
})
export type Player = RecordOf<typeof Player>

/** A position on the pitch. */
export const Rank = camelShape({ id: text(), description: text(), SportId: text() })
export type Rank = RecordOf<typeof Rank>

export const Sport = camelShape({ id: text(), name: text(), name_SR: text(), Designation: text() })
export type Sport = RecordOf<typeof Sport>

export const Tournament = camelShape({
  id: text(),
  name: text(),
  sport: text(),
  category: text(),
  currentSeasonId: text(),
  sportId: text(),
  categoryId: text(),
  imageSite: text(),
  imageApp: text(),
  icon: text(),
  name_SR: text(),
  ImageAppFullUrl: text(),
  ImageOfflineCover: named('ImageOfflineCover', text()),
  ImageOfflineFile: named('ImageOfflineFile', text()),
  RelativeURL: text(),
  TicketImageApp: text(),
  TicketImageAppFullUrl: text(),
  TicketImageSite: text(),
  IsVisibleOnApp: boolean(),
  TicketImageSiteFullUrl: text(),
})
export type Tournament = RecordOf<typeof Tournament>

export const Season = camelShape({
  Id: longInteger(),
  Designaiton: text(),
  YearStart: longInteger(),
  YearEnd: longInteger(),
  PrevCurrNext: text(),
})
