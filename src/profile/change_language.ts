import { LoadMember } from '../common/account/member'
import { ReturnURL } from '../common/addresses'
import { DeleteAllDataByLanguage } from '../common/wipe'
import { guarded } from '../runtime/errors'
import { TriggerOfflineDataSync } from '../runtime/sync_queue'
import { loadTexts } from '../runtime/texts'
import { refreshEntries } from '../wallet/sync'

/**
 * Changes the app to another language for good, and has what it showed in the old one loaded anew; answers whether the
 * club could be reached for that.
 */
export const changeLanguage = (Language: string): Promise<boolean> =>
  guarded('Language.Choose', false, async () => {
    // Nothing is removed before the club has shown that it can be reached to send it anew.
    await Promise.all([loadTexts(), ReturnURL()])
    await DeleteAllDataByLanguage(Language)
    // The member's category on the card and the names in the wallet are words, too.
    await Promise.all([LoadMember(), refreshEntries()])
    TriggerOfflineDataSync('ApplicationReady')
    TriggerOfflineDataSync('ApplicationResume')
    return true
  })
