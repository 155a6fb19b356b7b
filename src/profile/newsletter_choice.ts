/** The club's newsletters, and which of them the member receives. */

import { ApiV_versionUsersMeGet, ApiV_versionUsersMeNewslettersPost, GetNewsletters } from '../common/account/endpoints'
import { callInLanguage } from '../common/language'
import { callAsMember } from '../common/sign_in'
import { sync } from '../common/sync'
import { unlessWiped } from '../common/wipe'
import { select } from '../core_service/query'
import { NEWSLETTER, type NEWSLETTERRec } from '../core_service/tables'
import { guarded } from '../runtime/errors'
import { ownChanges } from './own_changes'

const choices = ownChanges()

/** Brings the newsletters as the club offers them now, with those that the member receives; answers how many there are. */
export const LoadNewsletter = (): Promise<number> =>
  guarded('News.LoadNewsletter', 0, () =>
    unlessWiped(async write => {
      const isNewest = choices.watch()
      const [{ Response: offered }, { Response: account }] = await Promise.all([
        callInLanguage(GetNewsletters, {}),
        callAsMember('LoadNewsletter', ApiV_versionUsersMeGet, {}),
      ])
      if (offered.length === 0) return 0
      const received = account.Newsletters.map(({ newsletterId }) => newsletterId)
      await write(async database => {
        if (!isNewest()) return
        const held = new Map((await database.find(select(NEWSLETTER))).map(({ Key, Id }) => [Key, Id]))
        await database.replaceAll(
          NEWSLETTER,
          offered.map(({ key: Key, value: Value }) => ({
            ...{ Id: held.get(Key) ?? 0, Key, Value },
            IsSubscribed: received.includes(Key),
            IsActive: true,
          })),
        )
      })
      return offered.length
    }),
  )

interface Choices {
  /** All newsletters with the member's new choices, as a screen shows them. */
  readonly LocalNewsletters: readonly NEWSLETTERRec[]
  /** The member's id at the club. */
  readonly Userid: string
  readonly AcceptsMarketing: boolean
}

/**
 * Sends the member's choices, and answers whether the club has taken them. Only then does the device keep
 * them: what the club did not hear of never looks saved.
 */
export const PostNewsletter = ({ LocalNewsletters, Userid, AcceptsMarketing }: Choices): Promise<boolean> =>
  choices.send(() =>
    sync('News.PostNewsletter', async write => {
      const subscribed = LocalNewsletters.filter(({ IsSubscribed }) => IsSubscribed)
      await callAsMember('PostNewsletter', ApiV_versionUsersMeNewslettersPost, {
        newsletters: subscribed.map(({ Key }) => ({ userId: Userid, newsletterId: Key, dateCreated: new Date() })),
        acceptsMarketing: AcceptsMarketing,
      })
      await write(database => database.saveAll(NEWSLETTER, LocalNewsletters))
      return true
    }),
  )
