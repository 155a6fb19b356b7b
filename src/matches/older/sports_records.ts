/** What the provider of sports data knows of a match. Only the older tables use it. */
import {
  boolean,
  camelShape,
  dateTime,
  list,
  longInteger,
  named,
  type RecordOf,
  record,
  shape,
  text,
} from '../../runtime/record'
import { Season } from '../sports_records'

/** How a team did in a match. */
export const TeamStatistics = shape({
  ballPossession: longInteger(),
  shotsTotal: longInteger(),
  shotsOnTarget: longInteger(),
  cornerKicks: longInteger(),
  fouls: longInteger(),
  yellowCards: longInteger(),
  redCards: longInteger(),
})
export type TeamStatistics = RecordOf<typeof TeamStatistics>

/** One team of a match. */
export const Competitor = shape({
  // "home" or "away".
  qualifier: text(),
  score: longInteger(),
  aggregateScore: longInteger(),
  teamStatistics: record(TeamStatistics),
  id: text(),
  name: text(),
  nameWithSportName: text(),
  country: text(),
  countryCode: text(),
  abbreviation: text(),
  sportId: text(),
  sportName: text(),
  logo: text(),
  color: text(),
  isMale: boolean(),
  rankId: text(),
  rankDescription: text(),
  isQuelmar: boolean(),
  // The address of its logo.
  image: text(),
  name_SR: text(),
  abbreviation_SR: text(),
  OfflineURI: text(),
  OfflineBlob: text(),
  RelativeLogo: named('relativeLogo', text()),
  NameWithGender: named('nameWithGender', text()),
  NameWithSportAndGender: named('nameWithSportAndGender', text()),
})
export type Competitor = RecordOf<typeof Competitor>

export const PeriodScore = shape({
  id: longInteger(),
  homeScore: longInteger(),
  awayScore: longInteger(),
  type: text(),
  number: text(),
  sportEventId: text(),
})

export const Venue = camelShape({
  Id: longInteger(),
  Designation: text(),
  Adress: text(),
  City: text(),
  Country: text(),
})

/** One match; its `id` is empty when the server knows no such match. */
export const SportEvent2 = shape({
  id: text(),
  tournamentId: text(),
  scheduled: dateTime(),
  // In the provider's words; the server tells which state of ours each one stands for.
  status: text(),
  teams: list(Competitor),
  periodScores: list(PeriodScore),
  season: record(Season),
  venue: record(Venue),
})
export type SportEvent2 = RecordOf<typeof SportEvent2>

/** One match in the list of a tournament's season. */
export const GameBySeason = SportEvent2
export type GameBySeason = SportEvent2
