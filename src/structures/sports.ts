/** What the provider of sports data knows of matches, teams and players, as the club's server passes it on. */
import { boolean, longInteger, named, type RecordOf, record, shape, text } from '../runtime/record'

/** A player's place in the squad. */
export const TeamPlayer = shape({
  Id: named('id', text()),
  TeamId: named('teamId', text()),
  Season: named('season', text()),
  IsCaptain: named('isCaptain', boolean()),
  ProfilePictureUrl: named('profilePictureUrl', text()),
  VideoUrl: named('videoUrl', text()),
  VideoThumbnailUrl: named('videoThumbnailUrl', text()),
  IsManager: named('isManager', boolean()),
  TeamName: named('teamName', text()),
  JerseyNumber: named('jerseyNumber', longInteger()),
  ProfilePictureFullUrl: named('profilePictureFullUrl', text()),
  PlayerId: named('playerId', text()),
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
export const Rank = shape({ id: text(), description: text(), SportId: named('sportId', text()) })
export type Rank = RecordOf<typeof Rank>

export const Sport = shape({ id: text(), name: text(), name_SR: text(), Designation: named('designation', text()) })
export type Sport = RecordOf<typeof Sport>

export const Tournament = shape({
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
  ImageAppFullUrl: named('imageAppFullUrl', text()),
  ImageOfflineCover: text(),
  ImageOfflineFile: text(),
  RelativeURL: named('relativeURL', text()),
  TicketImageApp: named('ticketImageApp', text()),
  TicketImageAppFullUrl: named('ticketImageAppFullUrl', text()),
  TicketImageSite: named('ticketImageSite', text()),
  IsVisibleOnApp: named('isVisibleOnApp', boolean()),
  TicketImageSiteFullUrl: named('ticketImageSiteFullUrl', text()),
})
export type Tournament = RecordOf<typeof Tournament>

export const Season = shape({
  Id: named('id', longInteger()),
  Designaiton: named('designaiton', text()),
  YearStart: named('yearStart', longInteger()),
  YearEnd: named('yearEnd', longInteger()),
  PrevCurrNext: named('prevCurrNext', text()),
})
