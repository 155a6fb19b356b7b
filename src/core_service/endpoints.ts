/** What the local database asks of the server. */
import { list } from '../runtime/record'
import { serverAction } from '../runtime/server_action'
import { SERVERCOUNTRY, SERVERLANGUAGE, SERVERREGION } from './tables'

export const GetBoot = serverAction(
  'QMR_CoreService',
  'GetBoot',
  {},
  {
    ServerCountryList: list(SERVERCOUNTRY),
    ServerLanguageList: list(SERVERLANGUAGE),
    ServerRegionList: list(SERVERREGION),
  },
  'Wn+940ahL1dtx8Dc2vS69w',
)
