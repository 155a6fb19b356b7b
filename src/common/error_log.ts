/** Keeps the latest failures on the device, for the report that the settings show. */

import { transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { ERRORMESSAGE, JAVASCRIPT } from '../core_service/tables'
import { blank } from '../runtime/record'

/** As many as the report shows. */
const most = 50

/** What an address carries after its path, an e-mail address, and whatever is too long to be a word: it may be a token. */
const secrets = /\?\S+|\S+@\S+|\d{9,}|(?=[\w+=-]*\d)[\w+=-]{24,}/g

export const withoutSecrets = (text: string): string => text.replace(secrets, '…')

export async function keepError(Action: string, message: string): Promise<void> {
  try {
    await transaction(async database => {
      const ErrorMessageId = await database.save(ERRORMESSAGE, { Id: 0, Error: withoutSecrets(message) })
      await database.save(JAVASCRIPT, blank(JAVASCRIPT, { ErrorMessageId, Instante: new Date(), Action }))
      for (const { Id, ErrorMessageId } of await database.find(
        select(JAVASCRIPT, sql`order by ${JAVASCRIPT.Id} desc limit -1 offset ${most}`),
      )) {
        await database.remove(JAVASCRIPT, Id)
        await database.remove(ERRORMESSAGE, ErrorMessageId)
      }
    })
  } catch {
    // It may have been the database that failed; the console has told of both.
  }
}
