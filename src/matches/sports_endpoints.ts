/**
 * What the club's server passes on from the provider of sports data. It answers everybody, signed in or not; whoever
 * calls deals with a failure.
 */
import { boolean, list, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { Player, Rank, Sport } from './sports_records'

export const asked = { language: text(), version: text() }

export const ApiV_versionSportsSportsGet = serverAction('QMR_Library', 'ApiV_versionSportsSportsGet', asked, {
  Response: list(Sport),
})

export const ApiV_versionSportsSportsPlayerPositionsGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsSportsPlayerPositionsGet',
  { version: text(), sport: text(), language: text() },
  { Response: list(Rank) },
)

/** The players of a team, by its id at the provider. */
export const ApiV_versionSportsTeamByIdPlayersGet = serverAction(
  'QMR_Library',
  'ApiV_versionSportsTeamByIdPlayersGet',
  { id: text(), includeManager: boolean(), ...asked },
  { Response: list(Player) },
)

/** Where the services around a match are: the scripts of the provider's widgets, and the betting partner's site. */
export const GetOutsideServices = serverAction(
  'QMR_Common',
  'GetOutsideServices',
  {},
  {
    WidgetsV1: text(),
    WidgetsV2: text(),
    // What the provider knows the app by.
    WidgetsKey: text(),
    Placard: text(),
    PlacardZone: text(),
    PlacardPage: text(),
  },
)
