/** Keeps a row of each opened link. Nothing calls for it yet: `InAppBrowserOpen` tells the error log when one can't be opened. */
import { transaction } from '../../core_service/database'
import { BROWSER, ERRORMESSAGE } from '../../core_service/tables'
import { webAddress } from '../browser'
import { CheckOnline } from '../connectivity'
import { withoutSecrets } from '../error_log'

/** Notes that a link was to be opened; answers true when it can't be. */
export function BrowserLog(Link: string): Promise<boolean> {
  const NotOpen = !CheckOnline() || !webAddress(Link)
  return transaction(async database => {
    const ErrorMessageId = NotOpen
      ? await database.save(ERRORMESSAGE, { Id: 0, Error: withoutSecrets(`Not opened: ${Link}`) })
      : 0
    await database.save(BROWSER, { Id: 0, Instante: new Date(), Link, Open: !NotOpen, ErrorMessageId })
    return NotOpen
  })
}
