/** Records of season passes that nothing uses yet. */
import { longInteger, type RecordOf, record, shape, text } from '../../runtime/record'
import { Str_WalletVantix } from '../pass_records'

export const GetSeasonTicketCompetition = shape({
  Id: longInteger(),
  Name: text(),
  Name_SR: text(),
  Designation: text(),
})
export const GetSeasonTicketSport = GetSeasonTicketCompetition
export const GetSeasonTicketSeason = shape({
  Id: longInteger(),
  Designation: text(),
  YearStart: longInteger(),
  YearEnd: longInteger(),
  PrevCurrNext: text(),
})
export const GetSeasonTicketVenue = shape({
  Id: longInteger(),
  Designation: text(),
  Adress: text(),
  City: text(),
  Country: text(),
})

export const GetSeasonTicketEvents = shape({
  Competition: record(GetSeasonTicketCompetition),
  Season: record(GetSeasonTicketSeason),
  Sport: record(GetSeasonTicketSport),
  Venue: record(GetSeasonTicketVenue),
})

const { WalletVantixEventList, ExemptFromQuotas, ...seat } = Str_WalletVantix.attributes

/** A season pass with what its matches have in common. */
export const GetSeasonTicket = shape({ ...seat, Events: record(GetSeasonTicketEvents) })
export type GetSeasonTicket = RecordOf<typeof GetSeasonTicket>
